/*
 * Shows the categories at the top of a product list as a horizontal row of tiles. Each tile opens
 * the product list of its target, handing over the translated name along with the id.
 */
import { StyleSheet } from 'react-native';

import {
  palette,
  Touchable,
  useFrameSize,
  useLanguage,
  VelmoraImage,
  VelmoraText,
} from '#/components';
import { prependHttpsIfNotExists } from '#/core/links';
import type { PlpMetaData } from '#/core/records/listing';
import { push } from '#/core/routes';
import { HorizontalList } from '#/platform/list';

type Category = NonNullable<PlpMetaData['top_categories']>[number];

/**
 * A category without a target falls back to its index as key.
 */
export const SubCategoryList = ({ data }: { data: Category[] }) => (
  <HorizontalList
    items={data}
    keyExtractor={({ target }, index) => target ?? `${index}`}
    renderItem={(category) => <SubCategory {...category} />}
    contentStyle={styles.row}
  />
);

/**
 * Without a target there is nothing to open, so the tile is shown but disabled. At a frame width
 * of 360 it is 360 / 2.5 = 144 wide, which leaves the third tile cut off as a hint that the row
 * scrolls.
 */
function SubCategory({ target, title, bannerLink }: Category) {
  const language = useLanguage();
  const { width } = useFrameSize();
  // A title missing in the current language gives an empty name, not that of another language.
  const name = title?.[language] ?? '';
  return (
    <Touchable
      label={name}
      disabled={!target}
      onPress={() => push('PLP', { plpCategoryId: target, plpCategoryName: name })}
      style={[styles.category, { width: width / 2.5 }]}
    >
      <VelmoraImage uri={prependHttpsIfNotExists(bannerLink)} width={60} height={60} />
      <VelmoraText variant="T13" numberOfLines={2} style={styles.name}>
        {name}
      </VelmoraText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingBottom: 12 },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    backgroundColor: palette.grey_10,
    borderRadius: 4,
  },
  name: { flex: 1, paddingEnd: 5, textTransform: 'capitalize' },
});

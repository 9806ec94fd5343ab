import { StyleSheet, View } from 'react-native';

import {
  Icon,
  InsetSeperator,
  Touchable,
  useFrameSize,
  VelmoraImage,
  VelmoraText,
} from '#/components';
import { useAppSelector } from '#/core/store';

import { HeaderCard } from './HeaderCard';
import { tileIcons } from './tileIcons';

export interface AccountLinkItem {
  id: string;
  title?: string;
  titleV2?: string;
  pngIcon?: string;
  pngIconv2?: string;
  /** Uses the built-in icon instead of the image. */
  showIconStatic?: boolean;
  hideIfAuthTokenExist?: boolean;
  /** Takes precedence over `hideIfAuthTokenExist`. */
  showIfAuthTokenExist?: boolean;
  /** A page on another website. */
  externalLink?: string;
}

interface TileSectionProps<Item extends AccountLinkItem> {
  title: string;
  items: Item[];
  onPress: (item: Item) => void;
  hasSeparator: boolean;
}

const TILES_IN_ROW = 5;

export function TileSection<Item extends AccountLinkItem>(props: TileSectionProps<Item>) {
  const { title, items, onPress, hasSeparator } = props;
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const visibleItems = items.filter(
    ({ hideIfAuthTokenExist, showIfAuthTokenExist }) =>
      !isSignedIn || !hideIfAuthTokenExist || showIfAuthTokenExist,
  );
  return (
    <>
      <HeaderCard label={title} />
      <View style={styles.grid}>
        {visibleItems.map((item) => (
          <Tile key={item.id} item={item} onPress={() => onPress(item)} />
        ))}
      </View>
      {hasSeparator && <InsetSeperator bold />}
    </>
  );
}

function Tile({ item, onPress }: { item: AccountLinkItem; onPress: () => void }) {
  const { width } = useFrameSize();
  const label = item.titleV2 || item.title || '';
  return (
    <Touchable
      label={label}
      onPress={onPress}
      style={[styles.tile, { width: Math.floor(width / TILES_IN_ROW) }]}
    >
      <View style={styles.icon}>
        <TileIcon item={item} />
      </View>
      <VelmoraText variant="T12" center>
        {label}
      </VelmoraText>
    </Touchable>
  );
}

function TileIcon({ item }: { item: AccountLinkItem }) {
  const iconName = tileIcons[item.id];
  const imageUrl = item.pngIconv2 || item.pngIcon;
  if (item.showIconStatic) return iconName ? <Icon name={iconName} size={26} weight={1.3} /> : null;
  return imageUrl ? <VelmoraImage uri={imageUrl} width={28} height={28} /> : null;
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 10 },
  tile: { minHeight: 76, alignItems: 'center', gap: 6, paddingHorizontal: 3, paddingVertical: 10 },
  icon: { height: 28, justifyContent: 'center' },
});

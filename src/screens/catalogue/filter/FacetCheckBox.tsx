import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, VelmoraText } from '#/components';
import { getImageUrl } from '#/core/links';
import type { PlpFacet } from '#/core/records/listing';
import { Image } from '#/platform/image';

import { useFilterTexts } from './texts';

interface FacetCheckBoxProps {
  value: NonNullable<PlpFacet['values']>[number];
  /** Shows a colour swatch. */
  isColour: boolean;
  onPress: () => void;
}

export function FacetCheckBox({ value, isColour, onPress }: FacetCheckBoxProps) {
  const { title, count, image, selected } = value;
  const isSelected = Boolean(selected);
  const countText = typeof count === 'number' ? `(${count})` : '';
  const name = `${title} ${countText}`.trim();
  return (
    <Touchable
      label={name}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={[styles.row, isColour && styles.card, isColour && isSelected && styles.selected]}
    >
      {isColour ? (
        <Swatch title={title} isSelected={isSelected} />
      ) : (
        <Box isSelected={isSelected} />
      )}
      {image && <Image source={getImageUrl(image, 400)} fit="contain" style={styles.image} />}
      <VelmoraText variant="T14" style={styles.label}>
        {image ? countText : name}
      </VelmoraText>
    </Touchable>
  );
}

const Box = ({ isSelected }: { isSelected: boolean }) => (
  <View style={[styles.box, isSelected && styles.ticked]}>
    {isSelected && <Tick color={palette.white} />}
  </View>
);

function Swatch({ title, isSelected }: { title: string; isSelected: boolean }) {
  const colour = useFilterTexts().colors[title];
  const isLight = !colour || lightColours.has(title) || isPale(colour);
  return (
    <View
      style={[
        styles.box,
        { backgroundColor: colour, borderColor: isLight ? palette.black : colour },
      ]}
    >
      {isSelected && <Tick color={isLight ? palette.black : palette.white} />}
    </View>
  );
}

const Tick = ({ color }: { color: string }) => (
  <Icon name="check" size={13} weight={3.5} color={color} />
);

/** Clear and multicoloured swatches get a dark border and tick, whatever their colour value. */
const lightColours = new Set(['White', 'صافي', 'Multi Color', 'متعدد الالوان']);

/** Too light to be visible on white, such as "#F3F0E8". */
const isPale = (colour: string) =>
  (colour.match(/[\da-f]{2}/gi) ?? []).every((part) => Number.parseInt(part, 16) > 200);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  card: {
    marginBottom: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
  },
  selected: { borderColor: palette.black },
  box: {
    width: 17,
    height: 17,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_7,
  },
  ticked: { borderColor: palette.black, backgroundColor: palette.black },
  image: { width: 70, height: 22 },
  label: { flexShrink: 1 },
});

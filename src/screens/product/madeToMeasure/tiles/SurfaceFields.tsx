import { StyleSheet, View } from 'react-native';

import { replaceVariables } from '#/core/format';

import { CalculatorTextInput } from '../CalculatorTextInput';
import { type Surface, surfaceFromArea, surfaceFromBoxes, type Tile } from './boxes';

export interface SurfaceProps {
  tile: Tile;
  surface: Surface;
  onChange: (surface: Surface) => void;
}

interface SurfaceFieldsProps extends SurfaceProps {
  texts: { areaInUnit: string; quantity: string };
}

/** Inputs for the area and the number of boxes. Changing one updates the other. */
export const SurfaceFields = ({ tile, surface, onChange, texts }: SurfaceFieldsProps) => (
  <View style={styles.fields}>
    <CalculatorTextInput
      header={replaceVariables(texts.areaInUnit, { unit: tile.unit })}
      value={surface.area}
      onChangeText={(area) => onChange(surfaceFromArea(area, tile))}
    />
    <CalculatorTextInput
      header={texts.quantity}
      value={surface.boxes}
      onChangeText={(boxes) => onChange(surfaceFromBoxes(boxes, tile))}
      isWhole
    />
  </View>
);

const styles = StyleSheet.create({ fields: { flexDirection: 'row', gap: 12 } });

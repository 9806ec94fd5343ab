import { StyleSheet, View, type ViewStyle } from 'react-native';

import { palette, Seperator, VelmoraText } from '#/components';
import type { CartItemGroup } from '#/core/records/cart';

import { ComboAvailable } from '../combo/ComboAvailable';
import type { CartRow, LineType } from './rows';
import { ShopCartElement } from './ShopCartElement';

/** A line with its part of the frame around all lines of the same type. */
export function CartLine({ row }: { row: CartRow }) {
  const { type, group } = row;
  const frame = frames[type];
  return (
    <View style={[frame.each, row.isFirstOfType && frame.first, row.isLastOfType && frame.last]}>
      {type === 'bogo' && row.isFirstOfGroup && <Bogo bogoData={group} />}
      <ShopCartElement row={row} />
      {frame.line && <Seperator extraStyle={{ backgroundColor: frame.line }} />}
      {type === 'combo' && row.isLastOfGroup && <ComboAvailable comboData={group} />}
    </View>
  );
}

export const Bogo = ({ bogoData }: { bogoData: CartItemGroup }) => (
  <View style={styles.bogo}>
    <VelmoraText variant="small" mediumText>
      {bogoData.name ?? ''}
    </VelmoraText>
  </View>
);

const BOGO_COLOR = '#FEF7EA';
const COMBO_COLOR = '#A3D6CB';

interface Frame {
  each: ViewStyle;
  first?: ViewStyle;
  last?: ViewStyle;
  /** The colour of the separator below each line. */
  line?: string;
}

/** A border around all lines of a type, of which each line draws its part. */
const createBorder = (borderColor: string): Frame => ({
  each: { marginHorizontal: 14, borderStartWidth: 1, borderEndWidth: 1, borderColor },
  first: {
    marginTop: 14,
    borderTopWidth: 1,
    borderTopStartRadius: 4,
    borderTopEndRadius: 4,
  },
  last: { borderBottomWidth: 1, borderBottomStartRadius: 4, borderBottomEndRadius: 4 },
  line: borderColor,
});

const frames: Record<LineType, Frame> = {
  freebie: {
    each: { paddingHorizontal: 14, paddingBottom: 14, backgroundColor: palette.light_grey },
    first: { paddingTop: 14 },
  },
  general: { each: { marginHorizontal: 14, marginTop: 14 } },
  bogo: createBorder(BOGO_COLOR),
  combo: createBorder(COMBO_COLOR),
};

const styles = StyleSheet.create({
  bogo: {
    paddingVertical: 10,
    paddingHorizontal: 11,
    borderTopStartRadius: 4,
    borderTopEndRadius: 4,
    backgroundColor: BOGO_COLOR,
  },
});

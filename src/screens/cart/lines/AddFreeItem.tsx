import { StyleSheet } from 'react-native';

import { palette, Touchable, VelmoraText } from '#/components';
import { BOGO } from '#/core/constants/promotions';
import { navigate } from '#/core/routes';

import type { CartRow } from './rows';
import { useLineTexts } from './settings';

/** Opens the products that qualify for the free item. */
export function AddFreeItem({ row: { type, group } }: { row: CartRow }) {
  const { addFree } = useLineTexts();
  if (type !== BOGO || !group.canAddMore) return null;
  return (
    <Touchable
      label={addFree}
      onPress={() => navigate('BOGO_SCREEN', { bogoSetId: group.id ?? '' })}
      style={styles.button}
    >
      <VelmoraText variant="T13" mediumText color={palette.green_2}>
        {addFree}
      </VelmoraText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 10,
    marginBottom: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
    borderColor: palette.green_2,
  },
});

import { StyleSheet } from 'react-native';

import { LoaderAnimation, palette, Touchable, VelmoraText } from '#/components';
import { REEL } from '#/core/constants/componentKeys';
import { SCREEN_NAME_IDEAS } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAsyncAction } from '#/core/useAsyncAction';

import { addAllToTheCart } from './addAllToTheCart';

const defaults = { addAllToTheCartLabel: 'ADD ALL TO THE CART' };

export function AddAllToTheCartUI({ skus }: { skus: string[] }) {
  const { addAllToTheCartLabel } = useTexts(SCREEN_NAME_IDEAS, REEL, defaults);
  const [isAdding, addAll] = useAsyncAction(() => addAllToTheCart(skus));
  return (
    <Touchable
      label={addAllToTheCartLabel}
      accessibilityState={{ busy: isAdding }}
      onPress={addAll}
      hitSlop={7}
      style={styles.button}
    >
      {isAdding ? (
        <LoaderAnimation width={18} color={palette.white} />
      ) : (
        <VelmoraText variant="T12" mediumText color={palette.white}>
          {addAllToTheCartLabel}
        </VelmoraText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 130,
    minHeight: 30,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: palette.black_3,
  },
});

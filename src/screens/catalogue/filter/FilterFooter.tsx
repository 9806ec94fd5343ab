import { StyleSheet, View } from 'react-native';

import { LoaderAnimation, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';

import { useFilterTexts } from './texts';
import { useResultCount } from './useResultCount';

interface FilterFooterProps {
  /** The number of matching products, or undefined if it’s unknown. */
  count?: number;
  isLoading: boolean;
  onReset: () => void;
  onApply: () => void;
}

export function FilterFooter({ count, isLoading, onReset, onApply }: FilterFooterProps) {
  const { resetBtnLabel, applyBtnLabel } = useFilterTexts();
  const resultCount = useResultCount(count);
  return (
    <View style={styles.footer}>
      <Touchable label={resetBtnLabel} onPress={onReset} style={[styles.button, styles.reset]}>
        <VelmoraText variant="T13" mediumText center style={styles.capitals}>
          {resetBtnLabel}
        </VelmoraText>
      </Touchable>
      <Touchable
        label={labelFor(applyBtnLabel, resultCount)}
        accessibilityState={{ busy: isLoading }}
        onPress={onApply}
        style={[styles.button, styles.apply, (isLoading || !!resultCount) && styles.withCount]}
      >
        {isLoading && <LoaderAnimation width={20} color={palette.white} />}
        {resultCount && (
          <VelmoraText variant="T13" color={palette.white}>
            {resultCount}
          </VelmoraText>
        )}
        <VelmoraText variant="T14" mediumText color={palette.white}>
          {applyBtnLabel}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderTopWidth: 1,
    borderColor: palette.grey_3,
  },
  button: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 4,
  },
  reset: { flex: 1, borderWidth: 1, borderColor: palette.grey_7 },
  apply: { flex: 2, flexDirection: 'row', backgroundColor: '#2F2F2F' },
  withCount: { justifyContent: 'space-between' },
  capitals: { textTransform: 'uppercase' },
});

import { StyleSheet, View } from 'react-native';

import { ErrorTextMesage, LoadFailure, RadioRow, useLanguage, VelmoraText } from '#/components';
import type { useStores } from '#/screens/checkout/pickup/useStores';

import { useEnquiryTexts } from './texts';

interface StoreSelectProps extends ReturnType<typeof useStores> {
  /** The selected store’s code. */
  selected: string;
  errorMessage?: string;
  onSelect: (code: string) => void;
}

export function StoreSelect(props: StoreSelectProps) {
  const { stores, hasFailed, retry, selected, errorMessage, onSelect } = props;
  const { selectYourNearestStore } = useEnquiryTexts();
  const language = useLanguage();
  return (
    <View>
      {hasFailed && <LoadFailure onRetry={retry} />}
      {stores.length > 0 && (
        <VelmoraText variant="T14" mediumText accessibilityRole="header">
          {selectYourNearestStore}
        </VelmoraText>
      )}
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel={selectYourNearestStore}
        style={styles.grid}
      >
        {stores.map(({ storeCode, storeName }) => (
          <RadioRow
            key={storeCode}
            label={storeName?.[language] ?? storeCode}
            isSelected={storeCode === selected}
            onPress={() => onSelect(storeCode)}
            style={styles.store}
          />
        ))}
      </View>
      {errorMessage ? <ErrorTextMesage errorMessage={errorMessage} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  store: { width: '50%', paddingEnd: 8 },
});

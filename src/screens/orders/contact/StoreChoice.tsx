import { StyleSheet, View } from 'react-native';

import {
  ErrorTextMesage,
  LoadFailure,
  palette,
  Touchable,
  useLanguage,
  VelmoraText,
} from '#/components';
import type { useStores } from '#/screens/checkout/pickup/useStores';

import { useEnquiryTexts } from './texts';

interface StoreChoiceProps extends ReturnType<typeof useStores> {
  /** The code of a store. */
  chosen: string;
  errorMessage?: string;
  onChoose: (code: string) => void;
}

/** The stores that answer enquiries, two to a row. */
export function StoreChoice(props: StoreChoiceProps) {
  const { stores, hasFailed, retry, chosen, errorMessage, onChoose } = props;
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
      <View style={styles.grid}>
        {stores.map(({ storeCode, storeName }) => (
          <Touchable
            key={storeCode}
            label={storeName?.[language] ?? storeCode}
            accessibilityRole="radio"
            accessibilityState={{ checked: storeCode === chosen }}
            onPress={() => onChoose(storeCode)}
            style={styles.store}
          >
            <View style={[styles.mark, storeCode === chosen && styles.filled]} />
            <VelmoraText variant="T13" flex>
              {storeName?.[language] ?? storeCode}
            </VelmoraText>
          </Touchable>
        ))}
      </View>
      {errorMessage ? <ErrorTextMesage errorMessage={errorMessage} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  store: {
    width: '50%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingEnd: 8,
  },
  mark: { width: 16, height: 16, borderWidth: 1, borderRadius: 8, borderColor: palette.black },
  filled: { backgroundColor: palette.black },
});

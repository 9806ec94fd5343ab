import { StyleSheet, View } from 'react-native';

import { UnfinishedPayment } from './UnfinishedPayment';
import { useUnfinishedPayment } from './useUnfinishedPayment';

/** Displayed above items that the customer has added since an unfinished payment. */
export function UnfinishedPaymentBanner() {
  const { status, isRestoring, restore } = useUnfinishedPayment();
  if (status !== 'unknown') return null;
  return (
    <View style={styles.banner}>
      <UnfinishedPayment isRestoring={isRestoring} onRestore={restore} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { marginBottom: 8, padding: 16, backgroundColor: '#FFF6DF' },
});

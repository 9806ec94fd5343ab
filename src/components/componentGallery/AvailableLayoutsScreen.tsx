import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Card } from '../layout/Card';
import { VelmoraText } from '../text/VelmoraText';

export const AvailableLayoutsScreen = () => (
  <SafeAreaView style={styles.screen}>
    <Card>
      <VelmoraText>CARD</VelmoraText>
    </Card>
  </SafeAreaView>
);

const styles = StyleSheet.create({ screen: { flex: 1, paddingHorizontal: 20 } });

import { registerRootComponent } from 'expo';
import { StyleSheet, Text, View } from 'react-native';

/** What every app of this kind costs: the measure for ours. */
const Empty = () => (
  <View style={styles.screen}>
    <Text>Hello</Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

registerRootComponent(Empty);

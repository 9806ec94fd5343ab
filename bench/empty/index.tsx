import { registerRootComponent } from 'expo';
import { StyleSheet, Text, View } from 'react-native';

/** The baseline for startup: an app with a single text. */
const Empty = () => (
  <View style={styles.screen}>
    <Text>Hello</Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

registerRootComponent(Empty);

import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { Illustration, type IllustrationProps } from './Illustration';

interface EmptyStateProps {
  illustration: IllustrationProps['name'];
  title: string;
  description: string;
}

/** Shown instead of an empty list, such as the customer’s orders or saved cards. */
export const EmptyState = ({ illustration, title, description }: EmptyStateProps) => (
  <View style={styles.page}>
    <Illustration name={illustration} size={170} />
    <VelmoraText variant="T16" bold center>
      {title}
    </VelmoraText>
    <VelmoraText variant="T13" center>
      {description}
    </VelmoraText>
  </View>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: 10, padding: 24, minHeight: 420 },
});

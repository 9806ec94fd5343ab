import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { Illustration } from './Illustration';

interface NoResultsProps {
  title: string;
  description: string;
  /** The button that leads on. */
  children: ReactNode;
}

/** Stands for products that the shop does not have. */
export const NoResults = ({ title, description, children }: NoResultsProps) => (
  <View style={styles.page}>
    <Illustration name="emptyList" style={styles.picture} />
    <VelmoraText variant="T20" mediumText center accessibilityRole="header">
      {title}
    </VelmoraText>
    <VelmoraText variant="T13" center marginTop={25} marginBottom={30}>
      {description}
    </VelmoraText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: 30, paddingBottom: 20 },
  picture: { marginVertical: 50 },
});

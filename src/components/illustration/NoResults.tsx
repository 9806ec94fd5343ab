import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { Illustration } from './Illustration';

interface NoResultsProps {
  title: string;
  description: string;
  /** A button for the next step. */
  children: ReactNode;
}

/** Shown if no products were found. */
export const NoResults = ({ title, description, children }: NoResultsProps) => (
  <View style={styles.page}>
    <Illustration name="emptyList" style={styles.illustration} />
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
  illustration: { marginVertical: 50 },
});

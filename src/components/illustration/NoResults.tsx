import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFrameSize } from '../frame';
import { ScreenTitle } from '../headers/ScreenTitle';
import { VelmoraText } from '../text/VelmoraText';
import { Illustration } from './Illustration';

/** On lower windows, the illustration would push the message out of sight. */
const MIN_ILLUSTRATED_HEIGHT = 560;

interface NoResultsProps {
  title: string;
  description: string;
  /** The screen has no other title. */
  isWholeScreen?: boolean;
  /** A button for the next step. */
  children: ReactNode;
}

/** Shown if no products were found. */
export function NoResults({ title, description, isWholeScreen, children }: NoResultsProps) {
  const Title = isWholeScreen ? ScreenTitle : VelmoraText;
  const hasSpace = useFrameSize().height >= MIN_ILLUSTRATED_HEIGHT;
  return (
    <View style={styles.page}>
      {hasSpace && <Illustration name="emptyList" style={styles.illustration} />}
      <Title variant="T20" mediumText center accessibilityRole="header">
        {title}
      </Title>
      <VelmoraText variant="T13" center marginTop={25} marginBottom={30}>
        {description}
      </VelmoraText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: 30, paddingBottom: 20 },
  illustration: { marginVertical: 50 },
});

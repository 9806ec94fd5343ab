import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FloatingBar, Screen } from '#/components';

import { useContactDetailsPrompt } from '../contactDetails/useContactDetailsPrompt';
import { AppUpdateStrip, EnvironmentLabel } from '../strips';
import { PageRows, type PageRowsProps } from './PageRows';
import { usePageAnalytics } from './usePageAnalytics';
import { useCountVisits } from './useCountVisits';

interface PageScreenProps extends Omit<PageRowsProps, 'bottomInset'> {
  header?: ReactNode;
  /** Between the header and the rows. */
  strips?: ReactNode;
  /** Floats over the last rows. */
  bottomOverlay?: ReactNode;
}

/** Shared layout of the home page and landing pages. */
export function PageScreen({ header, strips, bottomOverlay, ...page }: PageScreenProps) {
  usePageAnalytics(page);
  useCountVisits();
  useContactDetailsPrompt();
  // Padding below the rows, so the last one can be scrolled clear of the overlay.
  const [overlayHeight, setOverlayHeight] = useState(0);
  return (
    <Screen header={header}>
      <EnvironmentLabel />
      {strips}
      <FloatingBar
        bottom={10}
        onLayout={({ nativeEvent }) => setOverlayHeight(nativeEvent.layout.height)}
      >
        <View style={styles.bottomOverlay}>
          <AppUpdateStrip />
          {bottomOverlay}
        </View>
      </FloatingBar>
      <PageRows {...page} bottomInset={overlayHeight} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  bottomOverlay: { alignSelf: 'stretch', gap: 8, marginHorizontal: 10 },
});

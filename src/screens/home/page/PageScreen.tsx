import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Screen } from '#/components';
import { screenReaderEnabled } from '#/platform/motion';

import { useContactDetailsPrompt } from '../contactDetails/useContactDetailsPrompt';
import { AppUpdateStrip, EnvironmentLabel } from '../strips';
import { PageRows, type PageRowsProps } from './PageRows';
import { usePageAnalytics } from './usePageAnalytics';
import { useCountVisits } from './useCountVisits';

interface PageScreenProps extends Omit<PageRowsProps, 'bottomInset'> {
  header?: ReactNode;
  /** Between the header and the rows. */
  strips?: ReactNode;
  /**
   * Floats above the bottom of the rows, or is below them with a screen reader: VoiceOver presses whatever
   * covers the middle of a button.
   */
  bottomOverlay?: ReactNode;
}

/** Shared layout of the home page and landing pages. */
export function PageScreen({ header, strips, bottomOverlay, ...page }: PageScreenProps) {
  usePageAnalytics(page);
  useCountVisits();
  useContactDetailsPrompt();
  // Padding below the rows, so the last one can be scrolled clear of the overlay.
  const [overlayHeight, setOverlayHeight] = useState(0);
  const isFloating = !screenReaderEnabled.useValue();
  return (
    <Screen header={header}>
      <EnvironmentLabel />
      {strips}
      <PageRows {...page} bottomInset={isFloating ? overlayHeight : 0} />
      <View
        pointerEvents="box-none"
        onLayout={({ nativeEvent }) => setOverlayHeight(nativeEvent.layout.height)}
        style={[styles.bottomOverlay, isFloating && styles.floating]}
      >
        <AppUpdateStrip />
        {bottomOverlay}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  bottomOverlay: { gap: 8 },
  floating: { position: 'absolute', start: 10, end: 10, bottom: 10 },
});

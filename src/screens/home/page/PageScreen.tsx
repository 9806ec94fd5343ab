import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Screen } from '#/components';

import { useContactDetailsPrompt } from '../contactDetails/useContactDetailsPrompt';
import { AppUpdateStrip, EnvironmentLabel } from '../strips';
import { PageRows, type PageRowsProps } from './PageRows';
import { usePageAnalytics } from './usePageAnalytics';
import { useCountVisits } from './useCountVisits';

interface PageScreenProps extends Omit<PageRowsProps, 'bottomInset'> {
  header?: ReactNode;
  /** Between the bar and the rows. */
  strips?: ReactNode;
  /** Over the foot of the rows. */
  bottomOverlay?: ReactNode;
}

/** What the home page and landing pages have in common. */
export function PageScreen({ header: bar, strips, bottomOverlay, ...page }: PageScreenProps) {
  usePageAnalytics(page);
  useCountVisits();
  useContactDetailsPrompt();
  // The rows end above what lies over their foot, so that the last one can be scrolled free.
  const [covered, setCovered] = useState(0);
  return (
    <Screen header={bar}>
      <EnvironmentLabel />
      {strips}
      <PageRows {...page} bottomInset={covered} />
      <View
        pointerEvents="box-none"
        onLayout={({ nativeEvent }) => setCovered(nativeEvent.layout.height)}
        style={styles.overRows}
      >
        <AppUpdateStrip />
        {bottomOverlay}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  overRows: { position: 'absolute', start: 10, end: 10, bottom: 10, gap: 8 },
});

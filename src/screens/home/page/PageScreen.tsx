import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Screen } from '#/components';

import { useContactQuestion } from '../contactDetails/useContactQuestion';
import { AppUpdateStrip, EnvironmentLabel } from '../strips';
import { PageRows, type PageRowsProps } from './PageRows';
import { usePageReports } from './usePageReports';
import { useVisit } from './useVisit';

interface PageScreenProps extends Omit<PageRowsProps, 'coveredFoot'> {
  bar?: ReactNode;
  /** Between the bar and the rows. */
  strips?: ReactNode;
  /** Over the foot of the rows. */
  overRows?: ReactNode;
}

/** What the home page and landing pages have in common. */
export function PageScreen({ bar, strips, overRows, ...page }: PageScreenProps) {
  usePageReports(page);
  useVisit();
  useContactQuestion();
  // The rows end above what lies over their foot, so that the last one can be scrolled free.
  const [covered, setCovered] = useState(0);
  return (
    <Screen header={bar}>
      <EnvironmentLabel />
      {strips}
      <PageRows {...page} coveredFoot={covered} />
      <View
        pointerEvents="box-none"
        onLayout={({ nativeEvent }) => setCovered(nativeEvent.layout.height)}
        style={styles.overRows}
      >
        <AppUpdateStrip />
        {overRows}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  overRows: { position: 'absolute', start: 10, end: 10, bottom: 10, gap: 8 },
});

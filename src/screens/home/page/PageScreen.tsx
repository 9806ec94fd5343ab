import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Screen } from '#/components';

import { AppUpdateStrip, EnvironmentLabel, useContactQuestion } from '../strips';
import { PageRows, type PageRowsProps } from './PageRows';
import { usePageReports } from './usePageReports';
import { useVisit } from './useVisit';

interface PageScreenProps extends PageRowsProps {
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
  return (
    <Screen header={bar}>
      <EnvironmentLabel />
      {strips}
      <PageRows {...page} />
      <View pointerEvents="box-none" style={styles.overRows}>
        <AppUpdateStrip />
        {overRows}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  overRows: { position: 'absolute', start: 10, end: 10, bottom: 10, gap: 8 },
});

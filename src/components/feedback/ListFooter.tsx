import { StyleSheet, View } from 'react-native';

import type { FetchPhase } from '#/core/useInfiniteQuery';

import { Loader } from '../loaders/Loader';
import { LoadFailure } from './LoadFailure';

interface ListFooterProps {
  phase: FetchPhase;
  onRetry: () => void;
}

/** The end of a list that comes in pages. */
export function ListFooter({ phase, onRetry }: ListFooterProps) {
  if (phase === 'failed') return <LoadFailure onRetry={onRetry} style={styles.failure} />;
  return <View style={styles.end}>{phase === 'next' && <Loader />}</View>;
}

const styles = StyleSheet.create({
  // Clear of the bar that floats over the list.
  failure: { paddingBottom: 100 },
  /** As high without the loader, so that nothing moves when it goes. */
  end: { height: 100 },
});

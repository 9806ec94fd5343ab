import { StyleSheet, View } from 'react-native';

import type { ListStatus } from '#/core/usePaginatedQuery';

import { Loader } from '../loaders/Loader';
import { LoadFailure } from './LoadFailure';

interface ListFooterProps {
  status: ListStatus;
  onRetry: () => void;
}

/** The footer of a paginated list: a loader, or an error with a retry button. */
export function ListFooter({ status, onRetry }: ListFooterProps) {
  if (status === 'failed') return <LoadFailure onRetry={onRetry} style={styles.failure} />;
  return <View style={styles.end}>{status === 'loadingMore' && <Loader />}</View>;
}

const styles = StyleSheet.create({
  // The padding keeps the message and the loader clear of the floating bar.
  failure: { paddingBottom: 100 },
  /** Always the same height, so the layout doesn’t shift when the loader disappears. */
  end: { height: 140, paddingBottom: 100 },
});

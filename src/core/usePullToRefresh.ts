import { errorToast } from './report';
import { useAsyncAction } from './useAsyncAction';

/** Shows the loader only after a pull, not whenever a query refetches. */
export function usePullToRefresh(refetch: () => Promise<{ isError: boolean }>) {
  const [refreshing, onRefresh] = useAsyncAction(async () => {
    const { isError } = await refetch();
    if (isError) errorToast();
  });
  return { refreshing, onRefresh };
}

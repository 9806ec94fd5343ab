import { errorToast } from './report';
import { useAsyncAction } from './useAsyncAction';

/** Shows the loader only after a pull, not whenever a query refetches. */
export function usePullToRefresh(...refetches: (() => Promise<{ isError: boolean }>)[]) {
  const [refreshing, onRefresh] = useAsyncAction(async () => {
    const results = await Promise.all(refetches.map((refetch) => refetch()));
    if (results.some(({ isError }) => isError)) errorToast();
  });
  return { refreshing, onRefresh };
}

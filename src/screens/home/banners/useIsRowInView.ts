import { useIsFocused } from '@react-navigation/native';

import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import { useAppSelector } from '#/core/store';

import type { RowProps } from '../contentTypes';

/** True if the row is visible on the focused screen. */
export function useIsRowInView({
  rowIndex,
  screenName,
}: Pick<RowProps, 'rowIndex' | 'screenName'>) {
  const isFocused = useIsFocused();
  const isInView = useAppSelector(({ analytic }) =>
    (screenName === SCREEN_NAME_CATEGORY
      ? analytic.currentViewableRowsIndexesCategories
      : analytic.currentViewableRowsIndexes
    ).includes(rowIndex),
  );
  return isFocused && isInView;
}

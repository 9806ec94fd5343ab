import type { RefObject } from 'react';
import type { FlatList } from 'react-native';

/** Phones have fingers only. */
export function useMouseScroll(_list: RefObject<Pick<FlatList, 'getScrollableNode'> | null>) {}

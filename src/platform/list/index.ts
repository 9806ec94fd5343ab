export { useItemState } from './itemState';
export { List } from './List';
export { Pager } from './Pager';
export { HorizontalList } from './HorizontalList';
export { HorizontalScrollView } from './HorizontalScrollView';
export { useScrollToEnd } from './useScrollToEnd';
export type { ListHandle } from './types';

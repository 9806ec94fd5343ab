export { useItemState } from './itemState';
export { List } from './List';
export { Pager } from './Pager';
export { Row } from './Row';
export type { ListHandle } from './types';

import type { ScrollViewInstance, ViewInstance } from 'react-native';

/** React Native for Web renders views as DOM elements. Only use this in `.web` files. */
export const getDomElement = (view: { current: ViewInstance | null }) =>
  view.current as unknown as HTMLElement;

export const getScrollElement = (list: { current: ScrollViewInstance | null }) =>
  list.current?.getScrollableNode() as unknown as HTMLElement;

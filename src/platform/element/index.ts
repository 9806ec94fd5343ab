import type { View } from 'react-native';

/** In a browser every view is an element of the page. Only for files that end in `.web`. */
export const getDomElement = (view: { current: View | null }) =>
  view.current as unknown as HTMLElement;

import { View, type ViewProps } from 'react-native';

/** What is in it keeps its sides in Arabic: marks on a picture, for one. */
export const LeftToRight = (props: ViewProps) => (
  <View {...props} style={[props.style, { direction: 'ltr' }]} />
);

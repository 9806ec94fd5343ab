import { View, type ViewProps } from 'react-native';

/** For content that must not be mirrored in Arabic, such as markers on an image. */
export const LeftToRight = (props: ViewProps) => (
  <View {...props} style={[props.style, { direction: 'ltr' }]} />
);

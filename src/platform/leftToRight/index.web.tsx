import { View, type ViewProps } from 'react-native';

/** React Native for Web doesn’t support the `direction` style. */
const attribute = { dir: 'ltr' } as ViewProps;

export const LeftToRight = (props: ViewProps) => <View {...props} {...attribute} />;

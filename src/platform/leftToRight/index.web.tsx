import { View, type ViewProps } from 'react-native';

/** Here the attribute does it; a style of that name is refused. */
const attribute = { dir: 'ltr' } as ViewProps;

export const LeftToRight = (props: ViewProps) => <View {...props} {...attribute} />;

import { type StyleProp, View, type ViewStyle } from 'react-native';

import { palette } from '../theme/palette';

interface SeparatorProps {
  /** A wide band instead of a thin line. */
  bold?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
}

export const GeneralSeperator = ({ extraStyle }: Pick<SeparatorProps, 'extraStyle'>) => (
  <View style={[{ height: 10, backgroundColor: palette.grey }, extraStyle]} />
);

export const Seperator = ({ bold, extraStyle }: SeparatorProps) => (
  <View style={[{ height: 1, backgroundColor: palette.grey_3 }, extraStyle, bold && band]} />
);

export const InsetSeperator = ({ bold }: Pick<SeparatorProps, 'bold'>) => (
  <View style={bold ? band : insetLine} />
);

const band: ViewStyle = { height: 13, backgroundColor: '#F6F6F8' };
const insetLine: ViewStyle = { height: 1, marginHorizontal: 14.5, backgroundColor: '#E1E1E1' };

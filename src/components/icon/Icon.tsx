import { type StyleProp, View, type ViewStyle } from 'react-native';

import { localisation } from '#/platform/localisation';
import { Path, Svg } from '#/platform/svg';

import { palette } from '../theme/palette';
import { iconPaths } from './iconPaths';

export type IconName = keyof typeof iconPaths;

export interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  /** Of the lines, on a drawing 24 wide. */
  weight?: number;
  style?: StyleProp<ViewStyle>;
}

/** A drawing in one colour. Those that point along the text turn round with it. */
export function Icon({ name, size = 24, color = palette.black, weight = 1.6, style }: IconProps) {
  const { line, solid, directional }: IconPaths = iconPaths[name];
  const turned = directional && localisation.isRightToLeft;
  return (
    <View style={[{ width: size, height: size }, turned && mirrored, style]}>
      <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
        {solid && <Path d={solid} fill={color} fillRule="evenodd" />}
        {line && (
          <Path
            d={line}
            stroke={color}
            strokeWidth={weight}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
      </Svg>
    </View>
  );
}

/** On a square of 24 by 24. */
export interface IconPaths {
  line?: string;
  solid?: string;
  directional?: boolean;
}

const mirrored: ViewStyle = { transform: [{ scaleX: -1 }] };

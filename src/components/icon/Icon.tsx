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
  /** Stroke width on the 24 × 24 grid. */
  weight?: number;
  style?: StyleProp<ViewStyle>;
}

/** A single-colour icon. Directional icons are mirrored in right-to-left layouts. */
export function Icon({ name, size = 24, color = palette.black, weight = 1.6, style }: IconProps) {
  const { line, solid, directional }: IconPaths = iconPaths[name];
  const isMirrored = directional && localisation.isRightToLeft;
  return (
    <View style={[{ width: size, height: size }, isMirrored && mirrored, style]}>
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

/** SVG paths on a 24 × 24 grid. */
export interface IconPaths {
  line?: string;
  solid?: string;
  directional?: boolean;
}

const mirrored: ViewStyle = { transform: [{ scaleX: -1 }] };

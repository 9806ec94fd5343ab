import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Circle, Ellipse, G, Path, Svg } from '#/platform/svg';

import { iconPaths } from '../icon/iconPaths';
import type { IconName } from '../icon/Icon';
import { palette } from '../theme/palette';
import { scenes, type Shape } from './scenes';

export interface IllustrationProps {
  name: keyof typeof illustrations;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The artwork above a full-screen message, such as an empty list. */
export function Illustration({ name, size = 240, style }: IllustrationProps) {
  const { scene, badge }: Artwork = illustrations[name];
  const shapes: Shape[] = scenes[scene];
  return (
    <View style={[{ width: size, height: size }, style]}>
      <Svg width={size} height={size} viewBox="0 0 240 240" fill="none">
        <Path d={backdrop} fill="#F3EEE7" />
        <Ellipse cx={120} cy={183} rx={84} ry={7} fill="#E4DCD0" />
        {shapes.map(({ fill, path, width }) => (
          <Path
            key={path}
            d={path}
            fill={width ? 'none' : fill}
            stroke={width ? fill : 'none'}
            strokeWidth={width}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ))}
        {badge && <Badge icon={badge} />}
      </Svg>
    </View>
  );
}

const Badge = ({ icon }: { icon: IconName }) => (
  <>
    <Circle cx={178} cy={172} r={29} fill={palette.white} />
    <Circle cx={178} cy={172} r={24} fill={palette.red_2} />
    <G transform="translate(161.2 155.2) scale(1.4)">
      <Path d={iconPaths[icon].solid} fill={palette.white} fillRule="evenodd" />
      <Path
        d={iconPaths[icon].line}
        stroke={palette.white}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </G>
  </>
);

const backdrop =
  'M34 96C48 52 92 26 136 30s82 36 84 84-24 96-84 100-104-14-114-58c-4-20 6-42 12-60z';

interface Artwork {
  scene: keyof typeof scenes;
  badge?: IconName;
}

const illustrations = {
  emptyCart: { scene: 'trolley' },
  emptyList: { scene: 'sofa', badge: 'search' },
  emptyWishlist: { scene: 'sofa', badge: 'heart' },
  emptyOrders: { scene: 'parcel' },
  emptyReturns: { scene: 'parcel', badge: 'undo' },
  emptyCards: { scene: 'card' },
  emptyCoupons: { scene: 'ticket' },
  emptyTransactions: { scene: 'wallet' },

  cancelOrder: { scene: 'parcel', badge: 'close' },
  liveTracking: { scene: 'van', badge: 'location' },

  loyalty: { scene: 'card', badge: 'star' },
  mobileNumber: { scene: 'phone', badge: 'check' },
  update: { scene: 'phone', badge: 'download' },
  error: { scene: 'lamp', badge: 'alert' },
} satisfies Record<string, Artwork>;

export const illustrationNames = Object.keys(illustrations) as (keyof typeof illustrations)[];

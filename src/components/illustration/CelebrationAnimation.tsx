import { View } from 'react-native';

import { AnimatedView } from '#/platform/motion';

import { Icon, type IconName } from '../icon/Icon';
import { palette } from '../theme/palette';

interface CelebrationAnimationProps {
  width?: number;
  height?: number;
  icon?: IconName;
}

/** Looping confetti around a bobbing icon. */
export function CelebrationAnimation(props: CelebrationAnimationProps) {
  const { width = 191, height = 127, icon = 'coupon' } = props;
  return (
    <View style={{ width, height, overflow: 'hidden' }}>
      {confetti.map(({ x, color, size, delay, rotation }) => (
        <AnimatedView
          key={x}
          from={{ translateY: -12, rotate: 0, opacity: 1 }}
          to={{ translateY: height, rotate: rotation, opacity: 0 }}
          duration={2100}
          delay={delay}
          repeat="forwards"
          style={{ position: 'absolute', top: 0, left: x * width }}
        >
          <View style={{ width: size, height: size * 1.6, backgroundColor: color }} />
        </AnimatedView>
      ))}
      <AnimatedView
        from={{ scale: 0.94, rotate: -4 }}
        to={{ scale: 1.04, rotate: 4 }}
        duration={700}
        repeat="thereAndBack"
        style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}
      >
        <Icon name={icon} size={height * 0.58} color={palette.red_2} weight={1.3} />
      </AnimatedView>
    </View>
  );
}

const colours = [palette.red_2, palette.green_2, palette.yellow_1, palette.blue2, palette.orange_1];

const confetti = Array.from({ length: 18 }, (_, index) => ({
  x: (index + 0.5) / 18,
  color: colours[index % colours.length],
  size: 4 + (index % 3),
  delay: (index * 467) % 2100,
  rotation: index % 2 ? 420 : -360,
}));

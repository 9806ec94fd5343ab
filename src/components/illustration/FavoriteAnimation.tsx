import { AnimatedView } from '#/platform/motion';

import { Icon } from '../icon/Icon';
import { palette } from '../theme/palette';

export const FavoriteAnimation = ({ size = 18 }: { size?: number }) => (
  <AnimatedView from={{ scale: 0.3, opacity: 0.2 }} duration={260}>
    <Icon name="heartSolid" size={size} color={palette.red_2} />
  </AnimatedView>
);

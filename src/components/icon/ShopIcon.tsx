import { Image } from '#/platform/image';

import { Icon, type IconName } from './Icon';

export interface ShopIconProps {
  icon: IconName;
  /** The address of a drawing that the shop has in its place. */
  drawing?: string;
}

export const ShopIcon = ({ icon, drawing, size }: ShopIconProps & { size: number }) =>
  drawing ? (
    <Image source={drawing} style={{ width: size, height: size }} />
  ) : (
    <Icon name={icon} size={size} />
  );

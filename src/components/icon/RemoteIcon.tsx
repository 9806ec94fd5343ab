import { Image } from '#/platform/image';

import { Icon, type IconName } from './Icon';

export interface RemoteIconProps {
  icon: IconName;
  /** A remote image that replaces the icon. */
  iconUrl?: string;
}

export const RemoteIcon = ({ icon, iconUrl, size }: RemoteIconProps & { size: number }) =>
  iconUrl ? (
    <Image source={iconUrl} style={{ width: size, height: size }} />
  ) : (
    <Icon name={icon} size={size} />
  );

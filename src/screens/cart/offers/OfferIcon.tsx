import { Icon, type IconName } from '#/components';
import { Image } from '#/platform/image';

export interface OfferIconProps {
  icon: IconName;
  /** The address of a drawing that the shop has in its place. */
  drawing?: string;
}

export const OfferIcon = ({ icon, drawing, size }: OfferIconProps & { size: number }) =>
  drawing ? (
    <Image source={drawing} style={{ width: size, height: size }} />
  ) : (
    <Icon name={icon} size={size} />
  );

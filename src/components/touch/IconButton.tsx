import { Icon, type IconProps } from '../icon/Icon';
import { Touchable, type TouchableProps } from './Touchable';

interface IconButtonProps extends Omit<TouchableProps, 'children'> {
  label: string;
  icon: IconProps['name'];
  size?: number;
  color?: string;
  weight?: number;
}

/** Takes up only the space of its icon, but has a touch target of 44 points. */
export function IconButton({ icon, size = 20, color, weight, style, ...rest }: IconButtonProps) {
  const touchPadding = Math.max(0, (44 - size) / 2);
  return (
    <Touchable {...rest} style={[{ padding: touchPadding, margin: -touchPadding }, style]}>
      <Icon name={icon} size={size} color={color} weight={weight} />
    </Touchable>
  );
}

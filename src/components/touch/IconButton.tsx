import { Icon, type IconProps } from '../icon/Icon';
import { Touchable, type TouchableProps } from './Touchable';

interface IconButtonProps extends Omit<TouchableProps, 'children'> {
  label: string;
  icon: IconProps['name'];
  size?: number;
  color?: string;
  weight?: number;
}

/** Takes the room of its icon, and answers a finger on the 44 points around it. */
export function IconButton({ icon, size = 20, color, weight, style, ...rest }: IconButtonProps) {
  const reach = Math.max(0, (44 - size) / 2);
  return (
    <Touchable {...rest} style={[{ padding: reach, margin: -reach }, style]}>
      <Icon name={icon} size={size} color={color} weight={weight} />
    </Touchable>
  );
}

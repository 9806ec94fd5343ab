import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';

/**
 * The visible label next to a checkbox or switch. Hidden from screen readers, because the control
 * itself has the same label.
 */
export const ControlLabel = (props: VelmoraTextProps) => (
  <VelmoraText aria-hidden accessibilityRole="none" {...props} />
);

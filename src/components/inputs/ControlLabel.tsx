import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';

/**
 * The words beside a box to tick, or a switch, that is called the same. A press on them is one on it; it
 * alone is heard, and once.
 */
export const ControlLabel = (props: VelmoraTextProps) => (
  <VelmoraText aria-hidden accessibilityRole="none" {...props} />
);

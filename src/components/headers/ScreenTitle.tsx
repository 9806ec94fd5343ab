import { useScreenName } from '#/platform/focus';

import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';

interface ScreenTitleProps extends VelmoraTextProps {
  children?: string;
}

/**
 * The main heading of a screen, which also names it for screen readers. Screens without one call
 * `useScreenName`.
 */
export const ScreenTitle = (props: ScreenTitleProps) => (
  <VelmoraText
    ref={useScreenName(props.children)}
    accessibilityRole="header"
    {...headingLevel}
    {...props}
  />
);

const headingLevel = { 'aria-level': 1 } as VelmoraTextProps;

import { useScreenName } from '#/platform/focus';

import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';

interface ScreenTitleProps extends VelmoraTextProps {
  children?: string;
}

/** The heading that names a whole screen. One without a heading calls `useScreenName`. */
export const ScreenTitle = (props: ScreenTitleProps) => (
  <VelmoraText
    ref={useScreenName(props.children)}
    accessibilityRole="header"
    {...firstLevel}
    {...props}
  />
);

const firstLevel = { 'aria-level': 1 } as VelmoraTextProps;

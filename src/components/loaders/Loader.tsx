import { Block } from '../layout/Block';
import { palette } from '../theme/palette';
import { LoaderAnimation, type LoaderAnimationProps } from './LoaderAnimation';

interface LoaderProps {
  /** "sm" is 24 wide, any other 40. */
  size?: 'sm';
  color?: string;
}

/** Stands in the middle of the free space. Beside words stands a `LoaderAnimation`. */
export const Loader = ({ size, color }: LoaderProps) => (
  <Block center middle>
    <LoaderAnimation width={size === 'sm' ? 24 : 40} color={color} />
  </Block>
);

/** Inside a dark button, in place of its label. */
export const ButtonLoaderAnimation = ({ color = palette.white }: { color?: string }) => (
  <LoaderAnimation width={22} color={color} />
);

/** Inside a dark button, before its label. */
export const InlineLoaderAnimation = ({
  width = 24,
  height = 24,
  color = palette.white,
}: LoaderAnimationProps) => (
  <LoaderAnimation width={width} height={height} color={color} style={{ marginRight: 5 }} />
);

import { Block } from '../layout/Block';
import { palette } from '../theme/palette';
import { LoaderAnimation, type LoaderAnimationProps } from './LoaderAnimation';

interface LoaderProps {
  /** "sm" is 24 points wide; the default is 40. */
  size?: 'sm';
  color?: string;
}

/** A loader in the centre of the free space. Use `LoaderAnimation` next to text. */
export const Loader = ({ size, color }: LoaderProps) => (
  <Block center middle>
    <LoaderAnimation width={size === 'sm' ? 24 : 40} color={color} />
  </Block>
);

/** For dark buttons, instead of the label. */
export const ButtonLoaderAnimation = ({ color = palette.white }: { color?: string }) => (
  <LoaderAnimation width={22} color={color} />
);

/** For dark buttons, before the label. */
export const InlineLoaderAnimation = ({
  width = 24,
  height = 24,
  color = palette.white,
}: LoaderAnimationProps) => (
  <LoaderAnimation width={width} height={height} color={color} style={{ marginRight: 5 }} />
);

import { ScreenReaderPrefix } from '#/platform/screenReaderPrefix';

import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';

interface OriginalPriceProps extends Omit<VelmoraTextProps, 'strike' | 'children'> {
  children: string;
}

/** The struck-through price before a discount, with a prefix for screen readers. */
export const OriginalPrice = (props: OriginalPriceProps) => (
  <ScreenReaderPrefix prefix={useCommonStrings().originalPrice} text={props.children}>
    {(label) => <VelmoraText strike accessibilityLabel={label} {...props} />}
  </ScreenReaderPrefix>
);

import { ScreenReaderPrefix } from '#/platform/screenReaderPrefix';

import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';

interface OriginalPriceProps extends Omit<VelmoraTextProps, 'strike' | 'children'> {
  children: string;
}

/** What something cost before: struck through, which is told to those who do not see it. */
export const OriginalPrice = (props: OriginalPriceProps) => (
  <ScreenReaderPrefix prefix={useCommonStrings().originalPrice} text={props.children}>
    {(label) => <VelmoraText strike accessibilityLabel={label} {...props} />}
  </ScreenReaderPrefix>
);

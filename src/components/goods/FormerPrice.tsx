import { HeardFirst } from '#/platform/heard';

import { useWords } from '../text/useWords';
import { VelmoraText, type VelmoraTextProps } from '../text/VelmoraText';

interface FormerPriceProps extends Omit<VelmoraTextProps, 'strike' | 'children'> {
  children: string;
}

/** What something cost before: struck through, which is told to those who do not see it. */
export const FormerPrice = (props: FormerPriceProps) => (
  <HeardFirst words={useWords().before} text={props.children}>
    {(label) => <VelmoraText strike accessibilityLabel={label} {...props} />}
  </HeardFirst>
);

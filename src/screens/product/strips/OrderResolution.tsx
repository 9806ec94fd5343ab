import { ORDER_RESOLUTION } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';
import { PdpMessage } from './PdpMessage';

const defaults = { extraNote: '' };

/** The order terms of a made-to-measure product. */
export function OrderResolution() {
  const { extraNote } = useTexts(SCREEN_NAME_PDP, ORDER_RESOLUTION, defaults);
  const { customizedMsg } = useProductPage().product.coreFields ?? {};
  return <PdpMessage icon="undo" htmlContent={customizedMsg ?? ''} extraNote={extraNote} />;
}

import { LoaderModal } from '#/components';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { navigate } from '#/core/routes';
import { useBusy } from '#/core/useBusy';

import type { Checkout } from '../checkout';
import { collectInStore, deliverHome } from './deliver';
import { DeliveryContainer } from './DeliveryContainer';

/** Home or a store; a store that was chosen before is taken again. */
export function DeliveryChoice({ isClickAndCollect, pickup, forgetChoice }: Checkout) {
  const [isBusy, choose] = useBusy(async (code: string) => {
    // How it was to be paid may not be offered for the other way.
    forgetChoice();
    if (code === HOME_DELIVERY) await deliverHome();
    else if (pickup) await collectInStore();
    else navigate('ClickAndCollect');
  });
  return (
    <>
      <DeliveryContainer
        chosen={isClickAndCollect ? CLICK_AND_COLLECT : HOME_DELIVERY}
        onChoose={choose}
      />
      <LoaderModal visible={isBusy} showLoader />
    </>
  );
}

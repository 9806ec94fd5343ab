import { LoaderModal } from '#/components';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { navigate } from '#/core/routes';
import { useAsyncAction } from '#/core/useAsyncAction';

import type { Checkout } from '../checkout';
import { switchToPickup, switchToHomeDelivery } from './switchDelivery';
import { DeliveryContainer } from './DeliveryContainer';

/** Home or a store; a store that was chosen before is taken again. */
export function DeliveryChoice({ isClickAndCollect, pickup, clearPaymentMethod }: Checkout) {
  const [isBusy, choose] = useAsyncAction(async (code: string) => {
    // How it was to be paid may not be offered for the other way.
    clearPaymentMethod();
    if (code === HOME_DELIVERY) await switchToHomeDelivery();
    else if (pickup) await switchToPickup();
    else navigate('ClickAndCollect');
  });
  return (
    <>
      <DeliveryContainer
        selected={isClickAndCollect ? CLICK_AND_COLLECT : HOME_DELIVERY}
        onSelect={choose}
      />
      <LoaderModal visible={isBusy} showLoader />
    </>
  );
}

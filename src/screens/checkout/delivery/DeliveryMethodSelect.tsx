import { LoaderModal } from '#/components';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { navigate } from '#/core/routes';
import { useAsyncAction } from '#/core/useAsyncAction';

import type { Checkout } from '../useCheckout';
import { switchToPickup, switchToHomeDelivery } from './switchDelivery';
import { DeliveryContainer } from './DeliveryContainer';

/** Switches between home delivery and click & collect, which reuses the last selected store. */
export function DeliveryMethodSelect({ destination, payment }: Checkout) {
  const { isClickAndCollect, pickup } = destination;
  const [isBusy, selectMethod] = useAsyncAction(async (code: string) => {
    if (code === HOME_DELIVERY) await switchToHomeDelivery();
    else if (pickup) await switchToPickup();
    else navigate('ClickAndCollect');
    // The selected payment method may not be available for the other delivery method. Clearing it
    // earlier would select the free method again, which sends the previous delivery method.
    payment.clear();
  });
  return (
    <>
      <DeliveryContainer
        selected={isClickAndCollect ? CLICK_AND_COLLECT : HOME_DELIVERY}
        onSelect={selectMethod}
      />
      <LoaderModal visible={isBusy} showLoader />
    </>
  );
}

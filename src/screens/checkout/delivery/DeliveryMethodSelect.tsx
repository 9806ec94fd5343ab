import { LoaderModal } from '#/components';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { navigate } from '#/core/routes';
import { useAsyncAction } from '#/core/useAsyncAction';

import type { Checkout } from '../useCheckout';
import { switchToPickup, switchToHomeDelivery } from './switchDelivery';
import { DeliveryContainer } from './DeliveryContainer';

/** Switches between home delivery and click & collect, which reuses the last selected store. */
export function DeliveryMethodSelect({ destination }: Checkout) {
  const { isClickAndCollect, pickup } = destination;
  const [isBusy, selectMethod] = useAsyncAction(async (code: string) => {
    if (code === HOME_DELIVERY) await switchToHomeDelivery();
    else if (pickup) await switchToPickup();
    else navigate('ClickAndCollect');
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

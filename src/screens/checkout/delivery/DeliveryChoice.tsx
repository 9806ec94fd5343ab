import { LoaderModal } from '#/components';
import { HOME_DELIVERY } from '#/core/constants/delivery';
import { navigate } from '#/core/routes';
import { useBusy } from '#/core/useBusy';

import type { Checkout } from '../checkout';
import { collectInStore, deliverHome } from './deliver';
import { DeliveryContainer } from './DeliveryContainer';

/** Home or a store; a store that was chosen before is taken again. */
export function DeliveryChoice({ deliveryCode, pickup, forgetChoice }: Checkout) {
  const [isBusy, choose] = useBusy(async (code: string) => {
    // How it was to be paid may not be offered for the other way.
    forgetChoice();
    if (code === HOME_DELIVERY) await deliverHome();
    else if (pickup) await collectInStore();
    else navigate('ClickAndCollect');
  });
  return (
    <>
      <DeliveryContainer chosen={deliveryCode} onChoose={choose} />
      <LoaderModal visible={isBusy} showLoader />
    </>
  );
}

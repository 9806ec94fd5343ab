import { useForm, useLanguage } from '#/components';
import type { OrderLine } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { goBack, navigate, rememberScreen } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import type { DeviceFile } from '#/platform/form';
import { knownCustomer } from '#/services/customer';
import { createReturnRequest } from '#/services/returns';
import { wasDone } from '#/services/wasDone';

import { lineIn } from '../../claims/lines';
import { isRefundAsTold } from '../../claims/refundAsTold';
import type { SelectionOption } from '../../claims/SelectionSheet';
import { lookUp, type OrderRoute } from '../../details/useOrder';
import { returnableQty } from './choices';
import { useRequestTexts } from './texts';

interface Values {
  qty: number;
  reason?: SelectionOption;
  itemCondition?: SelectionOption;
  timeSlot?: SelectionOption;
  resolution?: SelectionOption;
  photos: DeviceFile[];
  comment: string;
}

/** The form that asks for a line to be taken back. */
export function useReturnRequest(product: OrderLine, route: OrderRoute) {
  const texts = useRequestTexts();
  const country = useAppSelector((state) => state.auth.country);
  const language = useLanguage();
  const initial: Values = { qty: returnableQty(product), photos: [], comment: '' };
  const hasPickupTime = country === 'ae';

  const form = useForm<Values>(
    initial,
    [
      { name: 'reason', empty: texts.t_pleaseChooseReason },
      { name: 'itemCondition', empty: texts.t_pleaseChooseItemCondition },
      ...(hasPickupTime ? [{ name: 'timeSlot' as const, empty: texts.t_chooseASlot }] : []),
      { name: 'resolution', empty: texts.t_pleasChooseResolution },
      { name: 'photos', empty: texts.t_uploadProductImages },
      { name: 'comment', empty: texts.t_writeAComment },
    ],
    { onSubmit },
  );

  async function onSubmit(values: Values) {
    const isStillHere = rememberScreen();
    const refundIn = (line?: OrderLine) => line?.ifReturned?.[values.qty - 1];
    const isExchange = values.resolution?.value === 'exchange';
    if (!isExchange && !isRefundAsTold(refundIn(await lineNow()), refundIn(product))) return;
    const request = {
      order_id: route.item.referenceNo,
      item_sku: product.sku ?? '',
      ordered_item_qty: Number(product.qtyOrdered),
      return_item_qty: values.qty,
      item_condition: values.itemCondition?.value ?? '',
      return_reason: values.reason?.value ?? '',
      return_comments: values.comment,
      customer_id: (await knownCustomer())?._id ?? '',
      country: store.getState().auth.country,
      approved_payment_mode: values.resolution?.value ?? '',
      time_slot: values.timeSlot?.value ?? '',
    };
    const result = await createReturnRequest(request, values.photos);
    if (!(await wasDone(result, () => isUnderWay(values.qty)))) {
      errorToast(result.error?.message);
      return;
    }
    successToast(result.data || received[language]);
    if (!isStillHere()) return;
    // The form is not to be found again below the orders.
    goBack();
    navigate('MyOrders');
  }

  const lineNow = async () => lineIn((await lookUp(route)).data, product);

  /** Fewer pieces are left to send back. */
  async function isUnderWay(qty: number) {
    const line = await lineNow();
    return !!line && returnableQty(line) <= returnableQty(product) - qty;
  }

  return { ...form, hasPickupTime };
}

const received = { en: 'Your return request has been received', ar: 'تم استلام طلب الإرجاع' };

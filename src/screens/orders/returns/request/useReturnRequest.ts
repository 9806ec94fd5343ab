import { useForm, useLanguage } from '#/components';
import type { OrderLine, OrderRecord } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { goBack, navigate, createScreenCheck } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import type { DeviceFile } from '#/platform/form';
import { getSignedInCustomer } from '#/services/customer';
import { createReturnRequest } from '#/services/returns';

import type { SelectionOption } from '../../claims/SelectionSheet';
import { loadOrder, type OrderRoute } from '../../details/useOrder';
import { getReturnableQty, getReturnedQty } from './rules';
import { useReturnRequestTexts } from './texts';

export interface ReturnFormProps {
  product: OrderLine;
  order: OrderRecord;
  route: OrderRoute;
}

interface Values {
  qty: number;
  reason?: SelectionOption;
  itemCondition?: SelectionOption;
  timeSlot?: SelectionOption;
  resolution?: SelectionOption;
  photos: DeviceFile[];
  comment: string;
}

/** The state of the return form. */
export function useReturnRequest({ product, order, route }: ReturnFormProps) {
  const texts = useReturnRequestTexts();
  const country = useAppSelector((state) => state.auth.country);
  const language = useLanguage();
  const initial: Values = { qty: getReturnableQty(product), photos: [], comment: '' };
  const hasPickupTime = country === 'ae';

  const form = useForm<Values>(
    initial,
    [
      { name: 'reason', requiredMessage: texts.t_pleaseChooseReason },
      { name: 'itemCondition', requiredMessage: texts.t_pleaseChooseItemCondition },
      ...(hasPickupTime
        ? [{ name: 'timeSlot' as const, requiredMessage: texts.t_chooseASlot }]
        : []),
      { name: 'resolution', requiredMessage: texts.t_pleasChooseResolution },
      { name: 'photos', requiredMessage: texts.t_uploadProductImages },
      { name: 'comment', requiredMessage: texts.t_writeAComment },
    ],
    { onSubmit },
  );

  async function onSubmit(values: Values) {
    const isStillOpen = createScreenCheck();
    const request = {
      order_id: route.item.referenceNo,
      item_sku: product.sku ?? '',
      ordered_item_qty: product.qtyOrdered ?? '',
      return_item_qty: values.qty,
      item_condition: values.itemCondition?.value ?? '',
      return_reason: values.reason?.value ?? '',
      return_comments: values.comment,
      customer_id: (await getSignedInCustomer())?._id ?? '',
      country: store.getState().auth.country,
      approved_payment_mode: values.resolution?.value ?? '',
      time_slot: values.timeSlot?.value ?? '',
    };
    const { success, data, error } = await createReturnRequest(request, values.photos);
    if (!success && (error.message || !(await checkIsReturned(values.qty)))) {
      errorToast(error.message);
      return;
    }
    successToast(data || successTexts[language]);
    if (!isStillOpen()) return;
    // Don’t keep the form in the back stack.
    goBack();
    navigate('MyOrders');
  }

  /** If only the response was lost, sending the request again would return further items. */
  async function checkIsReturned(qty: number) {
    const { data } = await loadOrder(route);
    return !!data && getReturnedQty(data, product) >= getReturnedQty(order, product) + qty;
  }

  return { ...form, hasPickupTime };
}

const successTexts = { en: 'Your return request has been received', ar: 'تم استلام طلب الإرجاع' };

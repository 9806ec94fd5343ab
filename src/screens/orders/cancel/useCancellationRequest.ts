import { useState } from 'react';

import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import type { CancellableItem } from '#/core/records/orders';
import { errorToast, showFeedbackToast } from '#/core/report';
import { createScreenCheck, goBack, type RootStackRoutes } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { confirmMutation } from '#/services/confirmMutation';
import { cancelItem, getItemByOrderNumberForCancel } from '#/services/orders';

import { checkRefundUnchanged } from '../claims/checkRefundUnchanged';
import { isSameLine } from '../claims/lines';
import { hasRefund } from '../claims/RefundNotice';
import type { SelectionOption } from '../claims/SelectionSheet';
import { getCancellationResolutions, getCancellationState } from './rules';
import { useCancelConfig, useCancelTexts } from './texts';

export interface CancellationRequest {
  item: CancellableItem;
  route: RootStackRoutes['ITEM CANCELLATION'];
  isCashOnDelivery: boolean;
  onCancelled: () => void;
}

/** The state of the cancellation form. */
export function useCancellationRequest({
  item,
  route,
  isCashOnDelivery,
  onCancelled,
}: CancellationRequest) {
  const texts = useCancelTexts();
  const { resolutionModeConfigs, cancelStatuses } = useCancelConfig();
  const country = useAppSelector((state) => state.auth.country);
  const [reason, setReason] = useState<SelectionOption>();
  const [resolution, setResolution] = useState<SelectionOption>();
  const [isConfirming, setConfirming] = useState(false);
  const resolutions = getCancellationResolutions(
    item,
    texts.cancelationResolutionModes,
    resolutionModeConfigs,
  );
  const canSelectResolution = !isCashOnDelivery && hasRefund(item.ifCancelled);
  const selectedResolution = canSelectResolution ? resolution : resolutions[0];

  function requestConfirmation() {
    if (!selectedResolution && !isCashOnDelivery) errorToast(texts.t_choose_resolution);
    else if (!reason) errorToast(texts.t_choose_reason);
    else setConfirming(true);
  }

  const [isSending, submit] = useAsyncAction(async () => {
    const isStillOpen = createScreenCheck();
    if (!checkRefundUnchanged((await fetchItem())?.ifCancelled, item.ifCancelled)) {
      setConfirming(false);
      return;
    }
    const result = await cancelItem({
      isFullCancel: 'false',
      lineNumbers: item.lineNumber ?? '',
      erpOrderNum: route.lsReference ?? '',
      referenceNumber: route.shipmentNo ?? '',
      paymentMode: isCashOnDelivery
        ? PAYMENT_TYPE_CASHONDELIVERY
        : (selectedResolution?.value ?? ''),
      sku: item.sku ?? '',
      reason: reason?.label ?? '',
    });
    const isCancelled = await confirmMutation(result, checkIsBeingCancelled);
    setConfirming(false);
    if (isCancelled) {
      onCancelled();
      return;
    }
    if (isStillOpen()) goBack();
    showFeedbackToast({ type: 'error', message: result.error?.message });
  });

  async function fetchItem() {
    const { orderNo = '', shipmentNo } = route;
    const { data } = await getItemByOrderNumberForCancel({ orderNo, country });
    return data?.find((each) => each.shipmentNo === shipmentNo && isSameLine(each, item));
  }

  async function checkIsBeingCancelled() {
    const current = await fetchItem();
    return (
      !!current &&
      getCancellationState(current, route.shipmentNo ?? '', cancelStatuses).isBeingCancelled
    );
  }

  return {
    reason,
    setReason,
    canSelectResolution,
    resolutions,
    resolution,
    setResolution,
    isConfirming,
    requestConfirmation,
    dismissConfirmation: () => setConfirming(false),
    isSending,
    submit,
  };
}

import { useState } from 'react';

import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import type { CancellableItem } from '#/core/records/orders';
import { errorToast, showFeedbackToast } from '#/core/report';
import { createScreenCheck, goBack, type RootStackRoutes } from '#/core/routes';
import { useAsyncAction } from '#/core/useAsyncAction';
import { cancelItem } from '#/services/orders';

import type { SelectionOption } from '../claims/SelectionSheet';
import { getCancellationResolutions } from './rules';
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
  const { resolutionModeConfigs } = useCancelConfig();
  const [reason, setReason] = useState<SelectionOption>();
  const [resolution, setResolution] = useState<SelectionOption>();
  const [isConfirming, setConfirming] = useState(false);

  function requestConfirmation() {
    if (!resolution && !isCashOnDelivery) errorToast(texts.t_choose_resolution);
    else if (!reason) errorToast(texts.t_choose_reason);
    else setConfirming(true);
  }

  const [isSending, submit] = useAsyncAction(async () => {
    const isStillOpen = createScreenCheck();
    const { success, error } = await cancelItem({
      isFullCancel: 'false',
      lineNumbers: '',
      erpOrderNum: route.lsReference ?? '',
      referenceNumber: route.shipmentNo ?? '',
      paymentMode: isCashOnDelivery ? PAYMENT_TYPE_CASHONDELIVERY : (resolution?.value ?? ''),
      sku: item.sku ?? '',
      reason: reason?.label ?? '',
    });
    setConfirming(false);
    if (success) return onCancelled();
    if (isStillOpen()) goBack();
    showFeedbackToast({ type: 'error', message: error.message });
  });

  return {
    reason,
    setReason,
    resolutions: getCancellationResolutions(
      item,
      texts.cancelationResolutionModes,
      resolutionModeConfigs,
    ),
    resolution,
    setResolution,
    isConfirming,
    requestConfirmation,
    dismissConfirmation: () => setConfirming(false),
    isSending,
    submit,
  };
}

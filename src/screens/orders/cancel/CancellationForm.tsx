import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoaderModal, MainButton, SmallButton } from '#/components';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { labelFor } from '#/core/format';
import type { CancellableItem } from '#/core/records/orders';
import { errorToast, showFeedbackToast } from '#/core/report';
import { goBack, createScreenCheck, type RootStackRoutes } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { cancelItem, getItemByOrderNumberForCancel } from '#/services/orders';
import { confirmMutation } from '#/services/confirmMutation';

import { AlertBoxMain } from '../claims/AlertBoxMain';
import { RefundNotice, hasRefund } from '../claims/RefundNotice';
import { isSameLine } from '../claims/lines';
import { checkRefundUnchanged } from '../claims/checkRefundUnchanged';
import type { SelectionOption } from '../claims/SelectionSheet';
import { SheetSelectionButton } from '../claims/SheetSelectionButton';
import { getRefundNote, getCancellationResolutions, getCancellationState } from './rules';
import { useCancelConfig, useCancelTexts } from './texts';

interface CancellationFormProps {
  item: CancellableItem;
  route: RootStackRoutes['ITEM CANCELLATION'];
  isCashOnDelivery: boolean;
  onCancelled: () => void;
}

/** Collects the reason and the refund method, then requests confirmation. */
export function CancellationForm(props: CancellationFormProps) {
  const { item, route, isCashOnDelivery, onCancelled } = props;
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

  const [isSending, cancelItemHandler] = useAsyncAction(async () => {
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

  const note = canSelectResolution && getRefundNote(resolution?.value, texts);
  return (
    <>
      <SheetSelectionButton
        label={texts.reasonForCancellation}
        placeHolder={texts.reasonForCancellation}
        accessibilityContext={item.name}
        title={texts.reasonForCancellation}
        selectionOptions={texts.cancelationReasonOptions}
        selectedOption={reason}
        setSelectedOption={setReason}
      />
      {canSelectResolution && (
        <SheetSelectionButton
          label={texts.transactionResolution}
          icon="alert"
          placeHolder={texts.transactionResolution}
          accessibilityContext={item.name}
          title={texts.transactionResolution}
          selectionOptions={resolutions}
          selectedOption={resolution}
          setSelectedOption={setResolution}
        />
      )}
      <RefundNotice
        consequence={item.ifCancelled}
        currency={item.currency}
        isUnpaid={isCashOnDelivery}
      />
      {note ? <AlertBoxMain type="info_1" description={note} /> : null}
      {isConfirming ? (
        <AlertBoxMain
          type="confirmation"
          description={texts.areYouSureLabel}
          extraUI={
            <View style={styles.buttons}>
              <SmallButton
                label={texts.cancelLabel}
                onPress={() => setConfirming(false)}
                extraStyle={styles.cancel}
              />
              <MainButton
                isSmall
                label={texts.confirmLabel}
                onPress={cancelItemHandler}
                style={styles.confirm}
              />
            </View>
          }
        />
      ) : (
        <MainButton
          isSmall
          label={texts.cancelLabel2}
          accessibilityLabel={labelFor(texts.cancelLabel2, item.name)}
          onPress={requestConfirmation}
        />
      )}
      <LoaderModal visible={isSending} showLoader />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10 },
  cancel: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  confirm: { flex: 1 },
});

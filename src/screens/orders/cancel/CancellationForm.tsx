import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoaderModal, MainButton, SmallButton } from '#/components';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { labelFor } from '#/core/format';
import type { CancellableItem } from '#/core/records/orders';
import { errorToast, showFeedbackToast } from '#/core/report';
import { goBack, rememberScreen, type RootStackRoutes } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { useBusy } from '#/core/useBusy';
import { cancelItem, getItemByOrderNumberForCancel } from '#/services/orders';
import { wasDone } from '#/services/wasDone';

import { AlertBoxMain } from '../claims/AlertBoxMain';
import { ConsequenceBox, isPaidBack } from '../claims/ConsequenceBox';
import { isSameLine } from '../claims/lines';
import { isRefundAsTold } from '../claims/refundAsTold';
import type { SelectionOption } from '../claims/SelectionSheet';
import { SheetSelectionButton } from '../claims/SheetSelectionButton';
import { refundNote, resolutionsOfCancellation, stateOf } from './rules';
import { useCancelSwitches, useCancelTexts } from './texts';

interface CancellationFormProps {
  item: CancellableItem;
  route: RootStackRoutes['ITEM CANCELLATION'];
  isPaidAtDoor: boolean;
  onCancelled: () => void;
}

/** Asks why, where the money is to go, and whether the shopper is sure. */
export function CancellationForm(props: CancellationFormProps) {
  const { item, route, isPaidAtDoor, onCancelled } = props;
  const texts = useCancelTexts();
  const { resolutionModeConfigs, cancelStatuses } = useCancelSwitches();
  const country = useAppSelector((state) => state.auth.country);
  const [reason, setReason] = useState<SelectionOption>();
  const [resolution, setResolution] = useState<SelectionOption>();
  const [isAsking, setAsking] = useState(false);
  const ways = resolutionsOfCancellation(
    item,
    texts.cancelationResolutionModes,
    resolutionModeConfigs,
  );
  const hasWayBack = !isPaidAtDoor && isPaidBack(item.ifCancelled);
  const way = hasWayBack ? resolution : ways[0];

  function ask() {
    if (!way && !isPaidAtDoor) errorToast(texts.t_choose_resolution);
    else if (!reason) errorToast(texts.t_choose_reason);
    else setAsking(true);
  }

  const [isSending, cancelItemHandler] = useBusy(async () => {
    const isStillHere = rememberScreen();
    if (!isRefundAsTold((await itemNow())?.ifCancelled, item.ifCancelled)) {
      setAsking(false);
      return;
    }
    const result = await cancelItem({
      isFullCancel: 'false',
      lineNumbers: item.lineNumber ?? '',
      erpOrderNum: route.lsReference ?? '',
      referenceNumber: route.shipmentNo ?? '',
      paymentMode: isPaidAtDoor ? PAYMENT_TYPE_CASHONDELIVERY : (way?.value ?? ''),
      sku: item.sku ?? '',
      reason: reason?.label ?? '',
    });
    const isDone = await wasDone(result, isBeingCancelled);
    setAsking(false);
    if (isDone) {
      onCancelled();
      return;
    }
    if (isStillHere()) goBack();
    showFeedbackToast({ type: 'error', message: result.error?.message });
  });

  async function itemNow() {
    const { orderNo = '', shipmentNo } = route;
    const { data } = await getItemByOrderNumberForCancel({ orderNo, country });
    return data?.find((each) => each.shipmentNo === shipmentNo && isSameLine(each, item));
  }

  async function isBeingCancelled() {
    const now = await itemNow();
    return !!now && stateOf(now, route.shipmentNo ?? '', cancelStatuses).isBeingCancelled;
  }

  const note = hasWayBack && refundNote(resolution?.value, texts);
  return (
    <>
      <SheetSelectionButton
        label={texts.reasonForCancellation}
        placeHolder={texts.reasonForCancellation}
        about={item.name}
        title={texts.reasonForCancellation}
        selectionOptions={texts.cancelationReasonOptions}
        selectedOption={reason}
        setSelectedOption={setReason}
      />
      {hasWayBack && (
        <SheetSelectionButton
          label={texts.transactionResolution}
          icon="alert"
          placeHolder={texts.transactionResolution}
          about={item.name}
          title={texts.transactionResolution}
          selectionOptions={ways}
          selectedOption={resolution}
          setSelectedOption={setResolution}
        />
      )}
      <ConsequenceBox
        consequence={item.ifCancelled}
        currency={item.currency}
        isUnpaid={isPaidAtDoor}
      />
      {note ? <AlertBoxMain type="info_1" description={note} /> : null}
      {isAsking ? (
        <AlertBoxMain
          type="confirmation"
          description={texts.areYouSureLabel}
          extraUI={
            <View style={styles.buttons}>
              <SmallButton
                label={texts.cancelLabel}
                onPress={() => setAsking(false)}
                extraStyle={styles.back}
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
          onPress={ask}
        />
      )}
      <LoaderModal visible={isSending} showLoader />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10 },
  back: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  confirm: { flex: 1 },
});

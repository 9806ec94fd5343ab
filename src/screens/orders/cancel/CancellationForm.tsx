import { StyleSheet, View } from 'react-native';

import { LoaderModal, MainButton, SmallButton } from '#/components';
import { labelFor } from '#/core/format';

import { AlertBoxMain } from '../claims/AlertBoxMain';
import { SheetSelectionButton } from '../claims/SheetSelectionButton';
import { getRefundNote } from './rules';
import { useCancelTexts } from './texts';
import { type CancellationRequest, useCancellationRequest } from './useCancellationRequest';

/** Collects the reason and the refund method, then requests confirmation. */
export function CancellationForm(props: CancellationRequest) {
  const { item, isCashOnDelivery } = props;
  const texts = useCancelTexts();
  const { resolution, ...request } = useCancellationRequest(props);
  const note = getRefundNote(resolution?.value, texts);
  return (
    <>
      <SheetSelectionButton
        label={texts.reasonForCancellation}
        placeHolder={texts.reasonForCancellation}
        accessibilityContext={item.name}
        title={texts.reasonForCancellation}
        selectionOptions={texts.cancelationReasonOptions}
        selectedOption={request.reason}
        setSelectedOption={request.setReason}
      />
      {!isCashOnDelivery && (
        <SheetSelectionButton
          label={texts.transactionResolution}
          icon="alert"
          placeHolder={texts.transactionResolution}
          accessibilityContext={item.name}
          title={texts.transactionResolution}
          selectionOptions={request.resolutions}
          selectedOption={resolution}
          setSelectedOption={request.setResolution}
        />
      )}
      {note ? <AlertBoxMain type="info_1" description={note} /> : null}
      {request.isConfirming ? (
        <AlertBoxMain
          type="confirmation"
          description={texts.areYouSureLabel}
          extraUI={
            <View style={styles.buttons}>
              <SmallButton
                label={texts.cancelLabel}
                onPress={request.dismissConfirmation}
                extraStyle={styles.cancel}
              />
              <MainButton
                isSmall
                label={texts.confirmLabel}
                onPress={request.submit}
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
          onPress={request.requestConfirmation}
        />
      )}
      <LoaderModal visible={request.isSending} showLoader />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10 },
  cancel: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  confirm: { flex: 1 },
});

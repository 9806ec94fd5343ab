import { StyleSheet, View } from 'react-native';

import { palette, SmallButton, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import type { ShipmentRecord } from '#/core/records/orders';
import { push } from '#/core/routes';
import { useCloseSheet, useCloseSheetThen } from '#/platform/sheet';

import { useHelpTexts } from './texts';

interface CancelItemsPromptProps {
  shipment: ShipmentRecord;
  orderReference: string;
}

/** Asks for confirmation before opening the cancellation screen. */
export function CancelItemsPrompt({ shipment, orderReference }: CancelItemsPromptProps) {
  const texts = useHelpTexts();
  const close = useCloseSheet();
  const closeSheetThen = useCloseSheetThen();
  const { shipmentNo, lsReference } = shipment;
  const proceed = () =>
    closeSheetThen(() =>
      push('ITEM CANCELLATION', { orderNo: orderReference, lsReference, shipmentNo }),
    );
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <Illustration name="cancelOrder" size={96} />
        <View style={styles.text}>
          <VelmoraText variant="T22" accessibilityRole="header">
            {texts.t_ohsorry}
          </VelmoraText>
          <VelmoraText variant="T16">{texts.t_doyouWantCancel}</VelmoraText>
        </View>
      </View>
      <View style={styles.row}>
        <SmallButton label={texts.yesProceed.trim()} onPress={proceed} extraStyle={styles.button} />
        <SmallButton
          label={texts.noThanks}
          labelColor={palette.red_2}
          onPress={close}
          extraStyle={[styles.button, { borderColor: palette.red_2 }]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 16, padding: 14, borderRadius: 6, backgroundColor: palette.grey_10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, gap: 4 },
  button: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
  },
});

import { StyleSheet, View } from 'react-native';

import { MainButton, MyCodeFieldV2, palette, VelmoraText } from '#/components';
import { replaceVariables } from '#/core/format';

import { CodeField } from './CodeField';
import type { GiftCardForm } from './giftCard';
import { useGiftCardConfig, useGiftCardTexts } from './giftCardTexts';

interface GiftCardFieldsProps extends GiftCardForm {
  labels: { check: string; verify: string };
}

/** Fields for the number of a gift card, and then for its PIN if it has one. */
export function GiftCardFields({ labels, ...form }: GiftCardFieldsProps) {
  const texts = useGiftCardTexts();
  const { pinCount } = useGiftCardConfig();
  if (!form.needsPin) {
    return (
      <CodeField
        icon="giftCard"
        code={form.number}
        onChange={form.setNumber}
        placeholder={texts.enterYourVoucher}
        buttonLabel={labels.check}
        onApply={form.check}
        isBusy={form.isBusy}
        expectedLength={6}
      />
    );
  }
  const isComplete = form.pin.length === pinCount;
  return (
    <View>
      <VelmoraText variant="T13" color={palette.grey_7}>
        {replaceVariables(texts.enterPinLabel, { pincount: pinCount })}
      </VelmoraText>
      <MyCodeFieldV2
        ref={form.pinField}
        value={form.pin}
        onChangeText={form.setPin}
        cellCount={pinCount}
        autoFocus
        onSubmit={() => isComplete && form.verify()}
      />
      <MainButton
        isSmall
        label={labels.verify}
        onPress={form.verify}
        disabled={!isComplete || form.isBusy}
        processing={form.isBusy}
        backgroundColor={isComplete ? palette.black : palette.grey_9}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });

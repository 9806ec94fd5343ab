import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, Seperator, Touchable, VelmoraText } from '#/components';
import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { Checkout } from '../checkout';
import { useCheckoutTexts } from '../texts';
import { canBeChosen } from './methods';

/** The ways to pay. Nothing is asked where nothing is left to pay. */
export function PaymentRows({ methods, isFree, chosen, choose }: Checkout) {
  const texts = useCheckoutTexts();
  if (isFree || methods.length === 0) return null;
  return (
    <View style={styles.block}>
      <VelmoraText variant="small" mediumText accessibilityRole="header">
        {texts.noPaymentMethodSelect}
      </VelmoraText>
      {methods.map((method, index) => (
        <View key={method.code}>
          <PaymentInfo
            method={method}
            isChosen={method.code === chosen?.code}
            onPress={() => choose(method)}
          />
          {index < methods.length - 1 && <Seperator />}
        </View>
      ))}
    </View>
  );
}

interface PaymentInfoProps {
  method: PaymentMethodRecord;
  isChosen: boolean;
  onPress: () => void;
}

function PaymentInfo({ method, isChosen, onPress }: PaymentInfoProps) {
  const language = useAppSelector((state) => (state.auth.language === 'ar' ? 'ar' : 'en'));
  const title = method.title?.[language] ?? '';
  const isOpen = canBeChosen(method);
  return (
    <Touchable
      label={title}
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen, disabled: !isOpen }}
      aria-checked={isChosen}
      disabled={!isOpen}
      onPress={onPress}
      style={[styles.row, !isOpen && styles.closed]}
    >
      <View style={[styles.radio, isChosen && styles.chosen]}>
        {isChosen && <View style={styles.mark} />}
      </View>
      <Icon name={icons[method.code ?? ''] ?? 'card'} size={24} />
      <View style={styles.words}>
        <VelmoraText variant="T14">{title}</VelmoraText>
        <Detail code={method.code} isOpen={isOpen} />
      </View>
    </Touchable>
  );
}

const icons: Partial<Record<string, IconName>> = {
  cashondelivery: 'cash',
  tabby: 'instalments',
  tamara: 'instalments',
  cashew: 'instalments',
  postpay: 'instalments',
  spotiipay: 'instalments',
};

const detailTexts = { codMessage: '' };
const detailSwitches = { codCharge: { value: 0 } };
const notYet = { en: 'Not available in the app yet', ar: 'غير متاح في التطبيق بعد' };

function Detail({ code, isOpen }: { code: string | null; isOpen: boolean }) {
  const { codMessage } = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, detailTexts);
  const { codCharge } = useSwitches(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, detailSwitches);
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const language = useAppSelector((state) => (state.auth.language === 'ar' ? 'ar' : 'en'));
  if (!isOpen) {
    return (
      <VelmoraText variant="T12" color={palette.grey_7}>
        {notYet[language]}
      </VelmoraText>
    );
  }
  const amount = Number(codCharge.value);
  if (code !== PAYMENT_TYPE_CASHONDELIVERY || !codMessage || !(amount > 0)) return null;
  return (
    <VelmoraText variant="T12" color={palette.red}>
      {replaceVariables(codMessage, { currency, amount })}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6, padding: 16, backgroundColor: palette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  closed: { opacity: 0.5 },
  radio: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: palette.grey_4,
  },
  chosen: { borderColor: palette.green_4 },
  mark: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.green_4 },
  words: { flex: 1, gap: 2 },
});

import { StyleSheet, View } from 'react-native';

import {
  Icon,
  type IconName,
  palette,
  Seperator,
  Touchable,
  useLanguage,
  VelmoraText,
} from '#/components';
import { BNPL_VERSION_2_1_1, PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import { SCREEN_NAME_CHECKOUT, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { money, replaceVariables } from '#/core/format';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import type { Checkout } from '../checkout';
import { notYet } from '../notYet';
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
  const language = useLanguage();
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

/** What the method costs or how it is split, and whether it can be used yet. */
function Detail({ code, isOpen }: { code: string | null; isOpen: boolean }) {
  const parts = useInstalments(code);
  const charge = useCashCharge(code);
  const language = useLanguage();
  return (
    <>
      {parts ? <VelmoraText variant="T12">{parts}</VelmoraText> : null}
      {charge ? (
        <VelmoraText variant="T12" color={palette.red}>
          {charge}
        </VelmoraText>
      ) : null}
      {!isOpen && (
        <VelmoraText variant="T12" color={palette.grey_7}>
          {notYet[language]}
        </VelmoraText>
      )}
    </>
  );
}

function useCashCharge(code: string | null): string {
  const { codMessage } = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, detailTexts);
  const { codCharge } = useSwitches(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, detailSwitches);
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const amount = Number(codCharge.value);
  if (code !== PAYMENT_TYPE_CASHONDELIVERY || !(amount > 0)) return '';
  return replaceVariables(codMessage, { currency, amount });
}

interface BnplProviderConfig {
  id: string;
  noOfInstallments?: number;
  /** "${amount}" in it stands for one part. */
  header?: string;
  useThisInPlaceOrderScreen?: boolean;
}
const providerTexts = { list: {} as Partial<Record<string, BnplProviderConfig[]>> };

/** What one part comes to, without what the present way of paying costs. */
function useInstalments(code: string | null): string {
  const { list } = useTexts(SCREEN_NAME_MY_CART, BNPL_VERSION_2_1_1, providerTexts);
  const country = useAppSelector((state) => state.auth.country);
  const cart = useAppSelector((state) => state.cart.cartData);
  const provider = list[country]?.find(({ id }) => id === code);
  if (!provider?.useThisInPlaceOrderScreen) return '';
  const total = (cart.grandTotal ?? 0) - (cart.paymentMethod?.charge ?? 0);
  const part = total / (provider.noOfInstallments || Infinity);
  const amount = money(cart.countryInfo?.currency, part);
  return (provider.header ?? '').replace('${amount}', () => amount);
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

import { palette, VelmoraText } from '#/components';
import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

const defaults = { codMessage: '' };
const defaultConfig = { codCharge: { value: 0 } };

/** The cash on delivery charge. */
export function CashCharge() {
  const { codMessage } = useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaults);
  const { codCharge } = useConfig(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaultConfig);
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const amount = Number(codCharge.value);
  if (!(amount > 0) || !codMessage) return null;
  return (
    <VelmoraText variant="T12" color={palette.red}>
      {replaceVariables(codMessage, { currency, amount })}
    </VelmoraText>
  );
}

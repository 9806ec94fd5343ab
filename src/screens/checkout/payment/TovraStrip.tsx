import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, Toggle, useLanguage, VelmoraText } from '#/components';
import { COMPONENT_NAME_TOVRA_WIDGET } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCustomerCountryData } from '#/core/store/auth';
import { setTovraRewardInformation } from '#/services/cart';

import type { Checkout } from '../useCheckout';

const defaults = {
  youHave: 'You have',
  tovra: 'Tovra',
  points: 'Points',
  redeemedAmount: 'Redeemed amount',
  doYouWantToRedeem: 'Do you want to redeem',
  minValuelabel: 'Minimum points required to redeem is {minPointsToRedeem}',
};
interface Tier {
  isEnable?: boolean;
  minPointsToRedeem?: number;
}
const defaultConfig = { tiers: {} as Partial<Record<string, Tier>> };

/** Pays with loyalty points. */
export function TovraStrip({ cart, amounts: { toPay } }: Checkout) {
  const texts = useTexts(SCREEN_NAME_PDP, COMPONENT_NAME_TOVRA_WIDGET, defaults);
  const { tiers } = useConfig(SCREEN_NAME_PDP, COMPONENT_NAME_TOVRA_WIDGET, defaultConfig);
  const country = useAppSelector((state) => state.auth.country);
  const number = useAppSelector(({ auth }) => getCustomerCountryData(auth)?.data?.tovra?.number);
  const { isEnable = false, minPointsToRedeem = 0 } = tiers[country] ?? {};
  const isArabic = useLanguage() === 'ar';
  const reward = cart.tovraReward;
  const isApplied = reward?.isApplied === true;

  // The cart only returns the points balance after receiving the member’s number.
  useEffect(() => {
    if (number && isEnable && !isApplied) void setTovraRewardInformation(number);
    // oxlint-disable-next-line react/exhaustive-deps -- once per member
  }, [number, isEnable]);

  const points = reward?.currentPoints ?? 0;
  if (!isEnable || !number || !points) return null;
  const currency = cart.countryInfo?.currency;
  const balance = reward?.currentBalance ?? 0;
  const canRedeem = points > minPointsToRedeem;
  const redeemable = Math.min(balance, toPay);

  function getRedeemText() {
    if (Number(reward?.redeemedAmount) > 0) {
      return `${texts.redeemedAmount} ${formatMoney(currency, reward?.redeemedAmount ?? 0)}`;
    }
    if (!canRedeem)
      return texts.minValuelabel.replace('{minPointsToRedeem}', String(minPointsToRedeem));
    // The wallet may already cover the total.
    if (redeemable === 0) return '';
    return `${texts.doYouWantToRedeem} ${formatMoney(currency, redeemable)}${isArabic ? '؟' : '?'}`;
  }
  const redeemText = getRedeemText();
  // "1240 Tovra Points", and in Arabic "1240 points of Tovra".
  const [first, second] = isArabic ? [texts.points, texts.tovra] : [texts.tovra, texts.points];
  const toggleRedemption = () => {
    if (reward?.isEligible && canRedeem) void setTovraRewardInformation(number, !isApplied);
  };
  return (
    <View style={styles.block}>
      <View style={styles.text}>
        <VelmoraText variant="T13">
          {`${texts.youHave} `}
          <VelmoraText variant="T13" mediumText color={palette.gold}>
            {`${points} ${first} `}
          </VelmoraText>
          {`${second} (${formatMoney(currency, balance)})`}
        </VelmoraText>
        {redeemText ? <VelmoraText variant="T12">{redeemText}</VelmoraText> : null}
      </View>
      <Toggle label={`${first} ${second}`} currentState={isApplied} onPress={toggleRedemption} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    backgroundColor: palette.white,
  },
  text: { flex: 1, gap: 4 },
});

import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { AlertModal, Icon, palette, Touchable, VelmoraText } from '#/components';
import { COMPONENT_NAME_TOVRA_WIDGET } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { pluralize } from '#/core/format';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCustomerCountryData } from '#/core/store/auth';

import { getPointsEarned, type Programmes } from './pointsEarned';

interface TovraWidgetProps {
  /** The price or the cart total. */
  amount?: number | string | null;
  type?: 'PDP' | 'CART';
  isMarginTop?: boolean;
}

const defaultTexts = {
  earn: 'Earn',
  yourOrderCouldEarnYou: 'Your Order Could Earn You',
  tovraPoints: 'Tovra Points',
  messageTitle: 'What is Tovra?',
  messageDescription:
    'As an Tovra member, you can earn Tovra points on your online orders. Claim these points after your order is complete.',
  closeBtnLabel: 'Close',
};
const defaultConfig = { tiers: {} as Programmes };

/** The points that an amount would earn. Opens an explanation when pressed. */
export function TovraWidget({ amount, type = 'PDP', isMarginTop = false }: TovraWidgetProps) {
  const texts = useTexts(SCREEN_NAME_PDP, COMPONENT_NAME_TOVRA_WIDGET, defaultTexts);
  const { tiers } = useConfig(SCREEN_NAME_PDP, COMPONENT_NAME_TOVRA_WIDGET, defaultConfig);
  const country = useAppSelector((state) => state.auth.country);
  const tier = useAppSelector(({ auth }) => getCustomerCountryData(auth)?.data?.tovra?.tier);
  const isProfileLoading = useAppSelector(({ auth }) => !!auth.authToken && !auth.userProfile);
  const [isInfoOpen, setInfoOpen] = useState(false);

  // Without a tier, the points would be those of the highest one.
  if (isProfileLoading) return null;
  const points = getPointsEarned(Number(amount), tiers[country], tier);
  if (!points) return null;
  const isInCart = type === 'CART';
  const prefix = isInCart ? texts.yourOrderCouldEarnYou : texts.earn;
  const pointsText = pluralize(points, texts.tovraPoints);
  return (
    <>
      <Touchable
        label={`${prefix} ${pointsText}`}
        hitSlop={10}
        onPress={() => setInfoOpen(true)}
        style={[styles.row, isInCart && styles.inCart, isMarginTop && styles.withMargin]}
      >
        <Icon name="medal" size={18} color={palette.gold} />
        <VelmoraText variant="T13" style={styles.text}>
          {`${prefix} `}
          <VelmoraText variant="T13" mediumText color={palette.gold}>
            {pointsText}
          </VelmoraText>
        </VelmoraText>
        <Icon name="alert" size={15} color={palette.grey_7} />
      </Touchable>
      <AlertModal
        visible={isInfoOpen}
        header={texts.messageTitle}
        description={texts.messageDescription}
        mainButton={{ enabled: false, label: '' }}
        cancelButton={{ enabled: true, label: texts.closeBtnLabel }}
        onClose={() => setInfoOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  inCart: { marginVertical: 16, marginHorizontal: 15 },
  withMargin: { marginTop: 12 },
  text: { flexShrink: 1 },
});

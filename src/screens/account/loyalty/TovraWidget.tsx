import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { AlertModal, Icon, palette, Touchable, VelmoraText } from '#/components';
import { COMPONENT_NAME_TOVRA_WIDGET } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { pluralize } from '#/core/format';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCustomerCountryData } from '#/core/store/auth';

import { getPointsEarned, type Tiers } from './pointsEarned';

interface TovraWidgetProps {
  /** What is to be paid. */
  amount?: number | string | null;
  type?: 'PDP' | 'CART';
  /** Leaves some room above. */
  isMarginTop?: boolean;
}

const defaults = {
  earn: 'Earn',
  yourOrderCouldEarnYou: 'Your Order Could Earn You',
  tovraPoints: 'Tovra Points',
  messageTitle: 'What is Tovra?',
  messageDescription:
    'As an Tovra member, you can earn Tovra points on your online orders. Claim these points after your order is complete.',
  closeBtnLabel: 'Close',
};
const switches = { tiers: {} as Tiers };

/** How many points an amount would earn; a press tells what they are. */
export function TovraWidget({ amount, type = 'PDP', isMarginTop = false }: TovraWidgetProps) {
  const texts = useTexts(SCREEN_NAME_PDP, COMPONENT_NAME_TOVRA_WIDGET, defaults);
  const { tiers } = useConfig(SCREEN_NAME_PDP, COMPONENT_NAME_TOVRA_WIDGET, switches);
  const country = useAppSelector((state) => state.auth.country);
  const tier = useAppSelector(({ auth }) => getCustomerCountryData(auth)?.data?.tovra?.tier);
  const [isExplained, setExplained] = useState(false);

  const points = getPointsEarned(Number(amount), tiers[country], tier);
  if (!points) return null;
  const isInCart = type === 'CART';
  const start = isInCart ? texts.yourOrderCouldEarnYou : texts.earn;
  const earned = pluralize(points, texts.tovraPoints);
  return (
    <>
      <Touchable
        label={`${start} ${earned}`}
        hitSlop={10}
        onPress={() => setExplained(true)}
        style={[styles.row, isInCart && styles.inCart, isMarginTop && styles.apart]}
      >
        <Icon name="medal" size={18} color={palette.gold} />
        <VelmoraText variant="T13" style={styles.words}>
          {`${start} `}
          <VelmoraText variant="T13" mediumText color={palette.gold}>
            {earned}
          </VelmoraText>
        </VelmoraText>
        <Icon name="alert" size={15} color={palette.grey_7} />
      </Touchable>
      <AlertModal
        visible={isExplained}
        header={texts.messageTitle}
        description={texts.messageDescription}
        mainButton={{ enabled: false, label: '' }}
        cancelButton={{ enabled: true, label: texts.closeBtnLabel }}
        onClose={() => setExplained(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  inCart: { marginVertical: 16, marginHorizontal: 15 },
  apart: { marginTop: 12 },
  words: { flexShrink: 1 },
});

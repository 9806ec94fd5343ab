import { StyleSheet, View } from 'react-native';

import { applyShadowV2, Icon, MainButton, outline, palette, VelmoraText } from '#/components';
import { isolateLtr } from '#/core/format';
import { errorToast, showToast } from '#/core/report';
import { clipboard } from '#/platform/clipboard';

import { useVoucherTexts } from './texts';

interface RedeemableItemDetailsCardProps {
  title?: string | null;
  description?: string | null;
  /** Already formatted by the service. */
  expiryDate?: string | null;
  couponCode?: string | null;
}

export function RedeemableItemDetailsCard(props: RedeemableItemDetailsCardProps) {
  const { title, description, expiryDate, couponCode } = props;
  const texts = useVoucherTexts();
  const code = couponCode ?? '';
  const copy = () =>
    clipboard.write(code).then(
      () => showToast({ type: 'info', message: texts.copiedLabel }),
      () => errorToast(),
    );
  return (
    <View style={[styles.card, applyShadowV2()]}>
      <VelmoraText variant="T16" mediumText center>
        {title}
      </VelmoraText>
      <VelmoraText variant="T14" center>
        {description}
      </VelmoraText>
      <VelmoraText variant="T13" center color={palette.orange}>
        {`${texts.validTill} ${isolateLtr(expiryDate ?? '')}`}
      </VelmoraText>
      <View style={styles.code}>
        <Icon name="coupon" size={20} color={palette.btn_blue} />
        <VelmoraText variant="T16" bold color={palette.btn_blue}>
          {code}
        </VelmoraText>
      </View>
      <MainButton label={texts.copyLabel} onPress={copy} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    ...outline(8),
    backgroundColor: palette.white,
  },
  code: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: palette.btn_blue,
  },
});

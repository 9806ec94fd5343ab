import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Seperator, Touchable, VelmoraBottomSheet, VelmoraText } from '#/components';
import { PDP_PROMOTION_BANNER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { clipboard } from '#/platform/clipboard';

import type { PdpBannerMedia } from './openBanner';

const defaults = {
  popupHeaderLabel: 'Discount Details',
  copyLabel: 'Copy',
  copiedlabel: 'Copied',
};

interface DiscountDetailsSheetProps {
  visible: boolean;
  onClose: () => void;
  selected: PdpBannerMedia;
}

/** The details of a coupon, with a button that copies its code. */
export function DiscountDetailsSheet({ visible, onClose, selected }: DiscountDetailsSheetProps) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_PROMOTION_BANNER, defaults, 'mobileAppSpecific');
  const { promoTitle, shortDescription, promoDescription } = selected;
  return (
    <VelmoraBottomSheet
      visible={visible}
      onCloseHandler={onClose}
      heigtPercentage={0.6}
      closeOnPressBack
      closeOnDragDown
      header={texts.popupHeaderLabel}
      headerInCenter
    >
      <Seperator />
      <View style={styles.content}>
        {promoTitle ? (
          <VelmoraText variant="T16" bold center>
            {promoTitle}
          </VelmoraText>
        ) : null}
        <Coupon code={selected.couponCode ?? ''} texts={texts} />
        {shortDescription ? <VelmoraText variant="T14">{shortDescription}</VelmoraText> : null}
        {promoDescription
          ? promoDescription.split('#').map((term, index) => (
              <View key={index} style={styles.term}>
                <View style={styles.dot} />
                <VelmoraText variant="T13" flex>
                  {term}
                </VelmoraText>
              </View>
            ))
          : null}
      </View>
    </VelmoraBottomSheet>
  );
}

function Coupon({ code, texts }: { code: string; texts: typeof defaults }) {
  const [copiedCode, setCopiedCode] = useState<string>();
  const isCopied = copiedCode === code;
  const copy = () =>
    clipboard.write(code).then(
      () => setCopiedCode(code),
      () => {},
    );
  return (
    <View style={styles.coupon}>
      <VelmoraText variant="T22" bold center style={styles.code}>
        {code}
      </VelmoraText>
      <Touchable
        label={isCopied ? texts.copiedlabel : texts.copyLabel}
        onPress={copy}
        style={styles.copy}
      >
        <Icon name={isCopied ? 'check' : 'copy'} size={18} color={palette.white} />
        <VelmoraText variant="T14" bold color={palette.white}>
          {isCopied ? texts.copiedlabel : texts.copyLabel}
        </VelmoraText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingVertical: 16 },
  coupon: {
    flexDirection: 'row',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: palette.black,
    borderRadius: 6,
    overflow: 'hidden',
  },
  code: { flex: 1, paddingVertical: 12, backgroundColor: '#F7F4E8' },
  copy: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minWidth: 100,
    backgroundColor: palette.black,
  },
  term: { flexDirection: 'row', gap: 10 },
  dot: { width: 7, height: 7, marginTop: 6, borderRadius: 4, backgroundColor: palette.black },
});

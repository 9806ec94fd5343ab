import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, Touchable, VelmoraText } from '#/components';
import { FREE_GIFT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { espTransform, replaceVariables } from '#/core/format';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { FreeGiftBox } from './FreeGiftBox';

const defaults = {
  eligibileMessage: 'Yay! You are eligible for the',
  toGetTheEligibilityMessageMobilApp: 'You are {currency} {amount} away from',
  imageLabel: 'FREE GIFT',
};

interface FreeGiftLabelStripProps {
  /** Makes the strip a button that expands the list of gifts. */
  onPressGiftBox?: (expand: boolean) => void;
  expandStatus?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
}

/** The progress towards a free gift. The tag at the end completes the sentence. */
export function FreeGiftLabelStrip(props: FreeGiftLabelStripProps) {
  const { onPressGiftBox, expandStatus = false, extraStyle } = props;
  const { message, imageLabel, isReached } = useMessage();
  const strip = (
    <>
      <VelmoraText variant="T13" mediumText center={!isReached} style={styles.message}>
        {message}
      </VelmoraText>
      <FreeGiftBox extraStyle={!isReached && styles.notReached} />
    </>
  );
  if (!onPressGiftBox) return <View style={[styles.strip, extraStyle]}>{strip}</View>;
  return (
    <Touchable
      label={`${message} ${imageLabel}`}
      accessibilityState={{ expanded: expandStatus }}
      onPress={() => onPressGiftBox(!expandStatus)}
      style={[styles.strip, extraStyle]}
    >
      {strip}
      <View style={styles.chevron}>
        <View style={expandStatus && styles.flipped}>
          <Icon name="chevronDown" size={18} />
        </View>
      </View>
    </Touchable>
  );
}

function useMessage() {
  const texts = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, defaults);
  const offer = useAppSelector((state) => state.cart.cartData.cartMeta?.freebieInfo);
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const isReached = offer?.isFreebieApplicable === true;
  const remainingMessage = replaceVariables(texts.toGetTheEligibilityMessageMobilApp, {
    currency,
    amount: espTransform(offer?.priceLeftToAddFreebie, { atCheckout: true }),
  });
  return {
    message: isReached ? texts.eligibileMessage : remainingMessage,
    imageLabel: texts.imageLabel,
    isReached,
  };
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  message: { flexShrink: 1, maxWidth: '65%' },
  notReached: { backgroundColor: '#DDE3EC', borderColor: '#CED8E8' },
  chevron: { flexGrow: 1, alignItems: 'flex-end' },
  flipped: { transform: [{ rotate: '180deg' }] },
});

import { StyleSheet, View } from 'react-native';

import { Seperator, MainButton, palette, VelmoraBottomSheet } from '#/components';
import { FREE_GIFT } from '#/core/constants/components';
import { PDP_HEADER } from '#/core/constants/componentKeys/product';
import { GENERIC_ERROR_MESSAGE } from '#/core/constants/errors';
import { SCREEN_NAME_MY_CART, SCREEN_NAME_PDP } from '#/core/constants/screens';
import { errorToast } from '#/core/report';
import { goBack, navigate } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { openSheet, type SheetProps } from '#/core/sheets';
import { store } from '#/core/store';
import { useBusy } from '#/core/useBusy';
import { wait } from '#/core/wait';
import { useCloseSheet } from '#/platform/sheet';

import { addFreeGifts } from '../promo/addFreeGifts';
import { FreeGiftLabelStrip } from '../promo/FreeGiftLabelStrip';
import { useFreeGiftOffer } from '../promo/freeGiftOffer';
import { FreeGifts } from '../promo/FreeGifts';
import { describeAdded } from './addedProduct';
import { AnimatedButton } from './AnimatedButton';
import { GoToCheckoutComponent } from './GoToCheckoutComponent';

const defaults = {
  goToCart: 'GO TO CART',
  continueShoppingLabel: 'CONTINUE SHOPPING',
  itemsAddedLabel: 'Items added to your cart',
};
const giftDefaults = { addGiftButton: 'ADD YOUR FREE GIFT' };

type AddToCartProps = SheetProps<'addToCart'>;

/** Confirms what was added, offers the gifts that the cart has earned, and leads on. */
export function AddToCartBottomSheet(props: AddToCartProps) {
  const { itemsAddedLabel } = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  const added = describeAdded(props);
  const isSet = props.type === 'pdp' && !!props.buyTogetherProductsAddedToCart?.length;
  const title = isSet ? itemsAddedLabel : added.name;
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={title}
      heigtPercentage={0.8}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={props.onClose}
    >
      <View style={styles.content}>
        <GoToCheckoutComponent productData={{ ...added, name: title }} />
        <FreeGiftOffer />
        <Buttons {...props} />
      </View>
    </VelmoraBottomSheet>
  );
}

function FreeGiftOffer() {
  const { isShown, isReached, gifts } = useFreeGiftOffer();
  if (!isShown) return null;
  return (
    <View>
      <Seperator />
      {gifts.length > 0 && <FreeGiftLabelStrip />}
      <View style={!isReached && styles.preview}>
        <FreeGifts gifts={gifts} />
      </View>
    </View>
  );
}

function Buttons({ type, callBackFromOutSide }: AddToCartProps) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  const { addGiftButton } = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, giftDefaults);
  const { isReady, skus } = useFreeGiftOffer();
  const close = useCloseSheet();
  const [isAdding, addGifts] = useBusy(async () => {
    if (await addFreeGifts(skus)) {
      close();
      await wait(200);
      openSheet('giftNotice');
    } else {
      const { language } = store.getState().auth;
      errorToast(GENERIC_ERROR_MESSAGE(language), language);
    }
  });

  const continueShopping = () => {
    close();
    if (type === 'shop-the-look-image') goBack();
  };
  const goToCart = () => {
    callBackFromOutSide?.();
    close();
    navigate(SCREEN_NAME_MY_CART);
  };

  return (
    <View style={styles.buttons}>
      <AnimatedButton
        label={isReady ? addGiftButton : texts.continueShoppingLabel}
        onPress={isReady ? addGifts : continueShopping}
        addFreeGiftLoader={isAdding}
        enableAnimation={isReady}
      />
      <MainButton
        label={texts.goToCart}
        onPress={goToCart}
        backgroundColor={palette.black_4}
        style={styles.goToCart}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingBottom: 15 },
  preview: { opacity: 0.3 },
  buttons: { flexDirection: 'row', gap: 15 },
  goToCart: { flex: 1, height: 44, borderRadius: 4 },
});

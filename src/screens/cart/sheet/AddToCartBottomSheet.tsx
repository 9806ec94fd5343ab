import { StyleSheet, View } from 'react-native';

import { Seperator, MainButton, palette, RowButton, VelmoraBottomSheet } from '#/components';
import { FREE_GIFT } from '#/core/constants/componentKeys';
import { PDP_HEADER } from '#/core/constants/componentKeys/product';
import { SCREEN_NAME_MY_CART, SCREEN_NAME_PDP } from '#/core/constants/screens';
import { navigate } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { openSheet, type SheetProps } from '#/core/sheets';
import { useAsyncAction } from '#/core/useAsyncAction';
import { wait } from '#/core/wait';
import { useCloseSheet } from '#/platform/sheet';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';

import { SheetCrossSell } from '../crossSell/CrossSellWidgets';
import { FreeGiftLabelStrip } from '../promo/FreeGiftLabelStrip';
import { useFreeGiftOffer } from '../promo/freeGiftOffer';
import { FreeGifts } from '../promo/FreeGifts';
import { AddedServices } from './AddedServices';
import { GoToCheckoutComponent } from './GoToCheckoutComponent';

const defaults = {
  goToCart: 'GO TO CART',
  continueShoppingLabel: 'CONTINUE SHOPPING',
  itemsAddedLabel: 'Items added to your cart',
};
const giftDefaults = { addGiftButton: 'ADD YOUR FREE GIFT' };

/** Confirms the added product, and offers services, free gifts and related products. */
export function AddToCartBottomSheet(props: SheetProps<'addToCart'>) {
  const { itemsAddedLabel } = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  const { name = itemsAddedLabel, image, onGoToCart, onClose } = props;
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={name ?? ''}
      heigtPercentage={0.8}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
      footer={<Buttons onGoToCart={onGoToCart} />}
    >
      <View style={styles.content}>
        <GoToCheckoutComponent name={name} image={image} />
        {props.name && <AddedServices sku={props.sku} />}
        <FreeGiftOffer />
        <SheetCrossSell categoryLevel2={props.categoryLevel2} />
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

function Buttons({ onGoToCart }: Pick<SheetProps<'addToCart'>, 'onGoToCart'>) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  const { addGiftButton } = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, giftDefaults);
  const { isReady, itemsToAdd } = useFreeGiftOffer();
  const close = useCloseSheet();
  const [isAdding, addGifts] = useAsyncAction(async () => {
    const { added } = await addAllToCart(itemsToAdd);
    if (added.length === 0) return;
    close();
    await wait(200);
    openSheet('giftNotice');
  });

  const goToCart = () => {
    onGoToCart?.();
    close();
    navigate(SCREEN_NAME_MY_CART);
  };

  return (
    <View style={styles.buttons}>
      <RowButton
        label={isReady ? addGiftButton : texts.continueShoppingLabel}
        onPress={isReady ? addGifts : close}
        isBusy={isAdding}
        loader="instead"
        isPulsing={isReady}
      />
      <MainButton
        label={texts.goToCart}
        onPress={goToCart}
        isSmall
        backgroundColor={palette.black_4}
        style={styles.goToCart}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingBottom: 15 },
  preview: { opacity: 0.3 },
  buttons: { flexDirection: 'row', gap: 15, paddingVertical: 15 },
  goToCart: { flex: 1 },
});

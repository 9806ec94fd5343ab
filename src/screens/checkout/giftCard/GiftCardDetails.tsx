import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  KeyBoardAwareView,
  LoaderModal,
  LoadFailure,
  Screen,
  TextLink,
  useFrameSize,
  VelmoraText,
} from '#/components';
import { getProductImageUrl, openUrl } from '#/core/links';
import { errorToast } from '#/core/report';
import { Image } from '#/platform/image';
import { PDPHeader } from '#/screens/product/header/PDPHeader';
import type { GiftCardPageProps } from '#/screens/product/PdpScreen';

import { useDiscardCardOnClose } from '../payment/card/useCardForm';
import { AmountStep, CardTypeStep, RecipientTypeSelect } from './GiftCardOptions';
import { ContactStep } from './ContactStep';
import { placeGiftCardOrder } from './placeGiftCardOrder';
import { PaymentStep } from './PaymentStep';
import { RecipientStep } from './RecipientStep';
import { Step } from './Step';
import { useGiftCardTexts } from './texts';
import { useGiftCardPurchase } from './useGiftCardPurchase';

/** The product page of a gift card, which is bought directly instead of through the cart. */
export function GiftCardDetails(props: GiftCardPageProps) {
  const { productDetail: product, urlKey, isFullyLoaded, progress, getProductDetail } = props;
  const texts = useGiftCardTexts();
  const gift = useGiftCardPurchase();
  const { cardType, shareTo, recipient, contact } = gift;
  const hasFailed = progress.status === 'failed';
  useDiscardCardOnClose();
  useEffect(() => {
    // If another amount fails to load, the previous one stays selected.
    if (hasFailed && isFullyLoaded) errorToast();
  }, [hasFailed, isFullyLoaded]);

  async function placeOrder(paymentCode: string) {
    if (!cardType) return undefined;
    const form = {
      cardType,
      shareTo,
      recipient: recipient.form.values,
      contact: contact.form.values,
    };
    gift.save(form);
    return placeGiftCardOrder({ ...form, product }, paymentCode);
  }

  return (
    <Screen header={<PDPHeader product={product} urlKey={urlKey} />}>
      {hasFailed && !isFullyLoaded ? (
        <LoadFailure onRetry={() => getProductDetail()} style={styles.failure} />
      ) : (
        <KeyBoardAwareView>
          <RecipientTypeSelect gift={gift} />
          <GiftCardImage uri={getProductImageUrl(product.media_gallery?.[0]?.value)} />
          <AmountStep product={product} onSelect={getProductDetail} />
          <CardTypeStep gift={gift} />
          {gift.isForFriend && <RecipientStep gift={gift} product={product} />}
          <ContactStep gift={gift} product={product} />
          <Step title={texts.payByCreditDebitCard} isActive={gift.isReadyToPay}>
            {gift.isReadyToPay && <PaymentStep placeOrder={placeOrder} cardType={cardType} />}
          </Step>
          <Terms />
        </KeyBoardAwareView>
      )}
      <LoaderModal visible={progress.status === 'loading'} showLoader />
    </Screen>
  );
}

function GiftCardImage({ uri }: { uri?: string }) {
  const { width } = useFrameSize();
  return <Image source={uri} fit="contain" style={{ height: width * 0.7 }} />;
}

function Terms() {
  const texts = useGiftCardTexts();
  return (
    <View style={styles.terms}>
      <VelmoraText variant="T12">{texts.PleaseClickHereToViewGiftCard}</VelmoraText>
      <TextLink
        label={texts.termsAndConditions}
        onPress={() => void openUrl(texts.tcLink)}
        color="#5491f5"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1 },
  terms: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 4,
    padding: 20,
  },
});

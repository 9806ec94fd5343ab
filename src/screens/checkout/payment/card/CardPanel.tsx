import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ControlLabel, Loader, palette, TextLink, Toggle, VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';
import { isCardExpired } from '#/screens/account/cards/savedCard';
import type { CardInput } from '#/services/payments/cards';

import type { Checkout } from '../../checkout';
import { CardFields } from './CardFields';
import { InstallmentPlans } from './InstallmentPlans';
import { SavedCardRow, useSavedCards } from './SavedCards';
import { useCardConfig, useCardTexts } from './texts';
import { useApplyBankOffer } from './bankOffer';
import { useCardForm } from './useCardForm';
import { useCardToken } from './useCardToken';
import { useInstallments } from './useInstallments';
import { useSubmitOnPlaceOrder } from './useSubmitOnPlaceOrder';

const NEW = 'new';

/** The card that pays: a saved one, or one to be typed. */
export function CardPanel(checkout: Checkout) {
  const { addNewCardLabel } = useCardTexts();
  const cards = useSavedCards();
  const [choice, setChoice] = useState<string>();
  if (!cards) return <Loader size="sm" />;

  const usable = cards.find(({ expiry }) => !isCardExpired(expiry));
  // A card may have been deleted since it was chosen.
  const isThere = choice === NEW || cards.some(({ _id }) => _id === choice);
  const chosen = (isThere && choice) || usable?._id || NEW;
  return (
    <View accessibilityRole="radiogroup" style={styles.panel}>
      {cards.map((card) => (
        <SavedCardRow
          key={card._id}
          card={card}
          isSelected={card._id === chosen}
          onSelect={() => setChoice(card._id ?? undefined)}
          checkout={checkout}
        />
      ))}
      {chosen === NEW ? (
        <NewCard {...checkout} />
      ) : (
        <TextLink
          label={addNewCardLabel}
          onPress={() => setChoice(NEW)}
          variant="T13"
          style={styles.add}
        />
      )}
    </View>
  );
}

function NewCard(checkout: Checkout) {
  const texts = useCardTexts();
  const { canBeSaved } = useCardConfig();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const [isRemembered, setRemembered] = useState(false);
  const { getCard, page } = useCardToken();
  const form = useCardForm(pay, texts);
  const instalments = useInstallments(form.values.number);
  useSubmitOnPlaceOrder(checkout, form.submit);
  useApplyBankOffer(form.bin);
  const remember = () => setRemembered(!isRemembered);

  function pay(typed: CardInput) {
    instalments.withValidPlan((plan) =>
      checkout.placeOrder(async () => {
        const card = await getCard(typed, isRemembered);
        return card && { ...card, installments: plan };
      }),
    );
  }
  return (
    <>
      <CardFields form={form} />
      <InstallmentPlans {...instalments} />
      {isSignedIn && canBeSaved && (
        <>
          <View style={styles.remember}>
            <Toggle
              label={texts.rememberCardHeader}
              currentState={isRemembered}
              onPress={remember}
            />
            <ControlLabel variant="T13" flex onPress={remember}>
              {texts.rememberCardHeader}
            </ControlLabel>
          </View>
          <VelmoraText variant="T11" color={palette.grey_7}>
            {texts.saveCardLabel}
          </VelmoraText>
        </>
      )}
      {page}
    </>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, paddingVertical: 8 },
  add: { alignSelf: 'flex-start', minHeight: 32, justifyContent: 'center' },
  remember: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});

import { StyleSheet, View } from 'react-native';

import {
  ControlLabel,
  Loader,
  palette,
  TextLink,
  Toggle,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { useAppSelector } from '#/core/store';
import { isCardExpired } from '#/screens/account/cards/savedCard';
import type { CardInput } from '#/services/payments/cards';

import type { CardFormProps } from '../pay';
import { CardFields } from './CardFields';
import { InstallmentPlans } from './InstallmentPlans';
import { SavedCardRow, useSavedCards } from './SavedCards';
import { useCardConfig, useCardTexts } from './texts';
import { useApplyBankOffer } from './bankOffer';
import { useCardForm, useSelectedCard } from './useCardForm';
import { useCardToken } from './useCardToken';
import { useInstallments } from './useInstallments';
import { useSubmitOnPlaceOrder } from './useSubmitOnPlaceOrder';

const NEW = 'new';

/** Selects a saved card or adds a new one. */
export function CardPanel({ placeOrder, registerForm }: CardFormProps) {
  const { cards: label } = useCommonStrings();
  const { addNewCardLabel } = useCardTexts();
  const cards = useSavedCards();
  const [selectedId, setSelectedId] = useSelectedCard();
  if (!cards) return <Loader size="sm" />;

  // The selected card may have been deleted. Otherwise, the selection doesn’t change when the cards are
  // refetched, because that would clear the form.
  if (selectedId !== NEW && !cards.some(({ _id }) => _id === selectedId)) {
    setSelectedId(cards.find(({ expiry }) => !isCardExpired(expiry))?._id ?? NEW);
  }
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.panel}>
      {cards.map((card) => (
        <SavedCardRow
          key={card._id}
          card={card}
          isSelected={card._id === selectedId}
          onSelect={() => setSelectedId(card._id ?? undefined)}
          placeOrder={placeOrder}
          registerForm={registerForm}
        />
      ))}
      {selectedId === NEW ? (
        <NewCard placeOrder={placeOrder} registerForm={registerForm} />
      ) : (
        <TextLink
          label={addNewCardLabel}
          onPress={() => setSelectedId(NEW)}
          variant="T13"
          style={styles.add}
        />
      )}
    </View>
  );
}

function NewCard({ placeOrder, registerForm }: CardFormProps) {
  const texts = useCardTexts();
  const { canSaveCards } = useCardConfig();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const { getCard, page } = useCardToken();
  const form = useCardForm(pay, texts);
  const { shouldSave } = form.values;
  const installments = useInstallments(form.values.number);
  useSubmitOnPlaceOrder(registerForm, form.submit);
  useApplyBankOffer(form.bin);
  const toggleSave = () => form.change({ shouldSave: !shouldSave });

  function pay(card: CardInput) {
    installments.submitWithPlan((details) =>
      placeOrder(async () => {
        const tokenizedCard = await getCard(card, shouldSave);
        return tokenizedCard && { ...tokenizedCard, installments: details };
      }),
    );
  }
  return (
    <>
      <CardFields form={form} />
      <InstallmentPlans {...installments} />
      {isSignedIn && canSaveCards && (
        <>
          <View style={styles.remember}>
            <Toggle
              label={texts.rememberCardHeader}
              currentState={shouldSave}
              onPress={toggleSave}
            />
            <ControlLabel variant="T13" flex onPress={toggleSave}>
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

import { StyleSheet, View } from 'react-native';

import { Field, Touchable, useForm } from '#/components';
import { leftToRight } from '#/core/format';
import type { SavedCard } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';
import { useAnswer } from '#/core/useAnswer';
import { CardLine } from '#/screens/account/cards/CardLine';
import { hasExpired } from '#/screens/account/cards/savedCard';
import { getCards } from '#/services/cart';

import type { Checkout } from '../../checkout';
import { Radio } from '../Radio';
import { InstalmentPlans } from './InstalmentPlans';
import { useCardSwitches, useCardTexts } from './texts';
import { useBankOffer } from './bankOffer';
import { useInstalments } from './useInstalments';
import { useOrderButton } from './useOrderButton';

/** The cards that the customer has saved; nothing until they are known. */
export function useSavedCards(): SavedCard[] | undefined {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const { canBeSaved } = useCardSwitches();
  const isWanted = isSignedIn && canBeSaved;
  const ask = () => (isWanted ? getCards() : undefined);
  const { data = [], isLoading } = useAnswer(ask, String(isWanted));
  return isWanted && isLoading ? undefined : data;
}

interface SavedCardRowProps {
  card: SavedCard;
  isChosen: boolean;
  onChoose: () => void;
  checkout: Checkout;
}

/** A card that needs nothing but its security code. */
export function SavedCardRow({ card, isChosen, onChoose, checkout }: SavedCardRowProps) {
  const texts = useCardTexts();
  const isOver = hasExpired(card.expiry);
  const name = texts.info.replace('{lastfour}', () => leftToRight(card.cardNo?.slice(-4) ?? ''));
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityRole="radio"
        accessibilityState={{ checked: isChosen, disabled: isOver }}
        disabled={isOver}
        onPress={onChoose}
        style={[styles.line, isOver && styles.over]}
      >
        <Radio isChosen={isChosen} />
        <CardLine
          card={card}
          name={name}
          plansLabel={texts.installmentSubTitle}
          expiredLabel={texts.expiredLabel}
        />
      </Touchable>
      {isChosen && <SecurityCode card={card} checkout={checkout} />}
    </View>
  );
}

function SecurityCode({ card, checkout }: Pick<SavedCardRowProps, 'card' | 'checkout'>) {
  const { cvvError, CVV } = useCardTexts();
  const { cvvLengthMap } = useCardSwitches();
  const instalments = useInstalments(card.cardNo ?? '');
  const brand = card.cardType?.replace(/\s/g, '').toLowerCase() ?? '';
  const length = cvvLengthMap[brand] ?? 3;
  const form = useForm(
    { cvv: '' },
    [{ name: 'cvv', pattern: `^\\d{${length}}$`, empty: cvvError, invalid: cvvError }],
    {
      onSubmit: ({ cvv }) =>
        instalments.ifAgreed((plan) =>
          checkout.placeOrder(async () => ({
            token: card.token ?? '',
            number: card.cardNo ?? '',
            expiry: card.expiry ?? '',
            cvv,
            isSaved: true,
            instalments: plan,
          })),
        ),
    },
  );
  useOrderButton(checkout, form.submit);
  useBankOffer(card.cardNo?.slice(0, 6));
  return (
    <View style={styles.more}>
      <Field
        {...form.field('cvv', (text) => text.replace(/\D/g, '').slice(0, 4))}
        placeholder={`${CVV}*`}
        keyboardType="number-pad"
        autoComplete="cc-csc"
        textContentType="creditCardSecurityCode"
        isSecureText
        onSubmitEditing={undefined}
        submitBehavior="blurAndSubmit"
        style={styles.code}
      />
      <InstalmentPlans {...instalments} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48 },
  over: { opacity: 0.6 },
  more: { gap: 12, paddingStart: 30 },
  code: { width: 140 },
});

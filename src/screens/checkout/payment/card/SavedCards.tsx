import { skipToken, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { Field, Touchable, useForm } from '#/components';
import { isolateLtr } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import type { SavedCard } from '#/core/records/customer';
import { useAppSelector } from '#/core/store';
import { SavedCardInfo } from '#/screens/account/cards/SavedCardInfo';
import { isCardExpired } from '#/screens/account/cards/savedCard';
import { getCards } from '#/services/cart';
import { unwrap } from '#/services/clients/result';

import type { CardFormProps } from '../pay';
import { RadioIcon } from '../RadioIcon';
import { getDigits } from './cardFormat';
import { InstallmentPlans } from './InstallmentPlans';
import { useCardConfig, useCardTexts } from './texts';
import { useApplyBankOffer } from './bankOffer';
import { useInstallments } from './useInstallments';
import { useSubmitOnPlaceOrder } from './useSubmitOnPlaceOrder';

/** The customer’s saved cards. Undefined until it’s known whether there are any. */
export function useSavedCards(): SavedCard[] | undefined {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const { canSaveCards } = useCardConfig();
  const { data = [], isLoading } = useQuery({
    queryKey: useQueryKeys().savedCards,
    queryFn: isSignedIn && canSaveCards ? () => unwrap(getCards()) : skipToken,
  });
  return isLoading ? undefined : data;
}

interface SavedCardRowProps extends CardFormProps {
  card: SavedCard;
  isSelected: boolean;
  onSelect: () => void;
}

/** A saved card, which only needs its CVV. */
export function SavedCardRow({ card, isSelected, onSelect, ...formProps }: SavedCardRowProps) {
  const texts = useCardTexts();
  const isExpired = isCardExpired(card.expiry);
  const name = texts.info.replace('{lastfour}', () => isolateLtr(card.cardNo?.slice(-4) ?? ''));
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityRole="radio"
        accessibilityState={{ checked: isSelected, disabled: isExpired }}
        disabled={isExpired}
        onPress={onSelect}
        style={[styles.line, isExpired && styles.expired]}
      >
        <RadioIcon isSelected={isSelected} />
        <SavedCardInfo
          card={card}
          name={name}
          installmentsLabel={texts.installmentSubTitle}
          expiredLabel={texts.expiredLabel}
        />
      </Touchable>
      {isSelected && <CvvForm card={card} {...formProps} />}
    </View>
  );
}

function CvvForm({ card, placeOrder, registerForm }: CardFormProps & { card: SavedCard }) {
  const { cvvError, CVV } = useCardTexts();
  const { cvvLengthMap } = useCardConfig();
  const installments = useInstallments(card.cardNo ?? '');
  const brand = card.cardType?.replace(/\s/g, '').toLowerCase() ?? '';
  const length = cvvLengthMap[brand] ?? 3;
  const form = useForm(
    { cvv: '' },
    [
      {
        name: 'cvv',
        pattern: `^\\d{${length}}$`,
        requiredMessage: cvvError,
        invalidMessage: cvvError,
      },
    ],
    {
      onSubmit: ({ cvv }) =>
        installments.submitWithPlan((details) =>
          placeOrder(async () => ({
            token: card.token ?? '',
            number: card.cardNo ?? '',
            expiry: card.expiry ?? '',
            cvv,
            isSaved: true,
            installments: details,
          })),
        ),
    },
  );
  useSubmitOnPlaceOrder(registerForm, form.submit);
  useApplyBankOffer(card.cardNo?.slice(0, 6));
  return (
    <View style={styles.details}>
      <Field
        {...form.field('cvv', getDigits)}
        maxLength={length}
        placeholder={`${CVV}*`}
        keyboardType="number-pad"
        autoComplete="cc-csc"
        textContentType="creditCardSecurityCode"
        isSecureText
        returnKeyType="done"
        onSubmitEditing={undefined}
        submitBehavior="blurAndSubmit"
        style={styles.cvv}
      />
      <InstallmentPlans {...installments} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48 },
  expired: { opacity: 0.6 },
  details: { gap: 12, paddingStart: 30 },
  cvv: { width: 140 },
});

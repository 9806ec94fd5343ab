import { StyleSheet, View } from 'react-native';

import { palette, SmallButton, type useForm, VelmoraText } from '#/components';
import type { StoreRecord } from '#/core/records/stores';
import { useAppSelector } from '#/core/store';
import { localNumber, useCallingCode } from '#/screens/address/form/rules';
import { TextInputContainer } from '#/screens/address/form/TextInputContainer';

import type { ReceiverValues } from './receiver';
import { usePickupTexts } from './texts';

interface ReceiverFormProps {
  store: StoreRecord;
  onChangeStore: () => void;
  field: ReturnType<typeof useForm<ReceiverValues>>['field'];
}

/** The chosen store, and who comes there for the order. */
export function ReceiverForm({ store, onChangeStore, field }: ReceiverFormProps) {
  const texts = usePickupTexts();
  const language = useAppSelector((state) => state.auth.language);
  const callingCode = useCallingCode();
  return (
    <View style={styles.form}>
      <View style={styles.store}>
        <View style={styles.fill}>
          <VelmoraText variant="T15" mediumText>
            {store.storeName?.[language]}
          </VelmoraText>
          <VelmoraText variant="T12" color={palette.grey_7} style={styles.note}>
            {texts.collectMsg}
          </VelmoraText>
        </View>
        <SmallButton label={texts.changeBtnLabel} onPress={onChangeStore} />
      </View>
      <View style={styles.words}>
        <VelmoraText variant="T15" mediumText accessibilityRole="header">
          {texts.contactInformation}
        </VelmoraText>
        <VelmoraText variant="T13">{texts.contactInfoInstruction}</VelmoraText>
      </View>
      <View style={styles.pair}>
        <TextInputContainer
          {...field('firstName')}
          autoFocus
          placeholder={texts.firstNamePlaceholderTitle}
          autoComplete="given-name"
          textContentType="givenName"
        />
        <TextInputContainer
          {...field('lastName')}
          placeholder={texts.lastNamePlaceholderTitle}
          autoComplete="family-name"
          textContentType="familyName"
        />
      </View>
      <TextInputContainer
        {...field('email', (text) => text.trim())}
        placeholder={texts.emailPlaceholderTitle}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        textContentType="emailAddress"
      />
      <TextInputContainer
        {...field('mobile', (text) => localNumber(text, callingCode))}
        placeholder={texts.mobilePlaceholderTitle}
        keyboardType="phone-pad"
        autoComplete="tel"
        textContentType="telephoneNumber"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: { gap: 14, padding: 16 },
  store: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.grey_3,
  },
  note: { fontStyle: 'italic' },
  words: { gap: 4 },
  pair: { flexDirection: 'row', gap: 12 },
});

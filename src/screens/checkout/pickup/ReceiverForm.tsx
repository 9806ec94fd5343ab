import { StyleSheet, View } from 'react-native';

import {
  NameFields,
  outline,
  palette,
  inputPresets,
  SmallButton,
  type useForm,
  VelmoraText,
} from '#/components';
import type { StoreRecord } from '#/core/records/stores';
import { useAppSelector } from '#/core/store';
import { TextInputContainer } from '#/screens/address/form/TextInputContainer';

import type { ReceiverValues } from './receiver';
import { usePickupTexts } from './texts';

interface ReceiverFormProps {
  store: StoreRecord;
  onChangeStore: () => void;
  field: ReturnType<typeof useForm<ReceiverValues>>['field'];
}

/** The selected store and the contact details for the pickup. */
export function ReceiverForm({ store, onChangeStore, field }: ReceiverFormProps) {
  const texts = usePickupTexts();
  const language = useAppSelector((state) => state.auth.language);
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
      <View style={styles.instructions}>
        <VelmoraText variant="T15" mediumText accessibilityRole="header">
          {texts.contactInformation}
        </VelmoraText>
        <VelmoraText variant="T13">{texts.contactInfoInstruction}</VelmoraText>
      </View>
      <NameFields
        field={field}
        firstName={texts.firstNamePlaceholderTitle}
        lastName={texts.lastNamePlaceholderTitle}
        autoFocus
        Input={TextInputContainer}
      />
      <TextInputContainer
        {...field('email')}
        {...inputPresets.email}
        placeholder={texts.emailPlaceholderTitle}
      />
      <TextInputContainer
        {...field('mobile')}
        {...inputPresets.mobile}
        placeholder={texts.mobilePlaceholderTitle}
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
    ...outline(6),
  },
  note: { fontStyle: 'italic' },
  instructions: { gap: 4 },
});

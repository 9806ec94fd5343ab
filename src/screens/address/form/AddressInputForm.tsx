import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Icon,
  KeyBoardAwareView,
  MainButton,
  NameFields,
  outline,
  palette,
  inputPresets,
  Touchable,
  useForm,
  VelmoraText,
} from '#/components';
import { isSameBuilding } from '#/core/address';
import { useAppSelector } from '#/core/store';

import { BottomArea } from '../BottomArea';
import { useAddressTexts } from '../texts';
import { SelectedLocation } from './SelectedLocation';
import { CompanyFields } from './CompanyFields';
import type { AddressForm, AddressFormValues, LocationFields } from './addressFields';
import { useAddressRules } from './rules';
import { TextInputContainer } from './TextInputContainer';

interface AddressInputFormProps {
  initial: AddressFormValues;
  /** The location selected on the map. */
  place?: LocationFields;
  onShowMap: () => void;
  onSave: (values: AddressFormValues) => Promise<void>;
}

export function AddressInputForm(props: AddressInputFormProps) {
  const texts = useAddressTexts();
  const form = useForm(props.initial, useAddressRules(), { onSubmit: props.onSave });
  const { values, change } = form;

  const [previousPlace, setPreviousPlace] = useState(props.place);
  if (props.place !== previousPlace) {
    setPreviousPlace(props.place);
    if (previousPlace && props.place && !isSameBuilding(previousPlace, props.place))
      change({ flatNo: '' });
  }
  return (
    <View style={styles.screen}>
      <KeyBoardAwareView>
        <View style={styles.form}>
          <VelmoraText variant="T16" mediumText>
            {texts.header}
          </VelmoraText>
          {props.place && <SelectedLocation place={props.place} onShowMap={props.onShowMap} />}
          <PersonFields {...form} />
          <AddressTypes
            selected={values.addressType}
            onSelect={(addressType) => change({ addressType })}
          />
          <CompanyFields {...form} />
        </View>
      </KeyBoardAwareView>
      <BottomArea>
        <MainButton
          label={texts.footerButton}
          processing={form.isBusy}
          disabled={form.isBusy}
          onPress={form.submit}
        />
      </BottomArea>
    </View>
  );
}

function PersonFields({ field }: AddressForm) {
  const texts = useAddressTexts();
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  return (
    <>
      <NameFields
        field={field}
        firstName={texts.firstName}
        lastName={texts.lastName}
        Input={TextInputContainer}
      />
      {isGuest && (
        <TextInputContainer {...field('email')} {...inputPresets.email} placeholder={texts.email} />
      )}
      <TextInputContainer
        {...field('telephone')}
        {...inputPresets.mobile}
        placeholder={texts.phoneNumber}
      />
      <TextInputContainer
        {...field('alternateTelephone')}
        placeholder={texts.alternatePhoneNumber}
        keyboardType="phone-pad"
        autoComplete="off"
      />
      <TextInputContainer
        {...field('flatNo')}
        placeholder={texts.apartment}
        autoComplete="street-address"
        textContentType="fullStreetAddress"
      />
    </>
  );
}

interface AddressTypesProps {
  selected: AddressFormValues['addressType'];
  onSelect: (type: AddressFormValues['addressType']) => void;
}

function AddressTypes({ selected, onSelect }: AddressTypesProps) {
  const texts = useAddressTexts();
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={texts.addressTypeLabel}
      style={styles.row}
    >
      <VelmoraText variant="T14" style={styles.fill}>
        {texts.addressTypeLabel}
      </VelmoraText>
      {(['home', 'work'] as const).map((type) => (
        <Touchable
          key={type}
          label={texts[type]}
          accessibilityRole="radio"
          accessibilityState={{ checked: type === selected }}
          onPress={() => onSelect(type)}
          style={[styles.type, type === selected && styles.selected]}
        >
          <Icon name={type} size={16} />
          <VelmoraText variant="T14">{texts[type]}</VelmoraText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fill: { flex: 1 },
  form: { gap: 14, padding: 16 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  type: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    ...outline(8),
  },
  selected: { borderColor: palette.black },
});

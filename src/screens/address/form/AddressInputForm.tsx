import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  CheckBox,
  Icon,
  KeyBoardAwareView,
  MainButton,
  palette,
  Toggle,
  Touchable,
  VelmoraText,
} from '#/components';
import { type FieldError, findError } from '#/components/forms/validate';
import { useAppSelector } from '#/core/store';

import { useAddressTexts } from '../texts';
import { ChosenPlace } from './ChosenPlace';
import type { AddressValues, PlaceRecord } from './record';
import { type FieldName, localNumber, useAddressRules } from './rules';
import { TextInputContainer } from './TextInputContainer';

interface AddressInputFormProps {
  initial: AddressValues;
  /** What was chosen on the map. */
  place?: PlaceRecord;
  onShowMap: () => void;
  isBusy: boolean;
  onSave: (values: AddressValues) => void;
}

export function AddressInputForm(props: AddressInputFormProps) {
  const texts = useAddressTexts();
  const isGuest = useAppSelector((state) => !state.auth.authToken);
  const { rulesFor, callingCode } = useAddressRules();
  const [values, setValues] = useState(props.initial);
  const [wrong, setWrong] = useState<FieldError<FieldName>>();

  // A phone may fill in several fields at once.
  const change = (changed: Partial<AddressValues>) =>
    setValues((current) => ({ ...current, ...changed }));

  const field = (name: FieldName, clean = (text: string) => text) => ({
    value: values[name],
    error: wrong?.name === name ? wrong.message : undefined,
    onChangeText: (text: string) => {
      change({ [name]: clean(text) });
      if (wrong?.name === name) setWrong(undefined);
    },
  });
  const phone = (text: string) => localNumber(text, callingCode);

  function save() {
    const found = findError(values, rulesFor(values));
    setWrong(found);
    if (!found) props.onSave(values);
  }

  return (
    <View style={styles.screen}>
      <KeyBoardAwareView>
        <View style={styles.form}>
          <VelmoraText variant="T16" mediumText>
            {texts.header}
          </VelmoraText>
          {props.place && <ChosenPlace place={props.place} onShowMap={props.onShowMap} />}
          <Pair>
            <TextInputContainer
              {...field('firstName')}
              placeholder={texts.firstName}
              autoComplete="given-name"
              textContentType="givenName"
            />
            <TextInputContainer
              {...field('lastName')}
              placeholder={texts.lastName}
              autoComplete="family-name"
              textContentType="familyName"
            />
          </Pair>
          {isGuest && (
            <TextInputContainer
              {...field('email', (text) => text.trim())}
              placeholder={texts.email}
              keyboardType="email-address"
              autoCapitalize="none"
              autoComplete="email"
              textContentType="emailAddress"
            />
          )}
          <TextInputContainer
            {...field('telephone', phone)}
            placeholder={texts.phoneNumber}
            keyboardType="phone-pad"
            autoComplete="tel"
            textContentType="telephoneNumber"
          />
          <TextInputContainer
            {...field('alternateTelephone', phone)}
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
          <AddressTypes
            chosen={values.addressType}
            onChoose={(addressType) => change({ addressType })}
          />
          <View style={styles.row}>
            <CheckBox
              type="address"
              label={texts.companyInfo}
              status={values.hasCompany}
              handleCheck={() => change({ hasCompany: !values.hasCompany })}
            />
            <VelmoraText
              variant="T14"
              color={values.hasCompany ? palette.black : palette.grey_8}
              onPress={() => change({ hasCompany: !values.hasCompany })}
            >
              {texts.companyInfo}
            </VelmoraText>
          </View>
          {values.hasCompany && (
            <>
              <Pair>
                <TextInputContainer
                  {...field('companyName')}
                  placeholder={texts.companyName}
                  autoComplete="organization"
                  textContentType="organizationName"
                />
                <TextInputContainer
                  {...field('trnNo')}
                  placeholder={texts.trnNo}
                  autoComplete="off"
                />
              </Pair>
              <View style={styles.row}>
                <VelmoraText variant="T14" style={styles.fill}>
                  {texts.useComapnyInfoDesc}
                </VelmoraText>
                <Toggle
                  label={texts.useComapnyInfoDesc}
                  currentState={values.companyInfoForBilling}
                  onPress={() => change({ companyInfoForBilling: !values.companyInfoForBilling })}
                />
              </View>
            </>
          )}
        </View>
      </KeyBoardAwareView>
      <BottomArea>
        <MainButton
          label={texts.footerButton}
          processing={props.isBusy}
          disabled={props.isBusy}
          onPress={save}
        />
      </BottomArea>
    </View>
  );
}

interface AddressTypesProps {
  chosen: AddressValues['addressType'];
  onChoose: (type: AddressValues['addressType']) => void;
}

function AddressTypes({ chosen, onChoose }: AddressTypesProps) {
  const texts = useAddressTexts();
  return (
    <View style={styles.row} accessibilityRole="radiogroup">
      <VelmoraText variant="T14" style={styles.fill}>
        {texts.addressTypeLabel}
      </VelmoraText>
      {(['home', 'work'] as const).map((type) => (
        <Touchable
          key={type}
          label={texts[type]}
          accessibilityRole="radio"
          accessibilityState={{ checked: type === chosen }}
          onPress={() => onChoose(type)}
          style={[styles.type, type === chosen && styles.chosen]}
        >
          <Icon name={type} size={16} />
          <VelmoraText variant="T14">{texts[type]}</VelmoraText>
        </Touchable>
      ))}
    </View>
  );
}

const Pair = ({ children }: { children: ReactNode }) => <View style={styles.pair}>{children}</View>;

/** Stays below what scrolls. */
export function BottomArea({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.bottom, { paddingBottom: 12 + bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fill: { flex: 1 },
  form: { gap: 14, padding: 16 },
  pair: { flexDirection: 'row', gap: 12 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  type: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.grey_3,
  },
  chosen: { borderColor: palette.black },
  bottom: {
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: palette.white,
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.08)',
  },
});

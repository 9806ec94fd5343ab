import { StyleSheet, View } from 'react-native';

import {
  Field,
  findMistakes,
  MainButton,
  useForm,
  usePersonRules,
  VelmoraText,
} from '#/components';
import { eventTokens, reportClick } from '#/core/analytics';
import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { countryPhoneCode } from '#/core/constants/countries';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { leftToRight } from '#/core/format';
import { errorToast } from '#/core/report';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { onCallBack } from '#/services/orders';

import { RequestTypes } from './RequestTypes';
import { useCallBackTexts, useNameRequired } from './texts';

const LONGEST_NUMBER = 9;

export function CallBackForm({ onSent }: { onSent: () => void }) {
  const texts = useCallBackTexts();
  const country = useAppSelector(({ auth }) => auth.country);
  const { field, values, change, isBusy, submit, wrongNumber } = useCallBackForm(onSent);
  const { clean } = usePersonRules().mobile;
  const mobile = field('mobile_number', (typed) => clean(typed).slice(0, LONGEST_NUMBER));
  return (
    <View style={styles.form}>
      <Field {...field('name')} placeholder={texts.name} autoComplete="name" />
      <View style={styles.number}>
        <VelmoraText variant="T14" style={styles.code}>
          {leftToRight((texts.phoneCode[country] ?? `+${countryPhoneCode[country]}`).trim())}
        </VelmoraText>
        <Field
          {...mobile}
          errorMessage={wrongNumber ?? mobile.errorMessage}
          placeholder={texts.mobileNumber}
          keyboardType="phone-pad"
          autoComplete="tel-national"
          style={styles.mobile}
        />
      </View>
      <RequestTypes
        options={texts.requestCallBackOptions}
        chosen={values.request_type}
        placeholder={texts.requestType}
        errorMessage={field('request_type').errorMessage}
        onChoose={(request_type) => change({ request_type })}
      />
      <MainButton
        label={texts.submitLabel}
        processing={isBusy}
        showLotieLoader
        disabled={isBusy}
        onPress={submit}
      />
    </View>
  );
}

const numberTexts = { mobileErrorRequired: 'This field is required!' };

function useCallBackForm(onSent: () => void) {
  const { fieldRequired, requestCallBackOptions } = useCallBackTexts();
  const login = [SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN] as const;
  const { mobileErrorRequired } = useTexts(...login, numberTexts);
  const { pattern, invalid } = usePersonRules().mobile;
  const { country } = useAppSelector(({ auth }) => auth);

  const number = { name: 'mobile_number', pattern, invalid } as const;
  const form = useForm(
    { name: '', mobile_number: '', request_type: '' },
    [
      { name: 'name', empty: useNameRequired() },
      { ...number, empty: mobileErrorRequired },
      {
        name: 'request_type',
        // It may have been chosen in the other language.
        isRight: ({ request_type }) => requestCallBackOptions.includes(request_type),
        invalid: fieldRequired,
      },
    ],
    { onSubmit: send, tellsAll: true, forgetsAll: true, draft: 'callBack' },
  );

  async function send({ name, mobile_number: mobile, request_type: requestType }: Values) {
    const { success } = await onCallBack({ name, mobile, requestType }, country);
    if (success) onSent();
    else errorToast();
  }

  function submit() {
    form.submit();
    const { mobile_number: phone, request_type } = form.values;
    const cta = 'request_to_callback_submitted';
    reportClick(cta, { phone, request_type }, eventTokens.callBackClick);
  }

  /** Told while it is typed. */
  const wrongNumber = findMistakes(form.values, [number]).mobile_number;
  return { ...form, submit, wrongNumber };
}

interface Values {
  name: string;
  mobile_number: string;
  request_type: string;
}

const styles = StyleSheet.create({
  form: { gap: 14 },
  number: { flexDirection: 'row', gap: 10 },
  code: { lineHeight: 48 },
  mobile: { flex: 1 },
});

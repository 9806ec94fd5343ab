import { StyleSheet, View } from 'react-native';

import {
  Field,
  getFieldErrors,
  MainButton,
  useForm,
  useValidationRules,
  VelmoraText,
} from '#/components';
import { eventTokens, reportClick } from '#/core/analytics';
import { COMPONENT_NAME_LOGIN } from '#/core/constants/componentKeys';
import { countryPhoneCode } from '#/core/constants/countries';
import { SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { isolateLtr } from '#/core/format';
import { errorToast } from '#/core/report';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { onCallBack } from '#/services/orders';

import { RequestTypeSelect } from './RequestTypeSelect';
import { useCallBackTexts, useNameRequiredMessage } from './texts';

export function CallBackForm({ onSuccess }: { onSuccess: () => void }) {
  const texts = useCallBackTexts();
  const country = useAppSelector(({ auth }) => auth.country);
  const { field, values, change, isBusy, submit, numberError } = useCallBackForm(onSuccess);
  const mobile = field('mobile_number');
  return (
    <View style={styles.form}>
      <Field {...field('name')} placeholder={texts.name} autoComplete="name" />
      <View style={styles.number}>
        <VelmoraText variant="T14" style={styles.code}>
          {isolateLtr((texts.phoneCode[country] ?? `+${countryPhoneCode[country]}`).trim())}
        </VelmoraText>
        <Field
          {...mobile}
          errorMessage={numberError ?? mobile.errorMessage}
          placeholder={texts.mobileNumber}
          keyboardType="phone-pad"
          autoComplete="tel-national"
          style={styles.mobile}
        />
      </View>
      <RequestTypeSelect
        options={texts.requestCallBackOptions}
        selected={values.request_type}
        placeholder={texts.requestType}
        errorMessage={field('request_type').errorMessage}
        onSelect={(request_type) => change({ request_type })}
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

const numberDefaults = { mobileErrorRequired: 'This field is required!' };

function useCallBackForm(onSent: () => void) {
  const { fieldRequired, requestCallBackOptions } = useCallBackTexts();
  const settingsKey = [SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN] as const;
  const { mobileErrorRequired } = useTexts(...settingsKey, numberDefaults);
  const { mobile } = useValidationRules();
  const { country } = useAppSelector(({ auth }) => auth);

  const numberRule = { ...mobile, name: 'mobile_number', requiredMessage: undefined } as const;
  const form = useForm(
    { name: '', mobile_number: '', request_type: '' },
    [
      { name: 'name', requiredMessage: useNameRequiredMessage() },
      { ...numberRule, requiredMessage: mobileErrorRequired },
      {
        name: 'request_type',
        // A restored draft may contain an option in another language.
        isValid: ({ request_type }) => requestCallBackOptions.includes(request_type),
        invalidMessage: fieldRequired,
      },
    ],
    { onSubmit: submitRequest, showAllErrors: true, clearAllOnChange: true, draftKey: 'callBack' },
  );

  async function submitRequest({ name, mobile_number: mobile, request_type: requestType }: Values) {
    const { success } = await onCallBack({ name, mobile, requestType }, country);
    if (success) onSent();
    else errorToast();
  }

  function submit() {
    form.submit();
    const { mobile_number, request_type } = form.values;
    const phone = mobile.normalize(mobile_number);
    const cta = 'request_to_callback_submitted';
    reportClick(cta, { phone, request_type }, eventTokens.callBackClick);
  }

  /** Shown while typing. */
  const numberError = getFieldErrors(form.values, [numberRule]).mobile_number;
  return { ...form, submit, numberError };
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

import { StyleSheet, View } from 'react-native';

import {
  Field,
  MainButton,
  palette,
  inputPresets,
  useForm,
  useValidationRules,
  VelmoraText,
} from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { Analytics_Events, type EventName, eventTokens } from '#/core/analytics';
import {
  COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP,
  COMPONENT_NAME_LOGIN,
} from '#/core/constants/componentKeys';
import { EVENT_NAME_APP_LAUNCH } from '#/core/constants/events';
import { SCREEN_NAME_HOME, SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { toInternationalNumber } from '#/core/format';
import { prependHttpsIfNotExists } from '#/core/links';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import { Image } from '#/platform/image';

import { usePopupTexts } from './texts';

export function ContactForm({ onSuccess }: { onSuccess: () => void }) {
  const texts = usePopupTexts();
  const { isEmailRequired, field, isBusy, submit } = useContactForm(onSuccess);
  const fieldProps = {
    variant: 'filled',
    style: styles.field,
    errorProps: { size: 11, color: palette.red_2, containerStyle: styles.error },
    autoCapitalize: 'none',
  } as const;
  return (
    <View style={styles.form}>
      <TopImage />
      {texts.title ? (
        <VelmoraText variant="medium" mediumText center style={styles.title}>
          {texts.title}
        </VelmoraText>
      ) : null}
      {texts.description ? (
        <VelmoraText variant="xsmall" lineHeight="L18" center>
          {texts.description}
        </VelmoraText>
      ) : null}
      <Field
        {...fieldProps}
        {...field('mobile')}
        {...inputPresets.mobile}
        placeholder={texts.mobilePlaceholder}
      />
      {isEmailRequired && (
        <Field
          {...fieldProps}
          {...field('email')}
          {...inputPresets.email}
          placeholder={texts.emailPlaceholder}
        />
      )}
      <MainButton
        label={texts.submitBtnLabel.toUpperCase()}
        processing={isBusy}
        disabled={isBusy}
        onPress={submit}
        style={styles.field}
      />
    </View>
  );
}

const defaultConfig = { isEmailRequired: false, eventName: EVENT_NAME_APP_LAUNCH as EventName };
const defaultTexts = { mobileErrorRequired: 'Mobile or email required' };

function useContactForm(onSuccess: () => void) {
  const { isEmailRequired, eventName } = useConfig(
    SCREEN_NAME_HOME,
    COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP,
    defaultConfig,
  );
  const { mobileErrorRequired } = useTexts(
    SCREEN_NAME_LOGIN_AND_REGISTRATION,
    COMPONENT_NAME_LOGIN,
    defaultTexts,
  );
  const { mobile, email } = useValidationRules();
  const country = useAppSelector(({ auth }) => auth.country);
  const form = useForm(
    { mobile: '', email: '' },
    [{ ...mobile, requiredMessage: mobileErrorRequired }, ...(isEmailRequired ? [email] : [])],
    { onSubmit: send, clearAllOnChange: true },
  );

  async function send(values: { mobile: string; email: string }) {
    Analytics_Events({
      eventName: eventName || EVENT_NAME_APP_LAUNCH,
      params: {
        mobile: toInternationalNumber(values.mobile, country),
        ...(isEmailRequired && { email: values.email }),
      },
      EventToken: eventTokens.promotionClick,
    });
    await wait(2000);
    onSuccess();
  }
  return { ...form, isEmailRequired };
}

function TopImage() {
  const { topNonSvgImageUrl, topSvgImageUrl } = usePopupTexts();
  const imageUrl = topNonSvgImageUrl || topSvgImageUrl;
  return imageUrl ? (
    <Image source={prependHttpsIfNotExists(imageUrl)} style={styles.image} />
  ) : (
    <Illustration name="mobileNumber" size={120} />
  );
}

const styles = StyleSheet.create({
  form: { alignItems: 'center', gap: 16, paddingTop: 20, paddingBottom: 50, paddingHorizontal: 15 },
  image: { width: 120, height: 120 },
  title: { textTransform: 'capitalize' },
  field: { alignSelf: 'stretch' },
  error: { marginTop: 6 },
});

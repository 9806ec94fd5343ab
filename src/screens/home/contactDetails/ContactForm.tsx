import { StyleSheet, View } from 'react-native';

import {
  Field,
  MainButton,
  palette,
  personInputs,
  useForm,
  usePersonRules,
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
import { withDiallingCode } from '#/core/format';
import { prependHttpsIfNotExists } from '#/core/links';
import { useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import { Image } from '#/platform/image';

import { usePopupTexts } from './texts';

export function ContactForm({ onSent }: { onSent: () => void }) {
  const texts = usePopupTexts();
  const { isEmailRequired, field, isBusy, submit } = useContactForm(onSent);
  const look = {
    look: 'filled',
    style: styles.field,
    errorLook: { size: 11, color: palette.red_2, containerStyle: styles.error },
    autoCapitalize: 'none',
  } as const;
  const trimmed = (text: string) => text.trim();
  return (
    <View style={styles.form}>
      <TopPicture />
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
        {...look}
        {...field('mobile', trimmed)}
        {...personInputs.mobile}
        placeholder={texts.mobilePlaceholder}
      />
      {isEmailRequired && (
        <Field
          {...look}
          {...field('email', trimmed)}
          {...personInputs.email}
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

const switches = { isEmailRequired: false, eventName: EVENT_NAME_APP_LAUNCH as EventName };
const messages = { mobileErrorRequired: 'Mobile or email required' };

function useContactForm(onSent: () => void) {
  const { isEmailRequired, eventName } = useSwitches(
    SCREEN_NAME_HOME,
    COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP,
    switches,
  );
  const { mobileErrorRequired } = useTexts(
    SCREEN_NAME_LOGIN_AND_REGISTRATION,
    COMPONENT_NAME_LOGIN,
    messages,
  );
  const { mobile, email } = usePersonRules();
  const country = useAppSelector(({ auth }) => auth.country);
  const form = useForm(
    { mobile: '', email: '' },
    [{ ...mobile, empty: mobileErrorRequired }, ...(isEmailRequired ? [email] : [])],
    { onSubmit: send, forgetsAll: true },
  );

  async function send(typed: { mobile: string; email: string }) {
    Analytics_Events({
      eventName: eventName || EVENT_NAME_APP_LAUNCH,
      params: {
        mobile: withDiallingCode(typed.mobile, country),
        ...(isEmailRequired && { email: typed.email }),
      },
      EventToken: eventTokens.promotionClick,
    });
    await wait(2000);
    onSent();
  }
  return { ...form, isEmailRequired };
}

function TopPicture() {
  const { topNonSvgImageUrl, topSvgImageUrl } = usePopupTexts();
  const address = topNonSvgImageUrl || topSvgImageUrl;
  return address ? (
    <Image source={prependHttpsIfNotExists(address)} style={styles.picture} />
  ) : (
    <Illustration name="mobileNumber" size={120} />
  );
}

const styles = StyleSheet.create({
  form: { alignItems: 'center', gap: 16, paddingTop: 20, paddingBottom: 50, paddingHorizontal: 15 },
  picture: { width: 120, height: 120 },
  title: { textTransform: 'capitalize' },
  field: { alignSelf: 'stretch' },
  error: { marginTop: 6 },
});

/*
 * Collects contact details in a bottom sheet and sends them as an analytics event. `EmailMobPopup`
 * owns the switch between the form and the thanks, while `useContactForm` holds the typed values,
 * the errors and the sending state. A press on the button checks the contact first, then reports
 * it, waits, and calls `onSent`, which replaces the form. The title, the picture and the wish for
 * an e-mail address come from the home settings, the validation rules from the sign-in settings.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  MainButton,
  palette,
  useWords,
  VelmoraBottomSheet,
  VelmoraText,
  VelmoraTextInput,
} from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { SuccessAnimation } from '#/components/illustration/SuccessAnimation';
import { Analytics_Events, type EventName, eventTokens } from '#/core/analytics';
import {
  COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP,
  COMPONENT_NAME_LOGIN,
} from '#/core/constants/components';
import { EVENT_NAME_APP_LAUNCH } from '#/core/constants/events';
import { SCREEN_NAME_HOME, SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';
import { IS_OPEN_EMAIL_MOBILE_POPUP } from '#/core/constants/storageKeys';
import { prependHttpsIfNotExists } from '#/core/links';
import { logError } from '#/core/report';
import { useSwitches, useTexts } from '#/core/settings';
import type { SheetProps } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import { Image } from '#/platform/image';
import { useCloseSheet } from '#/platform/sheet';

import {
  checkContact,
  type Contact,
  contactMessages,
  contactRules,
  withDiallingCode,
} from './checkContact';

const defaults = {
  title: '',
  description: '',
  mobilePlaceholder: 'Please enter your mobile here',
  emailPlaceholder: 'Please enter your email here',
  submitBtnLabel: 'Submit',
  successMsg: 'Thankyou for sharing your details',
  topNonSvgImageUrl: '',
  topSvgImageUrl: '',
};

const usePopupTexts = () =>
  useTexts(SCREEN_NAME_HOME, COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP, defaults);

/** Asks a guest for a mobile number, and for an e-mail address where that is wanted too. */
export function EmailMobPopup({ onClose }: SheetProps<'contactDetails'>) {
  const { title } = usePopupTexts();
  const [isSent, setSent] = useState(false);
  useEffect(() => {
    // Written on mount and not on submit, so the stored flag is cleared even if the shopper just
    // closes the sheet. A failed write is logged and leaves the popup usable.
    IS_OPEN_EMAIL_MOBILE_POPUP.set(false).catch(logError);
  }, []);
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={title}
      heigtPercentage={0.8}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      {isSent ? <Thanks /> : <ContactForm onSent={() => setSent(true)} />}
      <CloseButton />
    </VelmoraBottomSheet>
  );
}

function ContactForm({ onSent }: { onSent: () => void }) {
  const texts = usePopupTexts();
  const { contact, setContact, errors, isSending, send } = useContactForm(onSent);
  // Shared by both inputs. Locking them while sending keeps the fields equal to what was reported.
  const field = { autoCorrect: false, autoCapitalize: 'none', editable: !isSending } as const;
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
      <VelmoraTextInput
        {...field}
        value={contact.mobile}
        onChangeText={(mobile) => setContact({ ...contact, mobile: mobile.trim() })}
        keyboardType="phone-pad"
        placeholder={texts.mobilePlaceholder}
        errorMessage={errors?.mobile}
        inputStyle={styles.input}
        containerStyle={styles.field}
      />
      {contact.email !== undefined && (
        <VelmoraTextInput
          {...field}
          value={contact.email}
          onChangeText={(email) => setContact({ ...contact, email: email.trim() })}
          keyboardType="email-address"
          placeholder={texts.emailPlaceholder}
          errorMessage={errors?.email}
          inputStyle={styles.input}
          containerStyle={styles.field}
        />
      )}
      <MainButton
        label={texts.submitBtnLabel.toUpperCase()}
        processing={isSending}
        disabled={isSending}
        onPress={send}
        style={styles.field}
      />
    </View>
  );
}

const switches = { isEmailRequired: false, eventName: EVENT_NAME_APP_LAUNCH as EventName };

function useContactForm(onSent: () => void) {
  const { isEmailRequired, eventName } = useSwitches(
    SCREEN_NAME_HOME,
    COMPONENT_NAME_EMAIL_MOBILE_NUMBER_POPUP,
    switches,
  );
  // `as const` makes this a tuple, which TypeScript needs to spread it into two separate
  // parameters.
  const signIn = [SCREEN_NAME_LOGIN_AND_REGISTRATION, COMPONENT_NAME_LOGIN] as const;
  const rules = useSwitches(...signIn, contactRules);
  const messages = useTexts(...signIn, contactMessages);
  const country = useAppSelector(({ auth }) => auth.country);
  // An `email` of undefined means that none is asked for: the form leaves out the field and
  // `checkContact` its rule. The setting counts only on the first render, as `useState` ignores
  // later initial values.
  const [contact, setContact] = useState<Contact>({
    mobile: '',
    email: isEmailRequired ? '' : undefined,
  });
  const [errors, setErrors] = useState<Partial<Contact>>();
  const [isSending, setSending] = useState(false);

  async function send() {
    // Undefined if all is well, which also clears old errors. Otherwise it holds one field: with
    // both left empty, just the mobile number gets a message.
    const found = checkContact(contact, country, rules, messages);
    setErrors(found);
    if (found) return;
    // Stays true from here, since `onSent` removes the form.
    setSending(true);
    // `mobile` follows the spread to replace the typed number. With a dialling code of 971, both
    // 050123 and +97150123 are sent as 97150123.
    Analytics_Events({
      eventName: eventName || EVENT_NAME_APP_LAUNCH,
      params: { ...contact, mobile: withDiallingCode(contact.mobile, country) },
      EventToken: eventTokens.promotionClick,
    });
    // A fixed pause that shows the button as busy; it doesn’t wait for an answer to the event.
    await wait(2000);
    onSent();
  }

  return {
    contact,
    // Typing removes the messages, which belong to the old text. The inner `setContact` is the
    // state setter, because a method’s name is not in scope in its own body.
    setContact(typed: Contact) {
      setErrors(undefined);
      setContact(typed);
    },
    errors,
    isSending,
    send,
  };
}

function TopPicture() {
  const { topNonSvgImageUrl, topSvgImageUrl } = usePopupTexts();
  // `topNonSvgImageUrl` wins if both are set. The illustration used without an address has the
  // same 120 points, so the layout is equal either way.
  const address = topNonSvgImageUrl || topSvgImageUrl;
  return address ? (
    <Image source={prependHttpsIfNotExists(address)} style={styles.picture} />
  ) : (
    <Illustration name="mobileNumber" size={120} />
  );
}

const Thanks = () => (
  <View style={styles.form}>
    <SuccessAnimation size={120} />
    <VelmoraText variant="medium" mediumText center style={styles.thanks}>
      {usePopupTexts().successMsg}
    </VelmoraText>
  </View>
);

/**
 * Rendered beside the form and the thanks, so it is there in both states.
 */
function CloseButton() {
  const { close: label } = useWords();
  return (
    <View style={styles.close}>
      <IconButton icon="close" size={20} label={label} onPress={useCloseSheet()} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 4, borderTopEndRadius: 4 },
  form: { alignItems: 'center', gap: 16, paddingTop: 20, paddingBottom: 50, paddingHorizontal: 15 },
  picture: { width: 120, height: 120 },
  title: { textTransform: 'capitalize' },
  field: { alignSelf: 'stretch' },
  input: { height: 52, paddingHorizontal: 20, borderWidth: 0, backgroundColor: palette.white_2 },
  thanks: { width: '50%', lineHeight: 28, textTransform: 'capitalize' },
  close: { position: 'absolute', top: 15, end: 0 },
});

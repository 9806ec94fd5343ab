import { StyleSheet, View } from 'react-native';

import { IconButton, palette, Touchable, useWords, VelmoraText } from '#/components';
import { SignInMark } from '#/components/icon/SignInMark';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { openPage } from '#/core/links';
import { useSwitches, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { device } from '#/platform/device';
import { Gradient } from '#/platform/gradient';
import type { SocialProvider } from '#/platform/socialSignIn';

import { type Step, titles } from './steps';
import { useSignInRules, useSignInTexts } from './texts';

export function ShowHeader({ step, close }: { step: Step['name']; close: () => void }) {
  const texts = useSignInTexts();
  const { enableCloseButton } = useSignInRules();
  const words = useWords();
  const { title, isPlain } = titles[step];
  return (
    <View style={[styles.header, !title && styles.untitled]}>
      {title ? (
        <VelmoraText variant="medium" mediumText center accessibilityRole="header">
          {texts[title]}
        </VelmoraText>
      ) : null}
      {isPlain ? null : (
        <VelmoraText variant="xxxsmall" center>
          {texts.getExclusiveDiscount}
        </VelmoraText>
      )}
      {enableCloseButton && (
        <View style={styles.close}>
          <IconButton icon="close" label={words.close} onPress={close} />
        </View>
      )}
    </View>
  );
}

const offerTexts = {
  label1: 'Sign Up & Get Extra 10% Off',
  label2: 'on First purchase',
  label3: 'Exclusive Coupon',
  label4: 'Easily Track Order, Reschedule & Manage Return & More',
  label5: '*T&C Apply',
};
type ByCountry<Value> = Partial<Record<string, Value>>;
const offerSwitches = {
  bannerVersion: 1 as number | string,
  enableWelcomeOffer: { ae: true } as ByCountry<boolean>,
  termsAndConditionsLink: {} as ByCountry<string>,
  couponCode: { ae: 'WELCOME10' } as ByCountry<string>,
};

/** What new customers get. The remote configuration says which version of it runs. */
export function WelcomeOffer() {
  const texts = useTexts(SCREEN_NAME_HOME, PAGE, offerTexts);
  const offer = useSwitches(SCREEN_NAME_HOME, PAGE, offerSwitches);
  const country = useAppSelector((state) => state.auth.country);
  const version = useAppSelector((state) => state.auth.remoteConfig.welcomeSignupBannerVersion);
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  if (isSignedIn || !offer.enableWelcomeOffer[country] || offer.bannerVersion !== version) {
    return null;
  }
  const terms = offer.termsAndConditionsLink[country];
  const white = { color: palette.white };
  return (
    <Gradient colors={['#0D266B', '#3F87CC']} angle={90} style={styles.offer}>
      <VelmoraText variant="T15" bold {...white}>
        {`${texts.label1} `}
        <VelmoraText variant="T10" {...white}>
          {texts.label2}
        </VelmoraText>
      </VelmoraText>
      <View style={styles.coupon}>
        <VelmoraText variant="T12" {...white}>
          {texts.label3}
        </VelmoraText>
        <View style={styles.code}>
          <VelmoraText variant="T12" bold>
            {offer.couponCode[country]}
          </VelmoraText>
        </View>
      </View>
      <VelmoraText variant="T11" {...white}>
        {texts.label4}
      </VelmoraText>
      {terms ? (
        <Touchable
          label={texts.label5}
          onPress={() => openPage(terms)}
          hitSlop={14}
          style={styles.terms}
        >
          <VelmoraText variant="T10" {...white}>
            {texts.label5}
          </VelmoraText>
        </Touchable>
      ) : null}
    </Gradient>
  );
}

const providers = [
  { provider: 'apple', label: 'signInWithAppleBtnLabel' },
  { provider: 'google', label: 'signInWithGoogleBtnLabel' },
] as const;

export function SocialLogin({ onPress }: { onPress: (provider: SocialProvider) => void }) {
  const texts = useSignInTexts();
  const offered = providers.filter(({ provider }) => provider !== 'apple' || device.os === 'ios');
  return (
    <View style={styles.social}>
      <VelmoraText variant="xxxsmall">{texts.orContinueLabel}</VelmoraText>
      {offered.map(({ provider, label }) => (
        <Touchable
          key={provider}
          label={texts[label] || provider}
          onPress={() => onPress(provider)}
          style={styles.provider}
        >
          <SignInMark provider={provider} />
          <VelmoraText variant="xxsmall">{texts[label]}</VelmoraText>
        </Touchable>
      ))}
    </View>
  );
}

export function TermsAndConditions() {
  const texts = useSignInTexts();
  const { country, language } = useAppSelector((state) => state.auth);
  const open = (link: string) => () =>
    openPage(link.replace('{country}', country).replace('{language}', language));
  const link = { variant: 'T12', underline: true, accessibilityRole: 'link' } as const;
  return (
    <VelmoraText variant="T12" light center color={palette.grey_7}>
      {`${texts.byClickingThisButtonYouAgreeToOurLabel} `}
      <VelmoraText {...link} onPress={open(texts.termsAndConditionLink)}>
        {texts.termsOfUserLabel}
      </VelmoraText>
      {` ${texts.andLabel} `}
      <VelmoraText {...link} onPress={open(texts.privacyLink)}>
        {texts.privacyPolicyLabel}
      </VelmoraText>
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 40, paddingTop: 16 },
  // The step's own heading stands beside the close button.
  untitled: { minHeight: 0, paddingTop: 0, zIndex: 1 },
  close: { position: 'absolute', end: 0, top: 16 },
  offer: { gap: 4, marginTop: 12, padding: 12, borderRadius: 8 },
  coupon: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  code: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    backgroundColor: palette.white,
  },
  terms: { alignSelf: 'flex-end' },
  social: { alignItems: 'center', gap: 10 },
  provider: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 46,
    minWidth: '70%',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
  },
});

import { StyleSheet, View } from 'react-native';

import { palette, Touchable, VelmoraText } from '#/components';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Gradient } from '#/platform/gradient';

const defaultTexts = {
  label1: 'Sign Up & Get Extra 10% Off',
  label2: 'on First purchase',
  label3: 'Exclusive Coupon',
  label4: 'Easily Track Order, Reschedule & Manage Return & More',
  label5: '*T&C Apply',
};
const defaultConfig = {
  /** A string, like the value in the remote config. */
  bannerVersion: null as string | null,
  enableWelcomeOffer: { ae: true } as ByCountry<boolean>,
  termsAndConditionsLink: {} as ByCountry<string>,
  couponCode: { ae: 'WELCOME10' } as ByCountry<string>,
};

/** The offer for new customers. Hidden unless the remote config has the same version. */
export function WelcomeOffer() {
  const texts = useTexts(SCREEN_NAME_HOME, PAGE, defaultTexts);
  const offer = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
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
          onPress={() => openUrl(terms)}
          hitSlop={16}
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

const styles = StyleSheet.create({
  offer: { gap: 4, marginTop: 12, padding: 12, borderRadius: 8 },
  coupon: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  code: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
    backgroundColor: palette.white,
  },
  terms: { alignSelf: 'flex-end' },
});

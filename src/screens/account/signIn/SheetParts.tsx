import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  palette,
  Touchable,
  useAccessibilityAnnouncement,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { SocialLogo } from '#/components/icon/SocialLogo';
import { openUrl } from '#/core/links';
import { device } from '#/platform/device';
import type { SocialProvider } from '#/platform/socialSignIn';

import { type SignInStep, stepTitles } from './steps';
import { useSignInConfig, useSignInTexts } from './texts';

export function ShowHeader({ step, close }: { step: SignInStep['name']; close: () => void }) {
  const texts = useSignInTexts();
  const { enableCloseButton } = useSignInConfig();
  const strings = useCommonStrings();
  const { title, isPlain } = stepTitles[step];
  useAccessibilityAnnouncement(title && texts[title]);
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
          <IconButton icon="close" label={strings.close} onPress={close} />
        </View>
      )}
    </View>
  );
}

const providers = [
  { provider: 'apple', label: 'signInWithAppleBtnLabel' },
  { provider: 'google', label: 'signInWithGoogleBtnLabel' },
] as const;

export function SocialLogin({ onPress }: { onPress: (provider: SocialProvider) => void }) {
  const texts = useSignInTexts();
  const availableProviders = providers.filter(
    ({ provider }) => provider !== 'apple' || device.os === 'ios',
  );
  return (
    <View style={styles.social}>
      <VelmoraText variant="xxxsmall">{texts.orContinueLabel}</VelmoraText>
      {availableProviders.map(({ provider, label }) => (
        <Touchable
          key={provider}
          label={texts[label] || provider}
          onPress={() => onPress(provider)}
          style={styles.provider}
        >
          <SocialLogo provider={provider} />
          <VelmoraText variant="xxsmall">{texts[label]}</VelmoraText>
        </Touchable>
      ))}
    </View>
  );
}

export function TermsAndConditions() {
  const texts = useSignInTexts();
  const open = (link: string) => () => openUrl(link);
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
  // Leaves the space next to the close button to the heading of the step.
  untitled: { minHeight: 0, paddingTop: 0, zIndex: 1 },
  close: { position: 'absolute', end: 0, top: 16 },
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

import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Field,
  Icon,
  MainButton,
  palette,
  inputPresets,
  TextLink,
  useForm,
  useValidationRules,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import type { CountryCode } from '#/core/constants/countries';
import { findMobileByCountry } from '#/core/format';
import { successToast } from '#/core/report';
import type { SheetProps } from '#/core/sheets';
import { store, useAppSelector } from '#/core/store';
import { wait } from '#/core/wait';
import {
  generateOTP,
  getSignedInCustomer,
  reloadCustomerProfile,
  updateCustomerMobile,
} from '#/services/customer';

import { EnterOTP } from '../signIn/EnterOTP';
import { useUpdateMobileTexts } from './texts';

/** Prompts customers without a mobile number to add one. Closes immediately for others. */
export function UpdateMobile({ onClose }: SheetProps<'updateMobile'>) {
  const texts = useUpdateMobileTexts();
  const [email, setEmail] = useState<string>();
  const [mobile, setMobile] = useState<string>();
  const close = () => setEmail(undefined);

  // Decides only once, so a reloaded profile doesn’t reopen the sheet after "Skip".
  const openOrClose = useEffectEvent((customer?: { email?: string | null } | null) => {
    if (customer?.email) setEmail(customer.email);
    else onClose();
  });
  useEffect(() => {
    let isActive = true;
    const lookup = Promise.all([findCustomerWithoutMobile(), wait(300)]);
    void lookup.then(([customer]) => isActive && openOrClose(customer));
    return () => {
      isActive = false;
    };
  }, []);

  async function save(number: string, otp: string) {
    const { success, data, error } = await updateCustomerMobile({ mobile: number, otp });
    if (!success) return error.message;
    await reloadCustomerProfile();
    close();
    if (data?.message) successToast(data.message);
    return undefined;
  }

  return (
    <VelmoraBottomSheet
      visible={email !== undefined}
      header={mobile ? texts.enterYourOneTimeOTP : texts.title}
      type="simple"
      heigtPercentage={0.9}
      closeOnDragDown
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      <View style={styles.content}>
        {mobile ? (
          <>
            <Title title={texts.enterYourOneTimeOTP} description={texts.otpDescription} />
            <EnterOTP
              target={mobile}
              button={texts.verify}
              onSubmit={(code) => save(mobile, code)}
            />
          </>
        ) : (
          <>
            <Title title={texts.title} description={texts.subTitle} />
            <Features />
            <NumberForm email={email ?? ''} onCodeSent={setMobile} />
          </>
        )}
        <TextLink label={texts.skip.toUpperCase()} onPress={close} style={styles.skip} />
      </View>
    </VelmoraBottomSheet>
  );
}

/** The signed-in customer, if they have no mobile number for the store country. */
async function findCustomerWithoutMobile() {
  const customer = await getSignedInCustomer();
  return findMobileByCountry(customer, store.getState().auth.country) ? undefined : customer;
}

const Title = ({ title, description }: { title: string; description: string }) => (
  <>
    <VelmoraText variant="T18" mediumText center accessibilityRole="header">
      {title}
    </VelmoraText>
    <VelmoraText variant="T13" center>
      {description}
    </VelmoraText>
  </>
);

const Features = () => (
  <View style={styles.benefits}>
    <View style={styles.features}>
      {useUpdateMobileTexts().features.map((feature) => (
        <View key={feature} style={styles.feature}>
          <Icon name="checkCircle" size={18} color={palette.green_4} />
          <VelmoraText variant="T13" flex>
            {feature}
          </VelmoraText>
        </View>
      ))}
    </View>
    <Illustration name="mobileNumber" size={110} />
  </View>
);

const placeholders: Record<CountryCode, string> = {
  ae: '5xxxxxxxx',
  bh: '3xxxxxxx',
  qa: '5xxxxxxx',
  om: '9xxxxxxx',
};

interface NumberFormProps {
  email: string;
  onCodeSent: (mobile: string) => void;
}

function NumberForm({ email, onCodeSent }: NumberFormProps) {
  const { addMobileNumber } = useUpdateMobileTexts();
  const { mobile: rule } = useValidationRules();
  const country = useAppSelector((state) => state.auth.country);
  const form = useForm({ mobile: '' }, [rule], {
    async onSubmit({ mobile }) {
      const otpType = 'updateSocialMobileNo';
      const { success, error } = await generateOTP({ otpType, mobile, email });
      if (!success) return { mobile: error.message };
      onCodeSent(mobile);
      return undefined;
    },
  });
  return (
    <>
      <Field
        {...form.field('mobile')}
        placeholder={placeholders[country]}
        accessibilityLabel={addMobileNumber}
        {...inputPresets.mobile}
      />
      <MainButton
        label={addMobileNumber}
        processing={form.isBusy}
        disabled={form.isBusy}
        onPress={form.submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 16, borderTopEndRadius: 16 },
  content: { gap: 14, paddingTop: 8 },
  benefits: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  features: { flex: 1, gap: 8 },
  feature: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  skip: { alignSelf: 'center', marginBottom: 16, padding: 4 },
});

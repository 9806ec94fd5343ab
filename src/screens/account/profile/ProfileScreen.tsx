import { StyleSheet, View } from 'react-native';

import { outline, palette, Seperator, SmallButton, VelmoraText } from '#/components';
import { findMobileByCountry, isolateLtr } from '#/core/format';
import type { UserProfile } from '#/core/records/customer';
import { navigate } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { CustomerProfileLoader } from '#/screens/address/CustomerProfileLoader';

import { ProfileSectionTitle, ProfilePage } from './ProfilePage';
import { useProfileConfig, useProfileTexts } from './texts';

/** The customer’s details, with links to change them. */
export function ProfileScreen() {
  const { header } = useProfileTexts();
  return (
    <ProfilePage title={header} intro={<Greeting />}>
      <CustomerProfileLoader>
        {(customer) => (
          <>
            <PersonalSection {...customer} />
            <SecuritySection />
            <DeletionSection />
          </>
        )}
      </CustomerProfileLoader>
    </ProfilePage>
  );
}

function Greeting() {
  const { welcome } = useProfileTexts();
  const { firstName, email } = useAppSelector((state) => state.auth.userProfile) ?? {};
  return (
    <View style={styles.greeting}>
      {firstName ? (
        <VelmoraText variant="T18" mediumText center>
          {welcome.replace('{customerName}', () => firstName)}
        </VelmoraText>
      ) : null}
      <VelmoraText variant="T13" center>
        {email}
      </VelmoraText>
    </View>
  );
}

function PersonalSection(customer: UserProfile) {
  const texts = useProfileTexts();
  const country = useAppSelector((state) => state.auth.country);
  const mobile = findMobileByCountry(customer, country);
  return (
    <>
      <ProfileSectionTitle
        title={texts.personalInfo}
        button={texts.edit}
        onPress={() => navigate('SCREEN_NAME_EDIT_PROFILE')}
      />
      <View style={styles.row}>
        <InfoBox firstLabel={texts.firstName} secondLabel={customer.firstName} />
        <InfoBox firstLabel={texts.lastName} secondLabel={customer.lastName} />
      </View>
      <View style={styles.row}>
        <InfoBox firstLabel={texts.mobileNo} secondLabel={mobile && isolateLtr(mobile)} />
      </View>
    </>
  );
}

interface InfoBoxProps {
  firstLabel: string;
  secondLabel?: string | null;
}

/** Hidden if the profile lacks the value. */
const InfoBox = ({ firstLabel, secondLabel }: InfoBoxProps) =>
  secondLabel ? (
    <View style={styles.box}>
      <VelmoraText variant="T12" color={palette.grey_7}>
        {firstLabel}
      </VelmoraText>
      <VelmoraText variant="T15">{secondLabel}</VelmoraText>
    </View>
  ) : null;

function SecuritySection() {
  const { securityInfo, changePassword } = useProfileTexts();
  return (
    <>
      <Seperator bold extraStyle={styles.separator} />
      <ProfileSectionTitle title={securityInfo} />
      <SmallButton
        label={changePassword}
        onPress={() => navigate('CHANGE_PASSWORD')}
        extraStyle={styles.button}
      />
    </>
  );
}

function DeletionSection() {
  const { accountDeletion, deleteAccount } = useProfileTexts();
  const { showDeleteSection } = useProfileConfig();
  if (!showDeleteSection) return null;
  return (
    <>
      <Seperator bold extraStyle={styles.separator} />
      <ProfileSectionTitle title={accountDeletion} />
      <SmallButton
        label={deleteAccount}
        labelColor={palette.error}
        onPress={() => navigate('PRIVACY_SECURITY')}
        extraStyle={[styles.button, styles.danger]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  greeting: { gap: 4, paddingHorizontal: 16, paddingBottom: 18 },
  row: { flexDirection: 'row', gap: 12 },
  box: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    minHeight: 60,
    gap: 4,
    padding: 10,
    ...outline(),
  },
  separator: { marginHorizontal: -16 },
  button: { alignSelf: 'flex-start', minHeight: 40, justifyContent: 'center' },
  danger: { borderColor: palette.error },
});

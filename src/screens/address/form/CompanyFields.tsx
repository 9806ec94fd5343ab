import { StyleSheet, View } from 'react-native';

import { ControlLabel, CheckBox, palette, Toggle } from '#/components';

import { useAddressTexts } from '../texts';
import type { AddressForm } from './addressFields';
import { TextInputContainer } from './TextInputContainer';

/** Fields for business customers, hidden until the checkbox is ticked. */
export function CompanyFields({ values, change, field }: AddressForm) {
  const texts = useAddressTexts();
  const toggleCompany = () => change({ hasCompany: !values.hasCompany });
  const toggleBilling = () => change({ companyInfoForBilling: !values.companyInfoForBilling });
  return (
    <>
      <View style={styles.row}>
        <CheckBox
          type="address"
          label={texts.companyInfo}
          status={values.hasCompany}
          handleCheck={toggleCompany}
        />
        <ControlLabel
          variant="T14"
          color={values.hasCompany ? palette.black : palette.grey_8}
          onPress={toggleCompany}
        >
          {texts.companyInfo}
        </ControlLabel>
      </View>
      {values.hasCompany && (
        <>
          <View style={styles.pair}>
            <TextInputContainer
              {...field('companyName')}
              placeholder={texts.companyName}
              autoComplete="organization"
              textContentType="organizationName"
            />
            <TextInputContainer {...field('trnNo')} placeholder={texts.trnNo} autoComplete="off" />
          </View>
          <View style={styles.row}>
            <ControlLabel variant="T14" style={styles.fill} onPress={toggleBilling}>
              {texts.useComapnyInfoDesc}
            </ControlLabel>
            <Toggle
              label={texts.useComapnyInfoDesc}
              currentState={values.companyInfoForBilling}
              onPress={toggleBilling}
            />
          </View>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pair: { flexDirection: 'row', gap: 12 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  ActionButton,
  Block,
  CheckBox,
  Field,
  GeneralButton,
  Icon,
  IconWithLabelButton,
  InputField,
  MainButton,
  MyCodeField,
  MyCodeFieldV2,
  RowButton,
  SmallButton,
  TextLink,
  Toggle,
  TransparantButton,
  useForm,
  useValidationRules,
  VelmoraTextInput,
} from '..';
import { Section } from './Section';

export const Buttons = () => (
  <Section title="Buttons">
    <MainButton label="Add to cart" />
    <MainButton label="Add to cart" processing />
    <Block flex={false} row space="between" center>
      <MainButton isSmall label="Add to cart" />
      <TextLink label="Forgot your password?" onPress={() => {}} />
    </Block>
    <TransparantButton buttonLabel="Continue shopping" />
    <TransparantButton buttonLabel="Continue shopping" loader />
    <TransparantButton buttonLabel="Continue shopping" disabled />
    <View style={{ flexDirection: 'row', gap: 12 }}>
      <RowButton label="Remove all" isBusy onPress={() => {}} />
      <RowButton label="Add free gift" isPulsing onPress={() => {}} />
    </View>
    <Block flex={false} row space="between" center>
      <SmallButton label="View all" />
      <SmallButton label="Track" type="with-icon" Icon={<Icon name="delivery" size={16} />} />
      <SmallButton label="Add" type="with-loader" addTocartLoader />
      <GeneralButton label="General" />
    </Block>
    <Block flex={false} row center>
      <IconWithLabelButton Icon={<Icon name="share" size={14} />} label="Share" />
      <ActionButton label="Action" buttonColor="#E1FFF8" secondLabel=" second" />
    </Block>
  </Section>
);

export function Inputs() {
  const [text, setText] = useState('');
  const [code, setCode] = useState('');
  const [isOn, setIsOn] = useState(false);
  return (
    <Section title="Inputs">
      <View style={styles.tinted}>
        <InputField
          placeholder="Email"
          value={text}
          onChangeText={setText}
          errorMessage="Required"
        />
        <InputField placeholder="Password" value={text} onChangeText={setText} isSecureText />
      </View>
      <VelmoraTextInput
        placeholder="City"
        value={text}
        onChangeText={setText}
        errorMessage="Required"
      />
      <MyCodeField value={code} onChangeText={setCode} />
      <MyCodeFieldV2 value={code} onChangeText={setCode} cellCount={4} />
      <Block flex={false} row space="between" center>
        <CheckBox label="Gift" status={isOn} handleCheck={() => setIsOn(!isOn)} />
        <CheckBox label="Home" type="address" status={isOn} handleCheck={() => setIsOn(!isOn)} />
        <Toggle label="News" currentState={isOn} onPress={() => setIsOn(!isOn)} />
        <Toggle label="Offers" currentState={!isOn} onPress={() => setIsOn(!isOn)} />
      </Block>
    </Section>
  );
}

export function Forms() {
  const { firstName, email } = useValidationRules();
  const form = useForm({ firstName: '', email: '' }, [firstName, email], {
    onSubmit: async () => ({ email: 'This address is taken' }),
    showAllErrors: true,
  });
  return (
    <Section title="Form">
      <Field {...form.field('firstName')} placeholder="First name" />
      <Field {...form.field('email')} variant="filled" placeholder="Email" />
      <MainButton isSmall label="Send" processing={form.isBusy} onPress={form.submit} />
    </Section>
  );
}

const styles = StyleSheet.create({
  tinted: { padding: 10, backgroundColor: '#F6F6F8' },
});

import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { errorToast, successToast } from '#/core/report';
import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { Gradient } from '#/platform/gradient';
import { localisation } from '#/platform/localisation';

import {
  ActionButton,
  AlertModal,
  Block,
  Card,
  CheckBox,
  CountBadge,
  DashedLine,
  DescriptionWithIcon,
  Field,
  GeneralButton,
  GeneralSeperator,
  GoodsLine,
  Header,
  Icon,
  type IconName,
  IconWithLabelButton,
  InlineLoaderAnimation,
  InputField,
  InsetSeperator,
  Loader,
  LoaderModal,
  LoadFailure,
  MainButton,
  MyCodeField,
  MyCodeFieldV2,
  OrdersHeader,
  ProgressBar,
  RangeSlider,
  Seperator,
  Skeleton,
  RowButton,
  SmallButton,
  SummaryRows,
  Text,
  TextLink,
  TextVariants,
  Timer,
  Toggle,
  TransparantButton,
  useForm,
  usePersonRules,
  VelmoraBottomSheet,
  VelmoraHeader,
  VelmoraImage,
  VelmoraText,
  VelmoraTextInput,
  WarningSnackbar,
} from '..';
import { drawings } from '../icon/drawings';
import { ShowCardIcon } from '../icon/ShowCardIcon';
import { SignInMark } from '../icon/SignInMark';
import { CelebrationAnimation } from '../illustration/CelebrationAnimation';
import { FavoriteAnimation } from '../illustration/FavoriteAnimation';
import { Illustration, illustrationNames } from '../illustration/Illustration';
import { ScanAnimation } from '../illustration/ScanAnimation';
import { SuccessAnimation } from '../illustration/SuccessAnimation';
import { PaymentDeclinedToast } from '../toast/PaymentDeclinedToast';
import { VelmoraToast } from '../toast/VelmoraToast';

/** Every shared component at a glance, for whoever changes one. */
export function Gallery() {
  useEffect(() => {
    store.dispatch(setLanguage(localisation.isRightToLeft ? 'ar' : 'en'));
  }, []);
  return (
    <ScrollView>
      <Headers />
      <Texts />
      <Buttons />
      <Inputs />
      <Forms />
      <Goods />
      <Notices />
      <Overlays />
      <Pictures />
      <Illustrations />
      <Icons />
    </ScrollView>
  );
}

function Forms() {
  const { firstName, email } = usePersonRules();
  const form = useForm({ firstName: '', email: '' }, [firstName, email], {
    onSubmit: async () => ({ email: 'This address is taken' }),
    tellsAll: true,
  });
  return (
    <Section title="A form">
      <Field {...form.field('firstName')} placeholder="First name" />
      <Field {...form.field('email')} look="filled" placeholder="E-mail" />
      <MainButton isSmall label="Send" processing={form.isBusy} onPress={form.submit} />
    </Section>
  );
}

function Goods() {
  const [chosen, setChosen] = useState<[number, number]>([200, 3500]);
  return (
    <Section title="Goods and amounts">
      <GoodsLine
        picture="/media/products/armchair-mustard-front.webp"
        name="Horizon Framed Print, Dunes"
        details={['Qty - 2', 'Item code 51010']}
        price="AED 258"
      />
      <SummaryRows
        title="Order summary"
        rows={[
          { label: 'Subtotal', value: 'AED 258' },
          { label: 'Gift card', value: '- AED 100', isRedeemed: true },
        ]}
        total={{ label: 'Total', value: 'AED 158' }}
        note="VAT included"
      />
      <RangeSlider
        min={0}
        max={5000}
        chosen={chosen}
        width={300}
        labels={['Lowest price', 'Highest price']}
        format={(value) => `AED ${value}`}
        onChange={setChosen}
      />
    </Section>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <VelmoraText variant="T12" color="#989898" accessibilityRole="header">
      {title}
    </VelmoraText>
    {children}
  </View>
);

const Headers = () => (
  <>
    <Header label="Payment" subLabel="Secure checkout" />
    <Seperator />
    <OrdersHeader mainTitle="My orders" description="Everything you bought from us" footer="2026" />
    <Seperator />
    <VelmoraHeader
      type="profile_header"
      showBackButton
      header="Profile"
      description="Your details"
    />
    <VelmoraHeader showBackButton>
      <VelmoraText variant="T14">Free content / محتوى حر</VelmoraText>
    </VelmoraHeader>
  </>
);

const Texts = () => (
  <Section title="Text">
    {(['XL', 'L', 'M', 'Base', 'S', 'XXS', 'XXXS', 'T10'] as const).map((name) => (
      <VelmoraText key={name} variant={TextVariants[name]}>
        {name} Sofa corner أريكة زاوية
      </VelmoraText>
    ))}
    <VelmoraText variant="T16" bold>
      Bold عريض
    </VelmoraText>
    <VelmoraText variant="T16" mediumText>
      Medium متوسط
    </VelmoraText>
    <VelmoraText variant="T16" semiBold>
      Semi-bold
    </VelmoraText>
    <VelmoraText variant="T16" light>
      Light خفيف
    </VelmoraText>
    <VelmoraText variant="T16" strike>
      1,299
    </VelmoraText>
    <Text h3>Legacy text</Text>
  </Section>
);

const Buttons = () => (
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
      <RowButton label="Add free gift" glows onPress={() => {}} />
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

function Inputs() {
  const [text, setText] = useState('');
  const [code, setCode] = useState('');
  const [on, setOn] = useState(false);
  return (
    <Section title="Inputs">
      <View style={styles.tinted}>
        <InputField placeholder="E-mail" value={text} onChangeText={setText} isInvalid />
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
        <CheckBox label="Gift" status={on} handleCheck={() => setOn(!on)} />
        <CheckBox label="Home" type="address" status={on} handleCheck={() => setOn(!on)} />
        <Toggle label="News" currentState={on} onPress={() => setOn(!on)} />
        <Toggle label="Offers" currentState={!on} onPress={() => setOn(!on)} />
      </Block>
    </Section>
  );
}

const soon = Date.now() + 90_000;

const Notices = () => (
  <Section title="Notices and boxes">
    <VelmoraToast message="Something went wrong!" />
    <VelmoraToast message="Added to your wishlist" success />
    <PaymentDeclinedToast header="Payment failed" description="Please try another card." />
    <WarningSnackbar message="Only two left" />
    <LoadFailure onRetry={() => successToast('Loaded')} />
    <DescriptionWithIcon icon={<Icon name="info" size={16} />} descriptionText="Delivered by us" />
    <Card paddingVertical={12} paddingHorizontal={12}>
      <VelmoraText variant="T14">Card</VelmoraText>
    </Card>
    <Timer expiryTimestamp={soon} />
    <ProgressBar share={0.3} label="Towards free shipping" />
    <DashedLine />
    <Seperator />
    <InsetSeperator />
    <GeneralSeperator />
    <Block flex={false} row style={{ gap: 16 }} center>
      <Skeleton width={120} height={60} />
      <Block flex={false} height={40} width={60}>
        <Loader />
      </Block>
      <View style={{ backgroundColor: '#333', padding: 6 }}>
        <InlineLoaderAnimation />
      </View>
      <View>
        <Icon name="cart" />
        <CountBadge count={12} style={{ top: -6, end: -8 }} />
      </View>
    </Block>
  </Section>
);

function Overlays() {
  const [open, setOpen] = useState<string>();
  const close = () => setOpen(undefined);
  return (
    <Section title="Overlays">
      <SmallButton label="Sheet" onPress={() => setOpen('sheet')} />
      <SmallButton label="Dialog" onPress={() => setOpen('dialog')} />
      <SmallButton label="Blocker" onPress={() => setOpen('blocker')} />
      <SmallButton label="Success toast" onPress={() => successToast('Saved')} />
      <SmallButton label="Error toast" onPress={() => errorToast()} />
      <VelmoraBottomSheet
        visible={open === 'sheet'}
        header="Choose a size"
        closeOnPressBack
        closeOnDragDown
        onCloseHandler={close}
      >
        {Array.from({ length: 20 }, (_, index) => (
          <VelmoraText key={index} variant="T15" paddingVertical={12}>
            {120 + index * 10} cm
          </VelmoraText>
        ))}
      </VelmoraBottomSheet>
      <AlertModal
        visible={open === 'dialog'}
        header="Remove this item?"
        description="You can add it again at any time."
        mainButton={{ enabled: true, label: 'Remove' }}
        cancelButton={{ enabled: true, label: 'Keep' }}
        mainButtonPress={close}
        onClose={close}
      />
      <LoaderModal visible={open === 'blocker'} showLoader />
    </Section>
  );
}

const sample = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100"><path fill="#8DB5AA" d="M0 0h200v100H0z"/><circle cx="100" cy="50" r="45" fill="#D12E27"/></svg>',
)}`;

const Pictures = () => (
  <Section title="Pictures">
    <Block flex={false} row style={{ gap: 12 }}>
      <VelmoraImage uri={sample} label="Contained" />
      <VelmoraImage uri={sample} label="Covering" resizeMode="cover" />
      <Gradient colors={['#D12E27', '#F9970B']} angle={90} style={styles.gradient} />
      <Gradient colors={['#8DB5AA', '#FFFFFF']} style={styles.gradient} />
    </Block>
  </Section>
);

const Illustrations = () => (
  <Section title="Illustrations">
    <Block flex={false} row space="between" center>
      <SuccessAnimation size={70} />
      <CelebrationAnimation width={140} height={100} />
      <ScanAnimation />
      <FavoriteAnimation />
    </Block>
    <View style={styles.grid}>
      {illustrationNames.map((name) => (
        <View key={name} style={{ width: '50%', alignItems: 'center' }}>
          <Illustration name={name} size={170} />
          <VelmoraText variant="T10">{name}</VelmoraText>
        </View>
      ))}
    </View>
  </Section>
);

const Icons = () => (
  <Section title="Icons">
    <Block flex={false} row center style={{ gap: 10 }}>
      <SignInMark provider="google" size={30} />
      <SignInMark provider="apple" size={30} />
      {['Visa', 'Master Card', 'American Express', ''].map((brand) => (
        <ShowCardIcon key={brand} iconType={brand} width={50} />
      ))}
    </Block>
    <View style={styles.grid}>
      {(Object.keys(drawings) as IconName[]).map((name) => (
        <View key={name} style={styles.cell}>
          <Icon name={name} />
          <VelmoraText variant="T10" center>
            {name}
          </VelmoraText>
        </View>
      ))}
    </View>
  </Section>
);

const styles = StyleSheet.create({
  section: { padding: 15, gap: 10 },
  gradient: { width: 80, height: 80, borderRadius: 4 },
  tinted: { padding: 10, backgroundColor: '#F6F6F8' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '20%', alignItems: 'center', paddingVertical: 8, gap: 4 },
});

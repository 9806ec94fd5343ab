import { useState } from 'react';
import { View } from 'react-native';

import { errorToast, successToast } from '#/core/report';

import {
  AlertModal,
  Block,
  Card,
  CountBadge,
  DashedLine,
  DescriptionWithIcon,
  GeneralSeperator,
  Icon,
  InlineLoaderAnimation,
  InsetSeperator,
  Loader,
  LoaderModal,
  LoadFailure,
  ProgressBar,
  Seperator,
  Skeleton,
  SmallButton,
  Timer,
  VelmoraBottomSheet,
  VelmoraText,
  WarningSnackbar,
} from '..';
import { PaymentDeclinedToast } from '../toast/PaymentDeclinedToast';
import { VelmoraToast } from '../toast/VelmoraToast';
import { Section } from './Section';

const soon = Date.now() + 90_000;

export const Notices = () => (
  <Section title="Notices and containers">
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
    <ProgressBar progress={0.3} label="Towards free shipping" />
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

export function Overlays() {
  const [openOverlay, setOpenOverlay] = useState<string>();
  const close = () => setOpenOverlay(undefined);
  return (
    <Section title="Overlays">
      <SmallButton label="Sheet" onPress={() => setOpenOverlay('sheet')} />
      <SmallButton label="Dialog" onPress={() => setOpenOverlay('dialog')} />
      <SmallButton label="Blocker" onPress={() => setOpenOverlay('blocker')} />
      <SmallButton label="Success toast" onPress={() => successToast('Saved')} />
      <SmallButton label="Error toast" onPress={() => errorToast()} />
      <VelmoraBottomSheet
        visible={openOverlay === 'sheet'}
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
        visible={openOverlay === 'dialog'}
        header="Remove this item?"
        description="You can add it again at any time."
        mainButton={{ enabled: true, label: 'Remove' }}
        cancelButton={{ enabled: true, label: 'Keep' }}
        mainButtonPress={close}
        onClose={close}
      />
      <LoaderModal visible={openOverlay === 'blocker'} showLoader />
    </Section>
  );
}

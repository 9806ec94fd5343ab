import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import {
  Icon,
  palette,
  Seperator,
  TextLink,
  useFrameSize,
  VelmoraBottomSheet,
  VelmoraText,
} from '#/components';
import { CANCEL_ITEM_SCREEN, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { formatTimeAndDate } from '#/core/format';
import type { QueueHistoryStatus } from '#/core/records/orders';
import { push } from '#/core/routes';
import { useConfig, useTexts } from '#/core/settings';
import { useCloseSheetThen } from '#/platform/sheet';

import { getCurrentStep, isRefundedToWallet, progressGreen } from './steps';

const defaults = {
  t_byDate: 'by {date}',
  t_scheduledOn: 'Scheduled on {date}',
  t_viewWalletBalance: 'View wallet balance',
};
const defaultConfig = { rejectedStatuses: ['returnrejected', 'cancelrejected'] };

interface StatusTrackingSheetProps {
  visible: boolean;
  title: string;
  data: QueueHistoryStatus[];
  onClose: () => void;
}

/** All steps of a cancellation or return. */
export function StatusTrackingSheet({ visible, title, data, onClose }: StatusTrackingSheetProps) {
  const { height } = useFrameSize();
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaults);
  const { rejectedStatuses } = useConfig(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaultConfig);
  const list = useRef<ScrollViewInstance>(null);
  const current = getCurrentStep(data);
  const isRejected = rejectedStatuses.includes(current?.statusKey ?? '');
  const day = formatTimeAndDate(current?.scheduledOn);
  return (
    <VelmoraBottomSheet
      visible={visible}
      header={title}
      headerInCenter
      hideCloseButton
      heigtPercentage={0.9}
      closeOnPressBack
      closeOnDragDown
      scroll={false}
      onCloseHandler={onClose}
    >
      <Seperator />
      {current && (
        <VelmoraText
          variant="T16"
          mediumText
          center
          color={progressGreen}
          style={styles.currentStatus}
        >
          {`${current.status} ${day && texts.t_byDate.replace('{date}', day)}`.trim()}
        </VelmoraText>
      )}
      <ScrollView ref={list} style={{ maxHeight: height * 0.6 }}>
        {data.map((step, index) => (
          <View
            key={index}
            onLayout={({ nativeEvent: { layout } }) =>
              step === current && list.current?.scrollTo({ y: layout.y, animated: true })
            }
          >
            <Step
              step={step}
              isLast={index === data.length - 1}
              color={isRejected ? palette.red_2 : progressGreen}
            />
          </View>
        ))}
      </ScrollView>
    </VelmoraBottomSheet>
  );
}

interface StepProps {
  step: QueueHistoryStatus;
  isLast: boolean;
  /** Colour of completed steps. */
  color: string;
}

function Step({ step, isLast, color }: StepProps) {
  const { status, iconStatus, created_at, scheduledOn, remark } = step;
  const texts = useTexts(SCREEN_NAME_MY_ACCOUNT, CANCEL_ITEM_SCREEN, defaults);
  const isCurrent = iconStatus === 'current';
  const isReached = isCurrent || iconStatus === 'previous';
  const scheduledDate = formatTimeAndDate(scheduledOn);
  return (
    <View style={styles.step}>
      <View style={styles.rail}>
        <View
          style={[
            styles.mark,
            isCurrent && styles.currentMark,
            isReached && { borderColor: progressGreen, backgroundColor: color },
          ]}
        >
          {isReached && <Icon name="check" size={isCurrent ? 18 : 10} color={palette.white} />}
        </View>
        {!isLast && <View style={styles.line} />}
      </View>
      <View style={styles.text}>
        <VelmoraText
          variant="T14"
          mediumText={isCurrent}
          color={isReached ? palette.black : '#6C6B6C'}
        >
          {status}
          <VelmoraText variant="T11" color="#6F7070">
            {`  ${formatTimeAndDate(created_at)}`}
          </VelmoraText>
        </VelmoraText>
        {scheduledDate ? (
          <VelmoraText variant="T11">
            {texts.t_scheduledOn.replace('{date}', scheduledDate)}
          </VelmoraText>
        ) : null}
        {remark ? <VelmoraText variant="T13">{remark}</VelmoraText> : null}
        {isRefundedToWallet(step) && <WalletLink label={texts.t_viewWalletBalance} />}
      </View>
    </View>
  );
}

function WalletLink({ label }: { label: string }) {
  const closeSheetThen = useCloseSheetThen();
  const openWallet = () => closeSheetThen(() => push('SCREEN_NAME_WALLET_MOBILE_APP'));
  return <TextLink label={label} onPress={openWallet} variant="T13" color={palette.btn_blue} />;
}

const styles = StyleSheet.create({
  currentStatus: { paddingVertical: 12 },
  step: { flexDirection: 'row', gap: 12 },
  rail: { width: 32, alignItems: 'center' },
  mark: {
    width: 15,
    height: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.black,
    backgroundColor: palette.white,
  },
  currentMark: { width: 32, height: 32 },
  line: { flex: 1, width: 3, minHeight: 14, backgroundColor: palette.black },
  text: { flex: 1, gap: 4, minHeight: 48, paddingBottom: 16 },
});

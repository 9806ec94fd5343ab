import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, SmallButton, VelmoraText } from '#/components';
import { formatEnglishDate } from '#/core/format';
import type { QueueHistoryStatus } from '#/core/records/orders';
import { errorToast } from '#/core/report';

import { StatusTrackingSheet } from './StatusTrackingSheet';
import { getCurrentStep, progressGreen } from './steps';

interface TrackingSheetButtonCardProps {
  steps: QueueHistoryStatus[];
  /** Shown after the step’s name. `{formattedDate}` is replaced with its date. */
  labelIfDate: string;
  buttonLabel: string;
  /** Title of the tracking sheet. */
  title: string;
  /** Shown if there are no steps. */
  noStepsMessage: string;
}

/** The current status of a cancellation or return, with a button for its history. */
export function TrackingSheetButtonCard(props: TrackingSheetButtonCardProps) {
  const { steps, labelIfDate, buttonLabel, title, noStepsMessage } = props;
  const [isOpen, setOpen] = useState(false);
  const { status, scheduledOn } = getCurrentStep(steps) ?? {};
  const day = formatEnglishDate(scheduledOn, 'Do MMMM YYYY');
  return (
    <View style={styles.card}>
      {status && (
        <VelmoraText variant="T14" mediumText color={progressGreen}>
          {status}
          {day && (
            <VelmoraText variant="T11">
              {` ${labelIfDate.replace('{formattedDate}', day).replace('{timeSlot}', '')}`}
            </VelmoraText>
          )}
        </VelmoraText>
      )}
      <SmallButton
        label={buttonLabel}
        onPress={() => (steps.length > 0 ? setOpen(true) : errorToast(noStepsMessage))}
        extraStyle={styles.button}
      />
      <StatusTrackingSheet
        visible={isOpen}
        title={title}
        data={steps}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.grey_12,
    backgroundColor: palette.grey_10,
  },
  button: {
    alignSelf: 'flex-start',
    minHeight: 36,
    justifyContent: 'center',
    backgroundColor: palette.white,
  },
});

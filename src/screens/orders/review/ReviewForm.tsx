import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  LoadingOverlay,
  MainButton,
  useAccessibilityAnnouncement,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { SuccessAnimation } from '#/components/illustration/SuccessAnimation';
import { formatList } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { useCloseSheet } from '#/platform/sheet';

import { formatFullName, useReviewTexts } from './texts';

interface ReviewFormProps {
  title: string;
  isBusy: boolean;
  /** Replaces the form with a thank-you message. */
  isSubmitted: boolean;
  onSubmit: () => void;
  children: ReactNode;
  /** Shown below the button. */
  footer?: ReactNode;
}

/** The layout shared by delivery and product reviews. */
export function ReviewForm(props: ReviewFormProps) {
  const { title, isBusy, isSubmitted, onSubmit, children, footer } = props;
  const { submitLabel } = useReviewTexts();
  if (isSubmitted) return <Thanks />;
  return (
    <View style={styles.form}>
      <Title>{title}</Title>
      {children}
      <MainButton label={submitLabel.toUpperCase()} onPress={onSubmit} backgroundColor="#2B2B2B" />
      {footer}
      {isBusy && <LoadingOverlay />}
    </View>
  );
}

function Title({ children }: { children: string }) {
  const { close } = useCommonStrings();
  return (
    <View style={styles.title}>
      <VelmoraText variant="T18" bold center accessibilityRole="header">
        {children}
      </VelmoraText>
      <IconButton icon="close" label={close} onPress={useCloseSheet()} style={styles.close} />
    </View>
  );
}

function Thanks() {
  const { thankyouLabel, forHelpingUsLabel } = useReviewTexts();
  const name = useAppSelector(({ auth }) => formatFullName(auth.userProfile));
  const thanks = `${formatList([thankyouLabel, name])}!`;
  useAccessibilityAnnouncement(`${thanks} ${forHelpingUsLabel}`, { announceOnMount: true });
  return (
    <View style={styles.thanks}>
      <SuccessAnimation />
      <VelmoraText variant="T18" bold center>
        {thanks}
      </VelmoraText>
      <VelmoraText variant="T14" center>
        {forHelpingUsLabel}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, paddingVertical: 16 },
  title: { paddingHorizontal: 32 },
  close: { position: 'absolute', end: 0, top: 0 },
  thanks: { alignItems: 'center', gap: 16, paddingVertical: 48 },
});

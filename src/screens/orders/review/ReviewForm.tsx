import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  LoaderVeil,
  MainButton,
  useAnnounced,
  useWords,
  VelmoraText,
} from '#/components';
import { SuccessAnimation } from '#/components/illustration/SuccessAnimation';
import { listed } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { useCloseSheet } from '#/platform/sheet';

import { nameOf, useReviewTexts } from './texts';

interface ReviewFormProps {
  title: string;
  isBusy: boolean;
  /** Everything has arrived: thanks take the place of the form. */
  isSent: boolean;
  onSubmit: () => void;
  children: ReactNode;
  /** Stands under the button. */
  footer?: ReactNode;
}

/** What both reviews are written in. */
export function ReviewForm(props: ReviewFormProps) {
  const { title, isBusy, isSent, onSubmit, children, footer } = props;
  const { submitLabel } = useReviewTexts();
  if (isSent) return <Thanks />;
  return (
    <View style={styles.form}>
      <Title>{title}</Title>
      {children}
      <MainButton label={submitLabel.toUpperCase()} onPress={onSubmit} backgroundColor="#2B2B2B" />
      {footer}
      {isBusy && <LoaderVeil />}
    </View>
  );
}

function Title({ children }: { children: string }) {
  const { close } = useWords();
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
  const name = useAppSelector(({ auth }) => nameOf(auth.userProfile));
  const thanks = `${listed([thankyouLabel, name])}!`;
  useAnnounced(`${thanks} ${forHelpingUsLabel}`, { isNew: true });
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

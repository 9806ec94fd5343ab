import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Icon,
  type IconName,
  palette,
  useAccessibilityAnnouncement,
  VelmoraText,
} from '#/components';

interface BoxStyle {
  border: string;
  background?: string;
  icon?: IconName;
  text?: string;
  /** Appears after an action, so it’s announced by screen readers. */
  shouldAnnounce?: boolean;
}

const boxStyles = {
  info_1: { border: '#F8D46C', icon: 'info' },
  info_1_finished: { border: '#0B3472', icon: 'checkCircle', text: '#0B3472' },
  confirmation: { border: '#F9ECEC', background: '#F9ECEC', shouldAnnounce: true },
  success: { border: '#D4FFE7', background: '#D4FFE7', shouldAnnounce: true },
} satisfies Record<string, BoxStyle>;

interface AlertBoxMainProps {
  type: keyof typeof boxStyles;
  description: string;
  /** Shown below the text. */
  extraUI?: ReactNode;
}

/** A message about a cancellation or return. */
export function AlertBoxMain({ type, description, extraUI }: AlertBoxMainProps) {
  const {
    border,
    background,
    icon,
    text = palette.black,
    shouldAnnounce,
  }: BoxStyle = boxStyles[type];
  useAccessibilityAnnouncement(description, { announceOnMount: shouldAnnounce });
  return (
    <View style={[styles.box, { borderColor: border, backgroundColor: background }]}>
      {icon && <Icon name={icon} size={18} color={text} />}
      <View style={styles.content}>
        <VelmoraText variant="T11" lineHeight="L15" color={text}>
          {description}
        </VelmoraText>
        {extraUI}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 10, padding: 12, borderWidth: 1, borderRadius: 6 },
  content: { flex: 1, gap: 12 },
});

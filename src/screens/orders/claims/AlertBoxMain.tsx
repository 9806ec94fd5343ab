import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Icon,
  type IconName,
  palette,
  useAccessibilityAnnouncement,
  VelmoraText,
} from '#/components';

interface Look {
  border: string;
  background?: string;
  icon?: IconName;
  text?: string;
  /** Comes after a press, and is read to those who hear the screen. */
  isNew?: boolean;
}

const looks = {
  info_1: { border: '#F8D46C', icon: 'info' },
  info_1_finished: { border: '#0B3472', icon: 'checkCircle', text: '#0B3472' },
  confirmation: { border: '#F9ECEC', background: '#F9ECEC', isNew: true },
  success: { border: '#D4FFE7', background: '#D4FFE7', isNew: true },
} satisfies Record<string, Look>;

interface AlertBoxMainProps {
  type: keyof typeof looks;
  description: string;
  /** Stands under the text. */
  extraUI?: ReactNode;
}

/** A framed message on a cancellation or a return. */
export function AlertBoxMain({ type, description, extraUI }: AlertBoxMainProps) {
  const { border, background, icon, text = palette.black, isNew }: Look = looks[type];
  useAccessibilityAnnouncement(description, { announceOnMount: isNew });
  return (
    <View style={[styles.box, { borderColor: border, backgroundColor: background }]}>
      {icon && <Icon name={icon} size={18} color={text} />}
      <View style={styles.words}>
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
  words: { flex: 1, gap: 12 },
});

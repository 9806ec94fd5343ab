import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, VelmoraText } from '#/components';
import { isolateBidi } from '#/core/format';

interface CardProps {
  icon: IconName;
  title: string;
  children: ReactNode;
}

export const Card = ({ icon, title, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.heading}>
      <Icon name={icon} size={18} />
      <VelmoraText variant="T15" mediumText accessibilityRole="header">
        {title}
      </VelmoraText>
    </View>
    {children}
  </View>
);

/** For example "Telephone: 551234567". Hidden without a value. */
export const CardRow = ({ label, value }: { label: string; value?: string | null }) =>
  value ? <VelmoraText variant="T13">{`${label}: ${isolateBidi(value)}`}</VelmoraText> : null;

const styles = StyleSheet.create({
  card: { gap: 10, marginTop: 10, padding: 16, backgroundColor: palette.white },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface DateTimeInputProps {
  label: string;
  value?: Date;
  onPick: (picked: Date) => void;
  /** How the date is drawn; a press on it asks for another. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Of the phone's buttons, where it has none itself. */
  buttonLabels: { done: string; cancel: string };
}

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface DateTimeInputProps {
  label: string;
  value?: Date;
  onPick: (date: Date) => void;
  /** The content of the button that opens the picker. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** For iOS, whose picker has no buttons. */
  buttonLabels: { done: string; cancel: string };
}

import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Pressable } from 'react-native';

import type { DateTimeInputProps } from './types';

/** Opens the system’s date picker, then its time picker. */
export const DateTimeInput = ({ label, value, onPick, children, style }: DateTimeInputProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={() =>
      openPicker('date', value ?? new Date(), (day) => openPicker('time', day, onPick))
    }
    style={style}
  >
    {children}
  </Pressable>
);

const openPicker = (mode: 'date' | 'time', value: Date, onPick: (date: Date) => void) =>
  DateTimePickerAndroid.open({ mode, value, onValueChange: (_event, date) => onPick(date) });

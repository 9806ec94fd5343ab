import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Pressable } from 'react-native';

import type { DateTimeInputProps } from './types';

/** Asks for a day in the phone's calendar, and then for a time on its clock. */
export const DateTimeInput = ({ label, value, onPick, children, style }: DateTimeInputProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={() => ask('date', value ?? new Date(), (day) => ask('time', day, onPick))}
    style={style}
  >
    {children}
  </Pressable>
);

const ask = (mode: 'date' | 'time', value: Date, onPick: (picked: Date) => void) =>
  DateTimePickerAndroid.open({ mode, value, onValueChange: (_event, picked) => onPick(picked) });

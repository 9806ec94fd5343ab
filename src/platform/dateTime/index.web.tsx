import { View } from 'react-native';

import type { DateTimeInputProps } from './types';

/** A transparent native input covers the children, and opens the browser’s date picker. */
export const DateTimeInput = ({ label, value, onPick, children, style }: DateTimeInputProps) => (
  <View style={style}>
    {children}
    <input
      type="datetime-local"
      aria-label={label}
      value={value ? toInputValue(value) : ''}
      onClick={({ currentTarget }) => currentTarget.showPicker?.()}
      onChange={({ currentTarget }) => {
        const date = new Date(currentTarget.value);
        if (!Number.isNaN(date.getTime())) onPick(date);
      }}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', opacity: 0 }}
    />
  </View>
);

/** In local time: "2027-01-31T18:30". */
const toInputValue = (date: Date) =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 16);

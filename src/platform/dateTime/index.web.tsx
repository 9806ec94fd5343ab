import { View } from 'react-native';

import type { DateTimeInputProps } from './types';

/** The browser's own field lies unseen over what is drawn, and opens its calendar. */
export const DateTimeInput = ({ label, value, onPick, children, style }: DateTimeInputProps) => (
  <View style={style}>
    {children}
    <input
      type="datetime-local"
      aria-label={label}
      value={value ? localText(value) : ''}
      onClick={({ currentTarget }) => currentTarget.showPicker?.()}
      onChange={({ currentTarget }) => {
        const picked = new Date(currentTarget.value);
        if (!Number.isNaN(picked.getTime())) onPick(picked);
      }}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', opacity: 0 }}
    />
  </View>
);

/** "2027-01-31T18:30", as the clock on the wall tells it. */
const localText = (date: Date) =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 16);

import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';

import { DateTimeInput } from '.';

test('opening the date picker closes the keyboard, which would cover it', () => {
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  render(
    <DateTimeInput
      label="Delivery date"
      buttonLabels={{ done: 'Done', cancel: 'Cancel' }}
      onPick={() => {}}
    >
      <Text>Choose a date</Text>
    </DateTimeInput>,
  );
  expect(closeKeyboard).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Choose a date'));
  screen.getByText('Done');
  expect(closeKeyboard).toHaveBeenCalledTimes(1);
});

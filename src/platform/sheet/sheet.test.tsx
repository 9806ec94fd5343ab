import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Button, Text } from 'react-native';

import { Sheet, useCloseSheet } from '.';

test('a sheet opens again if a response closes it after the customer did', async () => {
  let close = () => {};
  function Content() {
    close = useCloseSheet();
    return <Text>Choose a date</Text>;
  }
  function Screen() {
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <Button title="Reschedule" onPress={() => setOpen(true)} />
        <Sheet
          open={isOpen}
          onClose={() => setOpen(false)}
          label="Reschedule"
          skipLinkLabel="Skip"
          maxHeight={400}
        >
          <Content />
        </Sheet>
      </>
    );
  }
  render(<Screen />);
  fireEvent.press(screen.getByText('Reschedule'));
  await screen.findByText('Choose a date');
  close();
  await waitFor(() => expect(screen.queryByText('Choose a date')).toBeNull());
  close();
  fireEvent.press(screen.getByText('Reschedule'));
  await screen.findByText('Choose a date');
});

import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { renderInApp } from '../testing';
import { VelmoraBottomSheet } from './VelmoraBottomSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const onClose = jest.fn();

function SizeSheet() {
  const [visible, setVisible] = useState(true);
  return (
    <>
      <VelmoraText onPress={() => setVisible(false)}>Done</VelmoraText>
      <VelmoraBottomSheet
        visible={visible}
        header="Choose a size"
        closeOnPressBack
        onCloseHandler={() => {
          onClose();
          setVisible(false);
        }}
      >
        <VelmoraText>120 cm</VelmoraText>
      </VelmoraBottomSheet>
    </>
  );
}

test.each([
  ['its close button', () => fireEvent.press(screen.getByRole('button', { name: 'Close' }))],
  ['its owner', () => fireEvent.press(screen.getByText('Done'))],
])('a sheet closed by %s tells so once', (_, close) => {
  onClose.mockClear();
  renderInApp(<SizeSheet />);
  act(() => void jest.advanceTimersByTime(1000));
  screen.getByText('120 cm');
  close();
  act(() => void jest.advanceTimersByTime(1000));
  expect(screen.queryByText('120 cm')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a sheet that another screen covers goes with its own, and keeps what was typed', () => {
  let isFocused = true;
  const watches = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener(_event: string, watch: () => void) {
      watches.add(watch);
      return () => watches.delete(watch);
    },
  };
  const show = (isShown: boolean) =>
    act(() => {
      isFocused = isShown;
      for (const watch of watches) watch();
    });
  function Note() {
    const [note, setNote] = useState('');
    return <TextInput accessibilityLabel="Note" value={note} onChangeText={setNote} />;
  }
  renderInApp(
    <NavigationContext value={navigation as never}>
      <VelmoraBottomSheet visible>
        <Note />
      </VelmoraBottomSheet>
    </NavigationContext>,
  );
  fireEvent.changeText(screen.getByLabelText('Note'), 'Ring twice');
  show(false);
  expect(screen.toJSON()).toBeNull();
  show(true);
  expect(screen.getByLabelText('Note').props.value).toBe('Ring twice');
});

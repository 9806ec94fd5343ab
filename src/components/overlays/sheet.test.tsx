import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { toast } from '#/platform/toast';

import { renderWithProviders } from '../testing';
import { VelmoraText } from '../text/VelmoraText';
import { ToastHost } from '../toast/ToastHost';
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
        closeOnDragDown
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
  renderWithProviders(<SizeSheet />);
  act(() => void jest.advanceTimersByTime(1000));
  screen.getByText('120 cm');
  close();
  act(() => void jest.advanceTimersByTime(1000));
  expect(screen.queryByText('120 cm')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

/** Moves a finger that touches a text, and tells whether the app follows it. */
function drag(text: string, distance: number) {
  const finger = (pageY: number, timestamp: number) => ({
    nativeEvent: { timestamp, touches: [{ pageX: 100, pageY }] },
  });
  const tell = (event: string, at = finger(300 + distance, 400)) =>
    fireEvent(screen.getByText(text), event, at) as unknown;
  tell('startShouldSetResponderCapture', finger(300, 0));
  if (!tell('moveShouldSetResponderCapture')) return false;
  tell('responderGrant');
  tell('responderRelease');
  act(() => void jest.advanceTimersByTime(1000));
  return true;
}

test('a finger swipes a toast off a sheet, and pulls the sheet down', () => {
  renderWithProviders(
    <>
      <SizeSheet />
      <ToastHost />
    </>,
  );
  act(() => toast.show({ type: 'success', text1: 'Saved' }));
  act(() => void jest.advanceTimersByTime(1000));
  expect(drag('Choose a size', -200)).toBe(false);
  expect(drag('Saved', -60)).toBe(true);
  expect(screen.queryByText('Saved')).toBeNull();
  expect(drag('Choose a size', 600)).toBe(true);
  expect(screen.queryByText('Choose a size')).toBeNull();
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
  renderWithProviders(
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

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
  ['the close button', () => fireEvent.press(screen.getByRole('button', { name: 'Close' }))],
  ['the `visible` prop', () => fireEvent.press(screen.getByText('Done'))],
])('closing a sheet with %s calls onCloseHandler once', (_, close) => {
  onClose.mockClear();
  renderWithProviders(<SizeSheet />);
  act(() => void jest.advanceTimersByTime(1000));
  screen.getByText('120 cm');
  close();
  act(() => void jest.advanceTimersByTime(1000));
  expect(screen.queryByText('120 cm')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

/** Drags a text, and returns whether the app responded to the gesture. */
function drag(text: string, distance: number) {
  const touchAt = (pageY: number, timestamp: number) => ({
    nativeEvent: { timestamp, touches: [{ pageX: 100, pageY }] },
  });
  const fireTouchEvent = (event: string, at = touchAt(300 + distance, 400)) =>
    fireEvent(screen.getByText(text), event, at) as unknown;
  fireTouchEvent('startShouldSetResponderCapture', touchAt(300, 0));
  if (!fireTouchEvent('moveShouldSetResponderCapture')) return false;
  fireTouchEvent('responderGrant');
  fireTouchEvent('responderRelease');
  act(() => void jest.advanceTimersByTime(1000));
  return true;
}

test('swiping up dismisses a toast above a sheet, and dragging down closes the sheet', () => {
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

test('a sheet is hidden while another screen is open, and keeps its input', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener(_event: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const setFocused = (isNowFocused: boolean) =>
    act(() => {
      isFocused = isNowFocused;
      for (const listener of listeners) listener();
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
  setFocused(false);
  expect(screen.toJSON()).toBeNull();
  setFocused(true);
  expect(screen.getByLabelText('Note').props.value).toBe('Ring twice');
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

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

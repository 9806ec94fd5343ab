import { fireEvent, screen } from '@testing-library/react-native';
import { createElement } from 'react';

import { Field, MyCodeFieldV2, useForm } from '#/components';
import { renderWithProviders } from '#/components/testing';
import { formatCardNumber } from '#/screens/checkout/payment/card/cardFormat';

const mockDispatchCommand = jest.fn();
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  dispatchCommand: (...command: unknown[]) => mockDispatchCommand(...command),
}));

function CardNumber() {
  const form = useForm({ number: '5123567890123' }, []);
  return createElement(Field, {
    ...form.field('number', formatCardNumber),
    placeholder: 'Card number',
    keyboardType: 'number-pad',
  });
}

test('the caret follows a digit that’s inserted into a card number', () => {
  renderWithProviders(createElement(CardNumber));
  const input = screen.getByLabelText('Card number');
  mockDispatchCommand.mockClear();
  fireEvent(input, 'change', {
    currentTarget: input.parent?.instance,
    nativeEvent: { text: '5123٤567890123', eventCount: 1, selection: { start: 5, end: 5 } },
  });
  expect(mockDispatchCommand.mock.calls.map(([, , values]) => values)).toEqual([
    [1, '5123\u00a04567\u00a08901\u00a023', -1, -1],
    [1, null, 6, 6],
  ]);
});

test('tapping a code opens its keyboard again if it was hidden', () => {
  renderWithProviders(createElement(MyCodeFieldV2, { value: '12', cellCount: 2 }));
  const calls: string[] = [];
  const { instance } = screen.getByLabelText('Code').parent!;
  // Focusing an input that is still focused has no effect.
  Object.assign(instance as object, {
    blur: () => calls.push('blur'),
    focus: () => calls.push('focus'),
  });
  fireEvent.press(screen.getByText('2', { includeHiddenElements: true }));
  expect(calls).toEqual(['blur', 'focus']);
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { screenReaderEnabled } from '#/platform/motion';

import { renderWithProviders } from '../testing';
import { VelmoraText } from '../text/VelmoraText';
import { applyCodeInput, getCursorAt } from './codeEntry';
import { InputField } from './InputField';
import { MyCodeFieldV2 } from './MyCodeField';
import { RangeSlider } from './RangeSlider';
import { findCaret } from './useCaret';

test.each([
  ['typed at the end', '12', 2, '123', '123', 3],
  ['typed over the second digit', '1234', 1, '1934', '1934', 2],
  ['second digit deleted', '1234', 1, '134', '134', 1],
  ['last digit deleted', '123', 3, '12', '12', 2],
  ['filled in by the phone', '', 0, '83051', '83051', 5],
  ['filled in after two digits', '12', 2, '1283051', '83051', 5],
  ['pasted with other characters', '', 0, 'G-83 051', '83051', 5],
])('a code %s', (_, code, cell, text, entered, cursor) => {
  const entry = applyCodeInput({ code, cursor: getCursorAt(code, cell) }, text, 5);
  expect(entry).toMatchObject({ code: entered, cursor: { start: cursor } });
});

test('two deleted digits of a code can be replaced', () => {
  const deleted = applyCodeInput({ code: '1934', cursor: { start: 1, end: 3 } }, '14', 4);
  const next = applyCodeInput(deleted, '124', 4);
  expect(applyCodeInput(next, '1234', 4).code).toBe('1234');
  expect(next.cursor).toEqual({ start: 2, end: 2 });
});

test.each([
  ['converted', '50٣|4567', '503|4567'],
  ['grouped differently', '5123 45|567 8901', '5123 45|56 7890 1'],
  ['grouped after the next digit', '5123 4567|8 901', '5123 4567 |8901'],
  ['converted in a decimal', '1٢|.5', '12|.5'],
  ['rejected', '12x|3', '12|3'],
])('the caret stays in place when typed text is %s', (_, typed, displayed) => {
  const caret = findCaret(typed.replace('|', ''), typed.indexOf('|'), displayed.replace('|', ''));
  expect(caret).toBe(displayed.indexOf('|'));
});

test('a code can be entered again after it was cleared while one of its digits was selected', () => {
  function Code() {
    const [code, setCode] = useState('1357');
    return (
      <>
        <MyCodeFieldV2 value={code} onChangeText={setCode} cellCount={4} />
        <VelmoraText onPress={() => setCode('')}>Clear</VelmoraText>
      </>
    );
  }
  renderWithProviders(<Code />);
  const field = () => screen.getByLabelText('Code');
  fireEvent(field(), 'focus');
  fireEvent.press(screen.getByText('3', { includeHiddenElements: true }));
  // Selecting text that no longer exists could crash the app.
  const getSelection = () => field().props.selection as object;
  expect(getSelection()).toEqual({ start: 1, end: 2 });
  fireEvent.press(screen.getByText('Clear'));
  expect(getSelection()).toEqual({ start: 0, end: 0 });
  fireEvent.changeText(field(), '2468');
  expect(field().props.value).toBe('2468');
});

test('screen readers find and press the field of a code instead of the cells that cover it', () => {
  screenReaderEnabled.set(true);
  renderWithProviders(<MyCodeFieldV2 value="1357" cellCount={4} />);
  const field = screen.getByLabelText('Code');
  expect(field.props.value).toBe('1357');
  expect(screen.queryByText('3')).toBeNull();

  fireEvent(field, 'focus');
  fireEvent.press(screen.getByText('3', { includeHiddenElements: true }));
  expect(field.props.selection).toEqual({ start: 4, end: 4 });
  act(() => screenReaderEnabled.set(false));
});

test('a password is masked unless the customer reveals it', () => {
  renderWithProviders(<InputField isSecureText placeholder="Password" value="secret" />);
  const hidden = () => screen.getByLabelText('Password').props.secureTextEntry;
  expect(hidden()).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Show: Password' }));
  expect(hidden()).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Hide: Password' }));
  expect(hidden()).toBe(true);
});

test('a screen reader moves a slider’s thumb, but never past the other thumb', () => {
  const onChange = jest.fn();
  renderWithProviders(
    <RangeSlider
      min={0}
      max={1000}
      values={[380, 400]}
      width={300}
      labels={['Lowest price', 'Highest price']}
      onChange={onChange}
    />,
  );
  const change = (name: string, actionName: string) =>
    fireEvent(screen.getByLabelText(name), 'accessibilityAction', { nativeEvent: { actionName } });
  change('Lowest price', 'increment');
  expect(onChange).toHaveBeenLastCalledWith([400, 400]);
  change('Highest price', 'increment');
  expect(onChange).toHaveBeenLastCalledWith([400, 430]);
});

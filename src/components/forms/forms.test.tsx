import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';

import { emailPattern } from '#/core/format';

import { MainButton } from '../buttons/MainButton';
import { renderWithProviders } from '../testing';
import { Field } from './Field';
import { getFieldErrors, type ValidationRule } from './validation';
import { useForm } from './useForm';

const initial = { email: '', password: '', again: '' };
type Values = typeof initial;

const rules: ValidationRule<Values>[] = [
  {
    name: 'email',
    normalize: (text) => text.trim(),
    pattern: emailPattern,
    requiredMessage: 'no email',
    invalidMessage: 'bad email',
  },
  { name: 'password', pattern: '[0-9]', requiredMessage: 'no password', invalidMessage: 'weak' },
  { name: 'password', normalize: (text) => text.replaceAll(' ', ''), pattern: '(' },
  {
    name: 'again',
    isValid: ({ password, again }) => password === again,
    invalidMessage: 'another',
  },
];

test.each<[Partial<Values>, object]>([
  [{}, { email: 'no email', password: 'no password' }],
  [
    { email: 'a@b', password: 'x', again: 'x' },
    { email: 'bad email', password: 'weak' },
  ],
  [{ email: 'a+b@c.museum', password: 'x1', again: 'x' }, { again: 'another' }],
  [{ email: 'a@b.co', password: 'x1', again: 'x1' }, {}],
])('validating %j', (input, errors) => {
  expect(getFieldErrors({ ...initial, ...input }, rules)).toEqual(errors);
});

const onSubmit = jest.fn();

function Account({ showAllErrors = false }) {
  const form = useForm(initial, rules, { onSubmit, showAllErrors });
  return (
    <>
      <Field {...form.field('email')} placeholder="email" />
      <Field {...form.field('password')} placeholder="password" />
      <Field {...form.field('again')} placeholder="again" />
      <MainButton label="Send" processing={form.isBusy} onPress={form.submit} />
    </>
  );
}

const type = (name: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(name), text);
const send = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
const countErrors = () => screen.queryAllByText(/^no |^bad |^weak|^another|^taken/).length;

test('submitting shows the first error, or all of them, until their fields change', async () => {
  renderWithProviders(<Account />);
  await send();
  screen.getByText('no email');
  expect(countErrors()).toBe(1);
  type('email', 'a@b.co');
  expect(countErrors()).toBe(0);

  screen.unmount();
  renderWithProviders(<Account showAllErrors />);
  await send();
  expect(countErrors()).toBe(2);
  type('email', 'a@b.co');
  expect(countErrors()).toBe(1);
});

test('autofilled values are normalised on submit, and rejections and outages are shown', async () => {
  renderWithProviders(<Account />);
  act(() => {
    type('email', ' a@b.co ');
    type('password', 'x 1');
    type('again', 'x1');
  });
  onSubmit.mockResolvedValueOnce({ email: 'taken' });
  await send();
  expect(onSubmit).toHaveBeenCalledWith({ email: 'a@b.co', password: 'x1', again: 'x1' });
  screen.getByText('taken');

  onSubmit.mockResolvedValueOnce({ email: '' });
  await send();
  screen.getByText('Something went wrong!');
});

test('a rejected field is focused once it’s enabled again', async () => {
  const onFocus = jest.fn();
  function Newsletter() {
    const form = useForm({ email: '' }, [], { onSubmit });
    const { ref, editable } = form.field('email');
    useImperativeHandle(ref, () => ({ focus: () => onFocus({ editable }) }));
    return <MainButton label="Send" onPress={form.submit} />;
  }
  renderWithProviders(<Newsletter />);
  onSubmit.mockResolvedValueOnce({ email: 'taken' });
  await send();
  await waitFor(() => expect(onFocus.mock.calls).toEqual([[{ editable: true }]]));
});

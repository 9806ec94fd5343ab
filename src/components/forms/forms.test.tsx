import { act, fireEvent, screen } from '@testing-library/react-native';

import { MainButton } from '../buttons/MainButton';
import { renderWithProviders } from '../testing';
import { Field } from './Field';
import { getFieldErrors, type ValidationRule } from './validation';
import { useForm } from './useForm';

const initial = { email: '', password: '', again: '' };
type Values = typeof initial;

const rules: ValidationRule<Values>[] = [
  { name: 'email', kind: 'email', requiredMessage: 'no email', invalidMessage: 'bad email' },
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
])('%j', (typed, mistakes) => {
  expect(getFieldErrors({ ...initial, ...typed }, rules)).toEqual(mistakes);
});

const onSubmit = jest.fn();

function Account({ tellsAll = false }) {
  const form = useForm(initial, rules, { onSubmit, showAllErrors: tellsAll });
  return (
    <>
      <Field {...form.field('email', (text) => text.trim())} placeholder="email" />
      <Field {...form.field('password')} placeholder="password" />
      <Field {...form.field('again')} placeholder="again" />
      <MainButton label="Send" processing={form.isBusy} onPress={form.submit} />
    </>
  );
}

const type = (name: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(name), text);
const send = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
const told = () => screen.queryAllByText(/^no |^bad |^weak|^another|^taken/).length;

test('the first mistake is told, or all of them, until their fields are changed', async () => {
  renderWithProviders(<Account />);
  await send();
  screen.getByText('no email');
  expect(told()).toBe(1);
  type('email', 'a@b.co');
  expect(told()).toBe(0);

  screen.unmount();
  renderWithProviders(<Account tellsAll />);
  await send();
  expect(told()).toBe(2);
  type('email', 'a@b.co');
  expect(told()).toBe(1);
});

test('what a phone fills in at once is sent, and what the service refuses is told, and that it did not answer', async () => {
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

import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Modal } from '#/components';
import { renderWithProviders } from '#/components/testing';
import { registerNavigator } from '#/core/routes';
import { openSheet, type SheetProps } from '#/core/sheets';

import { container } from '../container';
import { sheets } from '../sheets';
import { SheetHost } from './SheetHost';

Object.assign(sheets, {
  addToCart: ({ name }: SheetProps<'addToCart'>) => <Text>{`Added ${name}`}</Text>,
  contactDetails: () => <Text>How can we reach you?</Text>,
});

const stay = jest.fn();
let shown = 'home';
let moved = () => {};

beforeEach(() => {
  jest.spyOn(container, 'addListener').mockImplementation((_event, listener) => {
    moved = listener as () => void;
    return () => {};
  });
  registerNavigator({
    push: stay,
    navigate: stay,
    resetTo: stay,
    goBack: stay,
    goHome: stay,
    getScreenKey: () => shown,
  });
});

const sheetsOpen = () => screen.queryAllByText(/^Added|reach/).map(({ props }) => props.children);

test('one sheet of a kind is open, tells the latest, and leaves with its screen', () => {
  renderWithProviders(<SheetHost />);
  act(() => openSheet('addToCart', { name: 'a sofa' }));
  act(() => openSheet('addToCart', { name: 'a lamp' }));
  expect(sheetsOpen()).toEqual(['Added a lamp']);

  act(() => moved());
  expect(sheetsOpen()).toHaveLength(1);
  shown = 'cart';
  act(() => moved());
  expect(sheetsOpen()).toEqual([]);
});

test('the question that nobody asked for waits until nothing lies over the screen', () => {
  const page = (isAsking: boolean) => (
    <>
      <Modal visible={isAsking} label="Map" />
      <SheetHost />
    </>
  );
  renderWithProviders(page(true));
  act(() => openSheet('contactDetails'));
  expect(sheetsOpen()).toEqual([]);
  jest.useFakeTimers();
  screen.rerender(page(false));
  act(() => void jest.advanceTimersByTime(1000));
  jest.useRealTimers();
  expect(sheetsOpen()).toEqual(['How can we reach you?']);
});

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

const noop = jest.fn();
let screenKey = 'home';
let notifyNavigation = () => {};

beforeEach(() => {
  jest.spyOn(container, 'addListener').mockImplementation((_event, listener) => {
    notifyNavigation = listener as () => void;
    return () => {};
  });
  registerNavigator({
    push: noop,
    navigate: noop,
    resetTo: noop,
    goBack: noop,
    goHome: noop,
    getScreenKey: () => screenKey,
  });
});

const getOpenSheets = () =>
  screen.queryAllByText(/^Added|reach/).map(({ props }) => props.children);

test('opening a sheet again updates it, and leaving its screen closes it', () => {
  renderWithProviders(<SheetHost />);
  act(() => openSheet('addToCart', { name: 'a sofa' }));
  act(() => openSheet('addToCart', { name: 'a lamp' }));
  expect(getOpenSheets()).toEqual(['Added a lamp']);

  act(() => notifyNavigation());
  expect(getOpenSheets()).toHaveLength(1);
  screenKey = 'cart';
  act(() => notifyNavigation());
  expect(getOpenSheets()).toEqual([]);
});

test('a sheet that opens automatically waits until no other overlay is open', () => {
  const renderPage = (isModalOpen: boolean) => (
    <>
      <Modal visible={isModalOpen} label="Map" />
      <SheetHost />
    </>
  );
  renderWithProviders(renderPage(true));
  act(() => openSheet('contactDetails'));
  expect(getOpenSheets()).toEqual([]);
  jest.useFakeTimers();
  screen.rerender(renderPage(false));
  act(() => void jest.advanceTimersByTime(1000));
  jest.useRealTimers();
  expect(getOpenSheets()).toEqual(['How can we reach you?']);
});

import { act } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { goBack, goHome, navigate, push, resetTo } from '#/core/routes';

import { container } from './container';
import { Navigator } from './Navigator';

// Only the way between the screens counts here.
jest.mock('./tabs/screens', () => ({ tabScreen: () => ({ screen: MockScreen }) }));
jest.mock('./routes', () => ({
  routeOptions: {},
  darkScreens: [],
  customerDataScreens: [],
  routes: {
    SPLASH_SCREEN: MockScreen,
    App: require('./tabs/BottomTabs').BottomTabs,
    'Ideas Screen': MockScreen,
    PLP: MockScreen,
    PDP: MockScreen,
  },
}));
function MockScreen() {
  return null;
}

/** What is open, the latest last, with the chosen tab. */
const open = () =>
  container.getRootState()?.routes.map(({ name, params, state }) => {
    const tab = state?.routes[state.index ?? 0]?.name;
    return [name, tab ?? params].filter(Boolean);
  });

test.each([
  ['en', 'Home', 'Cart'],
  ['ar', 'المنزل', 'عربة التسوق'],
])('screens open each other by name (%s)', async (language, home, cart) => {
  const app = renderWithProviders(<Navigator />, language);
  await act(async () => resetTo('App'));
  expect(open()).toEqual([['App', home]]);

  await act(async () => container.navigate(cart as never));
  await act(async () => push('PDP', { productId: '1' }));
  await act(async () => push('PDP', { productId: '2' }));
  // The second half of a double tap.
  await act(async () => push('PDP', { productId: '2' }));
  await act(async () => navigate('Ideas Screen', { id: 'a' }));
  await act(async () => push('PLP', {}));
  await act(async () => navigate('Ideas Screen', { id: 'b' }));
  expect(open()).toEqual([
    ['App', cart],
    ['PDP', { productId: '1' }],
    ['PDP', { productId: '2' }],
    ['Ideas Screen', { id: 'b' }],
  ]);

  // A list under another page stays where it is.
  await act(async () => push('PLP', { query: 'beds' }));
  await act(async () => push('PDP', { productId: '3' }));
  await act(async () => navigate('PLP', { query: 'lamps' }));
  await act(async () => navigate('PLP', { query: 'rugs' }));
  expect(open()?.slice(4)).toEqual([
    ['PLP', { query: 'beds' }],
    ['PDP', { productId: '3' }],
    ['PLP', { query: 'rugs' }],
  ]);

  await act(async () => goBack());
  expect(open()).toHaveLength(6);
  await act(async () => goHome());
  expect(open()).toEqual([['App', home]]);
  app.unmount();
});

import { act, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { goBack, goHome, navigate, push, resetTo } from '#/core/routes';
import { device } from '#/platform/device';

import { container } from './container';
import { Navigator } from './Navigator';

// Mocks the screens, because only the navigation is tested.
jest.mock('./tabs/screens', () => ({ getTabScreen: () => ({ screen: MockScreen }) }));
jest.mock('./routes', () => ({
  routeOptions: { PLP: { headerShown: true, title: 'Beds' } },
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

/** The open screens from bottom to top, each with its selected tab or its params. */
const getOpenScreens = () =>
  container.getRootState()?.routes.map(({ name, params, state }) => {
    const tab = state?.routes[state.index ?? 0]?.name;
    return [name, tab ?? params].filter(Boolean);
  });

test.each([
  ['en', 'Home', 'Cart'],
  ['ar', 'المنزل', 'عربة التسوق'],
])('navigating opens, reuses and closes screens (%s)', async (language, home, cart) => {
  const app = renderWithProviders(<Navigator />, language);
  await act(async () => resetTo('App'));
  expect(getOpenScreens()).toEqual([['App', home]]);

  await act(async () => container.navigate(cart as never));
  await act(async () => push('PDP', { productId: '1' }));
  // A double tap.
  await act(async () => {
    push('PDP', { productId: '2' });
    push('PDP', { productId: '2' });
  });
  await act(async () => navigate('Ideas Screen', { id: 'a' }));
  await act(async () => push('PLP', {}));
  await act(async () => navigate('Ideas Screen', { id: 'b' }));
  expect(getOpenScreens()).toEqual([
    ['App', cart],
    ['PDP', { productId: '1' }],
    ['PDP', { productId: '2' }],
    ['Ideas Screen', { id: 'b' }],
  ]);

  // Only a list on top of the stack is reused.
  await act(async () => push('PLP', { query: 'beds' }));
  await act(async () => push('PDP', { productId: '3' }));
  await act(async () => navigate('PLP', { query: 'lamps' }));
  await act(async () => navigate('PLP', { query: 'rugs' }));
  expect(getOpenScreens()?.slice(4)).toEqual([
    ['PLP', { query: 'beds' }],
    ['PDP', { productId: '3' }],
    ['PLP', { query: 'rugs' }],
  ]);

  await act(async () => goBack());
  expect(getOpenScreens()).toHaveLength(6);
  await act(async () => goHome());
  expect(getOpenScreens()).toEqual([['App', home]]);
  app.unmount();
});

test('screens still open if Android closes the previous window after opening a new one', async () => {
  const previousWindow = renderWithProviders(<Navigator />);
  renderWithProviders(<Navigator />);
  previousWindow.unmount();
  await act(async () => push('PDP', { productId: '1' }));
  expect(getOpenScreens()).toContainEqual(['PDP', { productId: '1' }]);
});

test('Android doesn’t use the native header, which hides Arabic titles', async () => {
  jest.replaceProperty(device, 'os', 'android');
  renderWithProviders(<Navigator />, 'ar');
  await act(async () => resetTo('PLP', {}));
  screen.getByText('Beds');
});

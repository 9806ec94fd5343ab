import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import type { PageRow } from '#/core/records/content';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { clearPages, selectPageState } from '#/core/store/landing';
import { setScreenSettings } from '#/core/store/screen';
import { Gradient } from '#/platform/gradient';
import { getHomePage } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import { HomeScreen } from './HomeScreen';
import { LandingPageScreen } from './LandingPageScreen';
import { renderRow } from './renderRow';
import { getShipmentsToShow } from './backgroundSync/useRefreshShipments';
import { getPageStats } from './usePageAnalytics';

const { faults } = testBackend();

const Stack = createNativeStackNavigator<{ App: undefined; LandingPage: { pageId: string } }>();

const open = (name: 'App' | 'LandingPage', pageId = '') =>
  renderWithProviders(
    <NavigationContainer>
      <Stack.Navigator initialRouteName={name}>
        <Stack.Screen name="App" component={HomeScreen} />
        <Stack.Screen name="LandingPage" component={LandingPageScreen} initialParams={{ pageId }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

test('if the page fails to load after changing country, "Try again" replaces the previous country’s page', async () => {
  store.dispatch(setCountry('ae'));
  open('App');
  await screen.findByText('Shop by category');

  faults.set({ service: 'content', kind: 'down' });
  act(() => void store.dispatch(setCountry('bh')));
  const retry = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText('Shop by category')).toBeNull();

  faults.clear();
  fireEvent.press(retry);
  await screen.findByText('Shop by category');
  expect(
    selectPageState(store.getState(), { pageId: 'BH Home Page', language: 'en' }).page,
  ).toBeDefined();
});

test('the home page reloads after "Try again" on another screen has cleared all pages', async () => {
  open('App');
  await screen.findByText('Shop by category');
  act(() => void store.dispatch(clearPages()));
  expect(screen.queryByText('Shop by category')).toBeNull();
  await screen.findByText('Shop by category');
});

test('a home page that failed to load also reloads after all pages were cleared', async () => {
  faults.set({ service: 'content', kind: 'down' });
  open('App');
  await screen.findByRole('button', { name: 'Try again' });
  faults.clear();
  act(() => void store.dispatch(clearPages()));
  await screen.findByText('Shop by category');
});

test.each(['summer-sale', '/landing/summer-sale?utm_source=mail'])(
  'a landing page opens from "%s"',
  async (pageId) => {
    open('LandingPage', pageId);
    await screen.findByText('Shop by discount');
  },
);

test('a missing landing page links to the home page, and one that failed to load offers a retry', async () => {
  open('LandingPage', 'summer-1998');
  await screen.findByRole('button', { name: 'BACK TO HOME' });
  expect(screen.getByRole('header')).toHaveProp('aria-level', 1);
  screen.unmount();
  faults.set({ service: 'content', kind: 'empty' });
  open('LandingPage', 'winter-1998');
  await screen.findByRole('button', { name: 'Try again' });
});

describe('a row', () => {
  const show = (rowData: PageRow) =>
    renderWithProviders(
      <>{renderRow({ rowData, rowIndex: 0, screenName: 'Home Screen', width: 390 })}</>,
    );
  const widgets = [{ title: 'Sofas' }, { title: 'Beds', isDisplayInMobile: false }];

  test('from another country’s page shows prices in the local currency', async () => {
    store.dispatch(setCountry('om'));
    const { data: page } = await getHomePage({ pageId: 'summer-sale', language: 'en' });
    const row = page?.selectRows?.find(({ csProducts }) => csProducts?.length);
    show(row as PageRow);
    await screen.findAllByText(/^OMR/);
    expect(screen.queryByText(/^AED/)).toBeNull();
  });

  test('respects "isDisplayInMobile" for itself and its widgets', () => {
    show({ type: 'ImageGrid', widgets });
    screen.getByLabelText('Sofas');
    expect(screen.queryByLabelText('Beds')).toBeNull();
    screen.unmount();
    show({ type: 'ImageGrid', widgets, isDisplayInMobile: false });
    expect(screen.queryByLabelText('Sofas')).toBeNull();
  });

  test('with invalid data doesn’t break the others', () => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    const row = { rowIndex: 0, screenName: 'Home Screen', width: 390 } as const;
    renderWithProviders(
      <>
        {renderRow({ ...row, rowData: { type: 'ImageGrid', widgets: 'Beds' as never } })}
        {renderRow({ ...row, rowData: { type: 'ImageGrid', widgets } })}
      </>,
    );
    screen.getByLabelText('Sofas');
    consoleError.mockRestore();
  });

  test.each([
    [['#FFF', '#f3ede2'], true],
    [['#FFF'], false],
    [['#FFF', 'white'], false],
    [['#FFF', '#F3EDE2FF'], false],
  ])('with the colours %j renders a gradient: %s', (colors, hasGradient) => {
    const component = { componentName: 'Page', componentData: {}, config: { showGradient: true } };
    const home = { screenName: 'Home Screen', componentsCollection: { items: [component] } };
    store.dispatch(setScreenSettings({ screensCollection: { items: [home] } }));
    show({
      type: 'ImageGrid',
      widgets,
      widgetContainerGradientStyleMobile: { background: { colors } },
    });
    expect(screen.UNSAFE_queryAllByType(Gradient)).toHaveLength(hasGradient ? 1 : 0);
  });
});

test('page analytics count the rows by type, including hidden ones', () => {
  const types = ['ImageScroller', 'ImageScroller', 'ImageScrollerWithPadding', 'BannerCarousel'];
  const selectRows = types.map((type) => ({ type, isDisplayInMobile: false }));
  expect(getPageStats({ pageName: 'Sale', selectRows })).toMatchObject({
    page_name: 'Sale',
    number_of_rows: 4,
    number_of_image_scroller: 2,
    number_of_banner_carousel: 1,
    number_of_image_grids: 0,
  });
});

test('the shipment strip drops delivered shipments after some days, and keeps overdue ones', () => {
  const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
  const shipment = (OrderNumber: string, deliveryDate?: string, statusCode = 'delivered') => ({
    OrderNumber,
    deliveryDate,
    trackingInfo: [{ statusCode }],
  });
  const shown = getShipmentsToShow(
    [
      shipment('yesterday', daysAgo(1)),
      shipment('long ago', daysAgo(3)),
      shipment('late', daysAgo(3), 'start_trip'),
      shipment('no day yet', undefined, 'confirmed'),
      shipment('unknown step', daysAgo(0), 'lost'),
    ],
    2,
  );
  expect(shown.map(({ OrderNumber }) => OrderNumber)).toEqual(['yesterday', 'late', 'no day yet']);
});

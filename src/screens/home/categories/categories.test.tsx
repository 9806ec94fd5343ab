import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders, renderScreen } from '#/components/testing';
import type { PageRow, PageTab, PageWidget } from '#/core/records/content';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { Video } from '#/platform/video';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import { CategoriesImageGrid } from './CategoriesImageGrid';
import { CategoriesScreen } from './CategoriesScreen';
import { CategoryRows } from './CategoryRows';
import { handleTabPress, handleTilePress } from './pressHandlers';

const { faults } = testBackend();

/** Arguments of the last navigation. */
let opened: unknown[] | undefined;
const recordNavigation = (...to: unknown[]) => void (opened = to);
registerNavigator({ push: recordNavigation, navigate: recordNavigation } as unknown as Navigator);

const show = (Screen: () => React.ReactNode) => renderScreen('Categories', Screen);

const tab = (name: string) => screen.findByRole('tab', { name });
const trail = () => store.getState().analytic.trackData;

beforeEach(() => {
  opened = undefined;
  store.dispatch(setCountry('ae'));
});

test('selecting a category tab shows its content, unless the tab links to another page', async () => {
  await getScreensAndSettings({ country: 'ae', language: 'en-US' });
  show(CategoriesScreen);
  expect(await tab('Living Room')).toBeSelected();
  await screen.findByRole('button', { name: 'Sofas' });
  screen.getByText('Brands we love');

  fireEvent.press(await tab('Bedroom'));
  await screen.findByRole('button', { name: 'Beds' });
  expect(screen.queryByRole('button', { name: 'Sofas' })).toBeNull();
  expect(screen.queryByText('Brands we love')).toBeNull();

  fireEvent.press(await tab('Summer Sale'));
  expect(opened).toEqual(['LandingPage', { pageId: 'summer-sale', isLandingPage: true }]);
  expect(await tab('Bedroom')).toBeSelected();
});

test('"Try again" reloads categories that failed to load', async () => {
  faults.set({ service: 'content', kind: 'down' });
  act(() => void store.dispatch(setCountry('qa')));
  show(CategoriesScreen);
  const retry = await screen.findByRole('button', { name: 'Try again' });
  faults.clear();
  fireEvent.press(retry);
  expect(await tab('Living Room')).toBeSelected();
});

const list = (plpCategoryId: string) => ['PLP', expect.objectContaining({ plpCategoryId })];

test.each<[string, string | undefined, unknown[] | undefined, object]>([
  [
    'a landing page',
    'https://shop.example/ae/en/landing/spring-sale',
    ['LandingPage', { pageId: 'spring-sale', isLandingPage: true }],
    { target: 'LandingPage' },
  ],
  [
    'a product',
    '/p/sofa-123',
    ['PDP', { urlKey: 'sofa-123', via: 'category page' }],
    { target: 'PDP', target_name: 'sofa-123' },
  ],
  [
    'a list',
    '/c/furniture/sofas',
    list('furniture/sofas'),
    { target: 'PLP', target_name: 'furniture/sofas' },
  ],
  ['a bare list', 'sofas', list('sofas'), { target: 'PLP', target_name: 'sofas' }],
  ['nothing without a link', undefined, undefined, { target: 'PLP' }],
])('a linked tab opens %s', (_case, targetLink, destination, expectedTrail) => {
  handleTabPress({ title: 'Offers', targetLink, extraData: { independentLink: true } });
  expect(opened).toEqual(destination);
  expect(trail()).toEqual({ source: 'category', source_name: 'Offers', ...expectedTrail });
});

test.each<[PageWidget, unknown[], object]>([
  [{ targetMode: 'PLP', targetLink: '/sofas' }, list('/sofas'), { target: 'PLP' }],
  [{ targetMode: 'PDP', targetLink: '/sofa-1' }, ['PDP', { urlKey: '/sofa-1' }], { target: 'PDP' }],
  [
    { targetMode: 'Landing Page', targetLink: '/landing/summer' },
    ['LandingPage', expect.objectContaining({ pageId: '/landing/summer' })],
    {},
  ],
])(
  'the tile %j opens its target and stores the navigation trail',
  (widget, destination, expectedTrail) => {
    handleTilePress({ title: 'Sofas', ...widget });
    expect(opened).toEqual(destination);
    const target_name = widget.targetLink;
    expect(trail()).toEqual({
      source: 'category',
      source_name: 'Sofas',
      target_name,
      ...expectedTrail,
    });
  },
);

test('pressing its title expands and collapses a group of images', () => {
  const group: PageRow = { title: 'Seats', widgets: [{ title: 'Sofas' }, { title: 'Stools' }] };
  renderWithProviders(
    <CategoriesImageGrid rowData={{ ...group, ctgryExpanded: false }} width={275} />,
  );
  const title = screen.getByRole('button', { name: 'Seats' });
  expect(screen.queryByText('Sofas')).toBeNull();
  fireEvent.press(title);
  screen.getByText('Sofas');
  fireEvent.press(title);
  expect(screen.queryByText('Sofas')).toBeNull();
});

test('only the first banner row with a video plays it', async () => {
  const banner = (rowName: string, videoUrl?: string): PageRow => ({
    type: 'BannerCarousel',
    rowName,
    widgets: [
      {
        videoUrl,
        media: { fields: { file: { url: '//a', details: { image: { width: 2, height: 1 } } } } },
      },
    ],
  });
  const category: PageTab = {
    selectRows: [banner('still'), banner('first', 'walk'), banner('second', 'turn')],
  };
  show(() => <CategoryRows tab={category} />);
  await screen.findAllByRole('button');
  const videos = screen.UNSAFE_getAllByType(Video);
  expect(videos.map(({ props }) => props.source)).toEqual(['https:walk']);
});

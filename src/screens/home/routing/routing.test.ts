import type { PageWidget } from '#/core/records/content';
import { type Navigator, registerNavigator } from '#/core/routes';
import { registerSheetHost } from '#/core/sheets';
import { store } from '#/core/store';
import { setCurrentViewableRowsIndexes } from '#/core/store/analytic';
import { wait } from '#/core/wait';
import { browser } from '#/platform/browser';
import { queueRecord } from '#/platform/collector';
import { handleNavigateToPlpPush } from '#/screens/catalogue/actions/openList';

import {
  generalBannerPressHandler,
  onPressBannerHandler,
  onPressBannerHandlerV2,
  onPressViewAllHandler,
  reportPromotionInView,
} from '.';

jest.mock('#/platform/browser', () => ({ browser: { open: jest.fn() } }));

/** Arguments of the last navigation. */
let opened: unknown[] | undefined;
const recordNavigation = (...to: unknown[]) => void (opened = to);

registerNavigator({
  push: recordNavigation,
  navigate: recordNavigation,
  goHome: () => recordNavigation('home'),
} as unknown as Navigator);
registerSheetHost(recordNavigation);
jest
  .mocked(browser.open)
  .mockImplementation(async (address) => recordNavigation('browser', address));

const screenName = 'Home Screen';
const rowData = { type: 'BannerCarousel', rowName: 'hero' };
const press = (widget: PageWidget) =>
  ({ widget, rowData, screenName, rowIndex: 2, widgetIndex: 1 }) as const;

const list = (link: string) => ['PLP', expect.objectContaining({ plpCategoryId: link })];

beforeEach(() => (opened = undefined));

test.each<[string, PageWidget, unknown[] | undefined]>([
  ['a list', { targetMode: 'PLP', targetLink: '/sofas' }, list('/sofas')],
  ['a list without a link', { targetMode: 'PLP' }, undefined],
  ['a product', { targetMode: 'PDP', targetLink: '/sofa-1' }, ['PDP', { urlKey: '/sofa-1' }]],
  [
    'a landing page',
    { targetMode: 'Landing Page', targetLink: 'summer' },
    ['LandingPage', { pageId: 'summer', isLandingPage: true }],
  ],
  [
    'a form',
    { targetMode: 'Popup', targetLink: '/enquiry?leadType=kitchen&x=1' },
    ['enquiry', { leadType: 'kitchen' }],
  ],
  ['the home page', { targetMode: 'Home' }, ['home']],
  [
    'a web page',
    { targetType: 'external', targetMode: 'PLP', targetLink: 'https://shop.example' },
    ['browser', 'https://shop.example'],
  ],
  [
    'a list if the target mode is unknown',
    { targetMode: 'AR', targetLink: '/sofas' },
    list('/sofas'),
  ],
])('a widget opens %s', (_case, widget, destination) => {
  for (const handler of [onPressBannerHandler, onPressBannerHandlerV2, generalBannerPressHandler]) {
    opened = undefined;
    handler(press(widget));
    expect(opened).toEqual(destination);
  }
});

test('opening a list or product stores the navigation trail, and other pages don’t overwrite it', () => {
  const source = { source: 'home', source_name: 'sale', source_type: 'BannerCarousel' };
  const trail = () => store.getState().analytic.trackData;
  onPressBannerHandler(press({ widgetName: 'sale', targetMode: 'PLP', targetLink: '/sofas' }));
  expect(trail()).toEqual({ ...source, target: 'PLP', target_name: '/sofas' });
  generalBannerPressHandler(press({ widgetName: 'sale', targetMode: 'PDP', targetLink: '/s-1' }));
  expect(trail()).toEqual({ ...source, target: 'PDP' });
  onPressBannerHandler(press({ widgetName: 'news', targetMode: 'Landing Page' }));
  expect(trail()).toEqual({ ...source, target: 'PDP' });
});

test.each<[string, unknown[]]>([
  ['/sofa-1?targetMode=PDP', ['PDP', { urlKey: '/sofa-1' }]],
  ['/sofas?targetMode=Home', list('/sofas')],
  ['https://shop.example/a', ['browser', 'https://shop.example/a']],
])('the link %s overrides the target mode of its banner', (targetLink, destination) => {
  onPressBannerHandlerV2(press({ targetMode: 'Landing Page', targetLink }));
  expect(opened).toEqual(destination);
});

test('a widget sets the title, filters and first product of its list', () => {
  const targetLink = 'sofas?ft_color=red&promoSku=123';
  onPressBannerHandler(press({ title: 'Red sofas', targetLink }));
  expect(opened).toEqual([
    'PLP',
    {
      plpCategoryId: targetLink,
      plpCategoryName: 'Red sofas',
      previous_screen: screenName,
      _sku: '123',
      completeUrlObj: { query: { ft_color: 'red', promoSku: '123' } },
    },
  ]);
  handleNavigateToPlpPush({ plpCategoryId: '' });
  expect(opened).toHaveLength(2);
});

test('"View All" opens the browser only if the target type is "External"', () => {
  const buttonUrl = 'https://shop.example';
  onPressViewAllHandler({ buttonUrl, buttonTargetType: 'External' }, screenName);
  expect(opened).toEqual(['browser', buttonUrl]);
  onPressViewAllHandler({ buttonUrl: '/sofas', buttonTargetType: 'external' }, screenName);
  expect(opened).toEqual(list('/sofas'));
});

test('a promotion reports one impression, once its row is visible, and one click', async () => {
  const promotion = press({ widgetName: 'sale', mobile_media: { sys: { id: 'promo-1' } } });
  reportPromotionInView(promotion);
  store.dispatch(setCurrentViewableRowsIndexes([1, 2]));
  reportPromotionInView({ ...promotion, screenName: 'Category Screen' });
  reportPromotionInView(promotion);
  reportPromotionInView({ ...promotion, rowIndex: 1 });

  onPressBannerHandler({ ...promotion, enablePromotionClicks: false });
  onPressBannerHandler(promotion);
  onPressBannerHandlerV2({ ...promotion, screenName: 'LandingPage' });

  await wait(50);
  const marketing = jest
    .mocked(queueRecord)
    .mock.calls.filter(([party]) => party === 'marketing')
    .map(([, record]) => record);
  const params = { promotion_id: 'promo-1', promotion_name: 'sale', creative_slot: 'slot2_1' };
  expect(marketing).toMatchObject([
    { event: 'Promotions_Impressions', payload: params },
    { event: 'Promotion_Clicks', payload: { ...params, location_id: screenName } },
  ]);
});

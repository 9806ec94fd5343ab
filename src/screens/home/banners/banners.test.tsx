import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderScreen } from '#/components/testing';
import type { PageRow, PageWidget } from '#/core/records/content';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCurrentViewableRowsIndexes } from '#/core/store/analytic';
import { setScreenSettings } from '#/core/store/screen';
import { Video } from '#/platform/video';

import { rowComponents } from '../rowComponents';

const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);

function show(...rows: PageRow[]) {
  const Page = () =>
    rows.map((rowData, rowIndex) => {
      const Widget = rowComponents[rowData.type ?? '']!;
      const props = { rowData, rowIndex, screenName: 'Home Screen', width: 390 } as const;
      return <Widget key={rowIndex} {...props} />;
    });
  renderScreen('Page', Page);
  bringIntoView(...rows.keys());
}

const bringIntoView = (...rows: number[]) =>
  act(() => void store.dispatch(setCurrentViewableRowsIndexes(rows)));

const imageWidget = (title: string, overrides?: PageWidget): PageWidget => ({
  title,
  mobile_media: {
    sys: { id: title },
    fields: { file: { url: '//a/b.webp', details: { image: { width: 1000, height: 500 } } } },
  },
  ...overrides,
});

const videoWidget = (title: string, overrides?: PageWidget) =>
  imageWidget(title, { mobileVideoUrl: title, enableMuteButtonForVideo: true, ...overrides });

const getVideos = () => screen.UNSAFE_queryAllByType(Video).map(({ props }) => props);
const getPlaying = () =>
  getVideos().flatMap(({ paused, source }) => (paused ? [] : String(source).replace('https:', '')));
const finishLoading = (index = 0) =>
  act(() => void getVideos()[index]?.onLoad?.({ width: 720, height: 720 }));

const getUnmuteButtons = () => screen.queryAllByRole('button', { name: 'Unmute' });

const hero = (...widgets: PageWidget[]): PageRow => ({ type: 'BannerCarousel', widgets });
const contained = (...widgets: PageWidget[]): PageRow => ({ type: 'ContainBanner', widgets });

function setConfig(config: Record<string, unknown>) {
  const component = { componentName: 'Page', componentData: {}, config };
  const home = { screenName: 'Home Screen', componentsCollection: { items: [component] } };
  store.dispatch(setScreenSettings({ screensCollection: { items: [home] } }));
}

beforeEach(() => {
  navigate.mockClear();
  jest.useFakeTimers();
  setConfig({ showVideo: true });
});
afterEach(() => jest.useRealTimers());

test('autoplay advances the slides, and only the current slide plays its video', () => {
  const slides = hero(imageWidget('Sofas'), videoWidget('walk'), imageWidget('Beds'));
  show({ ...slides, isAutoPlay: true, autoPlayInterval: 4000 });
  expect(getVideos()).toEqual([]);
  act(() => void jest.advanceTimersByTime(5000));
  expect(getPlaying()).toEqual(['walk']);
  act(() => void jest.advanceTimersByTime(5000));
  expect(getVideos()).toEqual([]);
  act(() => void jest.advanceTimersByTime(20000));
  screen.getByRole('button', { name: 'Beds' });
});

test('a right-to-left row starts with its last slide', () => {
  show({ ...hero(imageWidget('Sofas'), videoWidget('walk')), isRTL: true, isAutoPlay: true });
  expect(getPlaying()).toEqual(['walk']);
  act(() => void jest.advanceTimersByTime(4000));
  expect(getVideos()).toEqual([]);
});

test('a video starts muted, pauses off screen and falls back to its image if it fails', () => {
  show(hero(videoWidget('walk')));
  expect(getUnmuteButtons()).toEqual([]);
  finishLoading();
  expect(getVideos()).toMatchObject([{ muted: true, paused: false }]);
  fireEvent.press(getUnmuteButtons()[0]!);
  expect(getVideos()).toMatchObject([{ muted: false, paused: false }]);

  bringIntoView();
  expect(getPlaying()).toEqual([]);
  bringIntoView(0);
  expect(getPlaying()).toEqual(['walk']);

  act(() => void getVideos()[0]!.onError!(new Error('gone')));
  expect(getVideos()).toEqual([]);
  screen.getByRole('button', { name: 'walk' });
});

test('a banner with buttons can’t be pressed itself', () => {
  const buttons = [{ fields: { buttonText: 'Shop outdoor', buttonUrl: '/outdoor' } }];
  show(hero(imageWidget('Terrace', { targetLink: '/terrace', buttons })));
  expect(screen.queryByRole('button', { name: 'Terrace' })).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Shop outdoor' }));
  const list = expect.objectContaining({ plpCategoryId: '/outdoor' });
  expect(navigate).toHaveBeenLastCalledWith('PLP', list);
});

test.each([
  ['a button for each link', { targetLinkPercentage: 30, targetLink2Percentage: '70' }, 2],
  ['one button if a share is 0', { targetLinkPercentage: 30, targetLink2Percentage: 0 }, 1],
  ['one button without shares', {}, 1],
])('a banner with two links has %s', (_case, shares, count) => {
  const links = { targetLink: '/old', targetLinkNew: '/sofas', targetLink2: '/beds' };
  const widget = imageWidget('Rooms', { ...links, ...shares });
  show(hero(widget), { type: 'ImageGrid', widgets: [widget] });
  const buttons = screen.getAllByRole('button', { name: /^Rooms/ });
  buttons.forEach((button) => fireEvent.press(button));
  const opened = navigate.mock.calls.map(([, { plpCategoryId }]) => plpCategoryId);
  const expected = count === 2 ? ['/sofas', '/beds'] : ['/sofas'];
  expect(opened).toEqual([...expected, ...expected]);
  if (count === 2) expect(buttons[1]).toHaveStyle({ flex: 70 });
});

test('a carousel shows no slides if the size of the first image is unknown', () => {
  show({ ...hero({ title: 'Sofas' }, imageWidget('Beds')), title: 'Rooms' });
  screen.getByText('Rooms');
  expect(screen.queryByRole('button')).toBeNull();
});

describe('a contained banner', () => {
  test('shows a video instead of its slides, if videos are enabled', () => {
    const row = contained(imageWidget('Sofas'), videoWidget('walk'));
    show(row);
    expect(getPlaying()).toEqual(['walk']);
    expect(screen.queryByRole('button', { name: 'Sofas' })).toBeNull();
    screen.unmount();

    setConfig({ showVideo: false });
    show(row);
    expect(getVideos()).toEqual([]);
    screen.getByRole('button', { name: 'Sofas' });
  });

  test('plays its video once, unless it’s set to repeat', () => {
    show(contained(videoWidget('once')));
    finishLoading();
    act(() => void getVideos()[0]!.onEnd!());
    expect(getPlaying()).toEqual([]);
    screen.unmount();

    show(contained(videoWidget('again', { isRepeat: true })));
    expect(getVideos()).toMatchObject([{ loop: true }]);
  });

  test('mutes the other rows when its sound is turned on', () => {
    show(contained(videoWidget('first')), contained(videoWidget('second')));
    finishLoading(0);
    finishLoading(1);
    const getSound = () => getVideos().map(({ muted }) => !muted);
    fireEvent.press(getUnmuteButtons()[0]!);
    expect(getSound()).toEqual([true, false]);
    fireEvent.press(getUnmuteButtons()[0]!);
    expect(getSound()).toEqual([false, true]);
  });
});

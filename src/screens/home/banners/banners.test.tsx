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
      const place = { rowData, rowIndex, screenName: 'Home Screen', width: 390 } as const;
      return <Widget key={rowIndex} {...place} />;
    });
  renderScreen('Page', Page);
  bringIntoView(...rows.keys());
}

const bringIntoView = (...rows: number[]) =>
  act(() => void store.dispatch(setCurrentViewableRowsIndexes(rows)));

const picture = (title: string, more?: PageWidget): PageWidget => ({
  title,
  mobile_media: {
    sys: { id: title },
    fields: { file: { url: '//a/b.webp', details: { image: { width: 1000, height: 500 } } } },
  },
  ...more,
});

const film = (title: string, more?: PageWidget) =>
  picture(title, { mobileVideoUrl: title, enableMuteButtonForVideo: true, ...more });

const films = () => screen.UNSAFE_queryAllByType(Video).map(({ props }) => props);
const playing = () =>
  films().flatMap(({ paused, source }) => (paused ? [] : String(source).replace('https:', '')));
const load = (place = 0) => act(() => void films()[place]?.onLoad?.({ width: 720, height: 720 }));

const turnSoundOn = () => screen.queryAllByRole('button', { name: 'Unmute' });

const hero = (...widgets: PageWidget[]): PageRow => ({ type: 'BannerCarousel', widgets });
const contained = (...widgets: PageWidget[]): PageRow => ({ type: 'ContainBanner', widgets });

function withSwitches(config: Record<string, unknown>) {
  const component = { componentName: 'Page', componentData: {}, config };
  const home = { screenName: 'Home Screen', componentsCollection: { items: [component] } };
  store.dispatch(setScreenSettings({ screensCollection: { items: [home] } }));
}

beforeEach(() => {
  jest.useFakeTimers();
  withSwitches({ showVideo: true });
});
afterEach(() => jest.useRealTimers());

test('slides take turns, and the film of the one that shows plays', () => {
  const slides = hero(picture('Sofas'), film('walk'), picture('Beds'));
  show({ ...slides, isAutoPlay: true, autoPlayInterval: 4000 });
  expect(films()).toEqual([]);
  act(() => void jest.advanceTimersByTime(5000));
  expect(playing()).toEqual(['walk']);
  act(() => void jest.advanceTimersByTime(5000));
  expect(films()).toEqual([]);
  act(() => void jest.advanceTimersByTime(20000));
  screen.getByRole('button', { name: 'Beds' });
});

test('a row that reads from the right begins with its last slide', () => {
  show({ ...hero(picture('Sofas'), film('walk')), isRTL: true, isAutoPlay: true });
  expect(playing()).toEqual(['walk']);
  act(() => void jest.advanceTimersByTime(4000));
  expect(films()).toEqual([]);
});

test('a film starts without sound, rests out of view, and gives way to its picture', () => {
  show(hero(film('walk')));
  expect(turnSoundOn()).toEqual([]);
  load();
  expect(films()).toMatchObject([{ muted: true, paused: false }]);
  fireEvent.press(turnSoundOn()[0]!);
  expect(films()).toMatchObject([{ muted: false, paused: false }]);

  bringIntoView();
  expect(playing()).toEqual([]);
  bringIntoView(0);
  expect(playing()).toEqual(['walk']);

  act(() => void films()[0]!.onError!(new Error('gone')));
  expect(films()).toEqual([]);
  screen.getByRole('button', { name: 'walk' });
});

test('of several films in view the one that came last plays', () => {
  show(hero(film('first')), hero(film('second')));
  bringIntoView(0);
  expect(playing()).toEqual(['first']);
  bringIntoView(0, 1);
  expect(playing()).toEqual(['second']);
  bringIntoView(0);
  expect(playing()).toEqual(['first']);
});

test('with buttons on it, only they lead somewhere', () => {
  const buttons = [{ fields: { buttonText: 'Shop outdoor', buttonUrl: '/outdoor' } }];
  show(hero(picture('Terrace', { targetLink: '/terrace', buttons })));
  expect(screen.queryByRole('button', { name: 'Terrace' })).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Shop outdoor' }));
  const list = expect.objectContaining({ plpCategoryId: '/outdoor' });
  expect(navigate).toHaveBeenLastCalledWith('PLP', list);
});

test('pictures of unknown size leave their row without slides', () => {
  show({ ...hero({ title: 'Sofas' }, picture('Beds')), title: 'Rooms' });
  screen.getByText('Rooms');
  expect(screen.queryByRole('button')).toBeNull();
});

describe('a contained banner', () => {
  test('shows a film in place of all its slides, where films are wanted', () => {
    const row = contained(picture('Sofas'), film('walk'));
    show(row);
    expect(playing()).toEqual(['walk']);
    expect(screen.queryByRole('button', { name: 'Sofas' })).toBeNull();
    screen.unmount();

    withSwitches({ showVideo: false });
    show(row);
    expect(films()).toEqual([]);
    screen.getByRole('button', { name: 'Sofas' });
  });

  test('plays its film once, unless it repeats', () => {
    show(contained(film('once')));
    load();
    act(() => void films()[0]!.onEnd!());
    expect(playing()).toEqual([]);
    screen.unmount();

    show(contained(film('again', { isRepeat: true })));
    expect(films()).toMatchObject([{ loop: true }]);
  });

  test('has sound in one row at a time', () => {
    show(contained(film('first')), contained(film('second')));
    load(0);
    load(1);
    const sound = () => films().map(({ muted }) => !muted);
    fireEvent.press(turnSoundOn()[0]!);
    expect(sound()).toEqual([true, false]);
    fireEvent.press(turnSoundOn()[0]!);
    expect(sound()).toEqual([false, true]);
  });
});

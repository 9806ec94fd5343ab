import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, StyleSheet } from 'react-native';

import { renderWithProviders } from '#/components/testing';
import type { PageRow, PageWidget } from '#/core/records/content';
import { type Navigator, registerNavigator } from '#/core/routes';

import type { RowProps } from '../contentTypes';
import { rowComponents } from '../rowComponents';

const navigate = jest.fn();
registerNavigator({ navigate } as unknown as Navigator);

const renderRow = (row: RowProps) => {
  const Widget = rowComponents[row.rowData.type ?? ''];
  return Widget && <Widget {...row} renderRow={renderRow} />;
};

const show = (rowData: PageRow) =>
  renderWithProviders(
    <>{renderRow({ rowData, rowIndex: 0, screenName: 'Home Screen', width: 390 })}</>,
  );

const createWidgets = (sizes: (number | undefined)[]): PageWidget[] =>
  sizes.map((columnSizeMobile, index) => ({ title: `Image ${index}`, columnSizeMobile }));

const getWidths = () =>
  screen
    .getAllByRole('button', { name: /^Image/ })
    .map(({ props }) => StyleSheet.flatten(props.style).width);

test.each<[string, PageRow, number[]]>([
  [
    'a scroller fits three tiles and part of the next by default',
    { type: 'ImageScroller' },
    [105, 105],
  ],
  [
    'a scroller fits the configured number of tiles',
    { type: 'ImageScroller', gridSizeMobile: 2 },
    [161.1, 161.1],
  ],
  [
    'a grid divides its width by the number of columns',
    { type: 'ImageGrid', gridSizeMobile: 2 },
    [183, 183],
  ],
  [
    'a grid respects its side margins and gap',
    {
      type: 'ImageGrid',
      gridSizeMobile: 3,
      gapBetweenItemsForMobile: 4,
      widgetContainerStyleApp: { marginHorizontal: 16 },
    },
    [116.66, 116.66],
  ],
])('%s', (_case, row, expected) => {
  show({ ...row, widgets: createWidgets([undefined, undefined]) });
  expect(getWidths()).toEqual(expected);
});

test('column sizes are in twelfths, for widgets and for the images nested in them', () => {
  const [half, ...others] = createWidgets([6, 6, 4, 4, 4, undefined]);
  const grid = { type: 'ImageGrid', widgets: createWidgets([6, 12]).map((fields) => ({ fields })) };
  show({
    type: 'WidgetWithInnerRows',
    widgets: [{ ...half, innerRows: [{ fields: grid }] }, ...others],
  });
  expect(getWidths()).toEqual([87.5, 183, 183, 119.33, 119.33, 119.33, 374]);
});

test('a tile without an image shows its title, and one without either isn’t rendered', () => {
  show({ type: 'ImageScroller', widgets: [{ title: 'Beds' }, {}, { title: 'Sofas' }] });
  expect(screen.getAllByRole('button')).toHaveLength(2);
  screen.getByText('Beds');
});

const createRow = (countDownTimerEndDate?: string): PageRow => ({
  type: 'ImageScroller',
  title: 'Offers',
  countDownTimerEndDate,
  widgets: createWidgets([1]),
});

test('a row disappears when its offer ends, also while the app is in the background', () => {
  jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00Z') });
  const { rerender } = show(createRow('2026-03-01T10:00:05Z'));
  screen.getByText('Offer ends in');
  screen.getByText('5s');
  act(() => void jest.advanceTimersByTime(6000));
  expect(screen.queryByText('Offers')).toBeNull();

  const rowData = createRow('2026-03-01T20:00:00Z');
  rerender(<>{renderRow({ rowData, rowIndex: 0, screenName: 'Home Screen', width: 390 })}</>);
  screen.getByText('Offers');
  jest.setSystemTime(new Date('2026-03-02T08:00:00Z'));
  act(() => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active'));
  expect(screen.queryByText('Offers')).toBeNull();
  jest.useRealTimers();
});

test.each([undefined, 'next week'])('a row stays if its end date is "%s"', (end) => {
  show(createRow(end));
  screen.getByText('Offers');
  expect(Boolean(screen.queryByText('Offer ends in'))).toBe(Boolean(end));
});

test('the title and the "View All" button are both optional', () => {
  const viewAll = { fields: { buttonUrl: '/sofas', title: 'All sofas' } };
  const row = { type: 'ImageScroller', widgets: createWidgets([1]) };
  show(row);
  expect(screen.queryByRole('header')).toBeNull();
  screen.unmount();

  show({ ...row, viewAll });
  expect(screen.queryByRole('header')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: /^View All/ }));
  expect(navigate).toHaveBeenCalledWith(
    'PLP',
    expect.objectContaining({ plpCategoryId: '/sofas', plpCategoryName: 'All sofas' }),
  );
});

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

const pictures = (sizes: (number | undefined)[]): PageWidget[] =>
  sizes.map((columnSizeMobile, index) => ({ title: `Picture ${index}`, columnSizeMobile }));

const widths = () =>
  screen
    .getAllByRole('button', { name: /^Picture/ })
    .map(({ props }) => StyleSheet.flatten(props.style).width);

test.each<[string, PageRow, number[]]>([
  ['three tiles and a part of the next', { type: 'ImageScroller' }, [105, 105]],
  ['two tiles', { type: 'ImageScroller', gridSizeMobile: 2 }, [161.1, 161.1]],
  ['two pictures on a line', { type: 'ImageGrid', gridSizeMobile: 2 }, [183, 183]],
  [
    'a grid away from the sides',
    {
      type: 'ImageGrid',
      gridSizeMobile: 3,
      gapBetweenItemsForMobile: 4,
      widgetContainerStyleApp: { marginHorizontal: 16 },
    },
    [116.66, 116.66],
  ],
])('%s', (_case, row, expected) => {
  show({ ...row, widgets: pictures([undefined, undefined]) });
  expect(widths()).toEqual(expected);
});

test('widgets fill their lines by twelfths, and so do the pictures inside them', () => {
  const [half, ...others] = pictures([6, 6, 4, 4, 4, undefined]);
  const grid = { type: 'ImageGrid', widgets: pictures([6, 12]).map((fields) => ({ fields })) };
  show({
    type: 'WidgetWithInnerRows',
    widgets: [{ ...half, innerRows: [{ fields: grid }] }, ...others],
  });
  expect(widths()).toEqual([87.5, 183, 183, 119.33, 119.33, 119.33, 374]);
});

test('a picture that is missing leaves its name, and nothing where it has none', () => {
  show({ type: 'ImageScroller', widgets: [{ title: 'Beds' }, {}, { title: 'Sofas' }] });
  expect(screen.getAllByRole('button')).toHaveLength(2);
  screen.getByText('Beds');
});

const rowEnding = (countDownTimerEndDate?: string): PageRow => ({
  type: 'ImageScroller',
  title: 'Offers',
  countDownTimerEndDate,
  widgets: pictures([1]),
});

test('a row leaves the page when its offer ends, however long the app was away', () => {
  jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00Z') });
  const { rerender } = show(rowEnding('2026-03-01T10:00:05Z'));
  screen.getByText('Offer ends in');
  screen.getByText('5s');
  act(() => void jest.advanceTimersByTime(6000));
  expect(screen.queryByText('Offers')).toBeNull();

  const rowData = rowEnding('2026-03-01T20:00:00Z');
  rerender(<>{renderRow({ rowData, rowIndex: 0, screenName: 'Home Screen', width: 390 })}</>);
  screen.getByText('Offers');
  jest.setSystemTime(new Date('2026-03-02T08:00:00Z'));
  act(() => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active'));
  expect(screen.queryByText('Offers')).toBeNull();
  jest.useRealTimers();
});

test.each([undefined, 'next week'])('a row whose end is "%s" stays', (end) => {
  show(rowEnding(end));
  screen.getByText('Offers');
  expect(Boolean(screen.queryByText('Offer ends in'))).toBe(Boolean(end));
});

test('the title bar shows what the editor gave', () => {
  const viewAll = { fields: { buttonUrl: '/sofas', title: 'All sofas' } };
  const row = { type: 'ImageScroller', widgets: pictures([1]) };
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

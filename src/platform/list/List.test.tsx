import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';

import { HorizontalList, List } from '.';
import { ItemStateProvider } from './itemState';

/** A phone with three items on the screen. */
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 400, height: 300 }),
}));

function Counter({ name }: { name: string }) {
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>{`${name}: ${count}`}</Text>;
}

test('items that stay mounted keep their state while they’re off screen', async () => {
  render(
    <List
      hasMixedItems
      items={Array.from({ length: 30 }, (_, index) => `Item ${index}`)}
      keyExtractor={(name) => name}
      staysMounted={() => true}
      renderItem={(name) => <Counter name={name} />}
    />,
  );
  fireEvent.press(await screen.findByText('Item 0: 0'));
  const scrollEvent = { nativeEvent: { contentOffset: { x: 0, y: 8100 } } };
  fireEvent.scroll(screen.getByText('Item 0: 1'), scrollEvent);
  await screen.findByText('Item 29: 0');
  screen.getByText('Item 0: 1');
});

test('scrolling a page doesn’t move the views of its other rows', async () => {
  render(
    <List
      hasMixedItems
      items={Array.from({ length: 30 }, (_, index) => `Row ${index}`)}
      keyExtractor={(name) => name}
      renderItem={(name) => <Text>{name}</Text>}
    />,
  );
  await screen.findByText('Row 0');
  const getRows = () => screen.getAllByText(/Row/).map(({ props }) => props.children);
  for (let y = 300; !getRows().includes('Row 29'); y += 300) {
    fireEvent.scroll(screen.getAllByText(/Row/)[0]!, {
      nativeEvent: { contentOffset: { x: 0, y } },
    });
  }
  const rows = getRows();
  expect(rows).toEqual(rows.toSorted((a, b) => a.slice(4) - b.slice(4)));
  expect(rows.length).toBeLessThan(20);
});

test('visible items are reported again after they were sorted', async () => {
  const onVisible = jest.fn();
  const createList = (items: string[]) => (
    <List
      items={items}
      keyExtractor={(name) => name}
      renderItem={(name) => <Text>{name}</Text>}
      onVisibleItemsChange={(visible) => onVisible(visible.map((index) => items[index]))}
    />
  );
  render(createList(['Bed', 'Chair', 'Table', 'Lamp']));
  await waitFor(() => expect(onVisible).toHaveBeenLastCalledWith(['Bed', 'Chair', 'Table']));
  screen.rerender(createList(['Lamp', 'Table', 'Chair', 'Bed']));
  await waitFor(() => expect(onVisible).toHaveBeenLastCalledWith(['Lamp', 'Table', 'Chair']));
});

test('a row returns to its scroll offset, also if the finger stopped before it was lifted', () => {
  const itemStates = new Map();
  const showRow = () =>
    render(
      <ItemStateProvider itemStates={itemStates} itemKey="row">
        <HorizontalList
          items={['Chair', 'Table']}
          keyExtractor={(name) => name}
          renderItem={(name) => <Text>{name}</Text>}
        />
      </ItemStateProvider>,
    );
  showRow();
  const nativeEvent = { contentOffset: { x: 150, y: 0 }, contentSize: {}, layoutMeasurement: {} };
  fireEvent(screen.getByText('Chair'), 'scrollEndDrag', { nativeEvent });
  screen.unmount();

  showRow();
  expect(screen.UNSAFE_getByType(ScrollView).props.contentOffset).toEqual({ x: 150, y: 0 });
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  for (const width of [800, 1200]) {
    fireEvent(screen.getByText('Chair'), 'contentSizeChange', width, 200);
  }
  expect(scrollTo.mock.calls).toEqual([[{ animated: false, x: 150 }]]);
});

test('a tap on the status bar of an iPhone scrolls the page up, as only one scroll view accepts it', async () => {
  render(
    <List
      items={['Chairs', 'Tables']}
      keyExtractor={(name) => name}
      renderItem={(name) => (
        <HorizontalList
          items={[name]}
          keyExtractor={(item) => item}
          renderItem={(item) => <Text>{item}</Text>}
        />
      )}
    />,
  );
  await screen.findByText('Tables');
  const scrollViews = screen.UNSAFE_getAllByType(ScrollView);
  expect(scrollViews.map(({ props }) => props.scrollsToTop)).toEqual([undefined, false, false]);
});

import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { renderWithProviders } from '../testing';
import { Block, type BlockProps } from './Block';

const margins = (top: number, right: number, bottom: number, left: number) => ({
  marginTop: top,
  marginRight: right,
  marginBottom: bottom,
  marginLeft: left,
});

test.each<[BlockProps, object]>([
  [{ margin: 8 }, { flex: 1, ...margins(8, 8, 8, 8) }],
  [{ margin: [8] }, margins(8, 8, 8, 8)],
  [{ margin: [8, 4] }, margins(8, 4, 8, 4)],
  [{ margin: [1, 2, 3] }, margins(1, 2, 3, 2)],
  [{ margin: [1, 2, 3, 4, 5] }, margins(1, 2, 3, 4)],
  [{ flex: 0 }, { flex: 1 }],
  [{ middle: true, right: true }, { justifyContent: 'flex-end' }],
  [{ right: true, space: 'between' }, { justifyContent: 'space-between' }],
  [{ card: true, radius: 12 }, { borderRadius: 12 }],
  [{ color: 'gray' }, { backgroundColor: '#77869E' }],
  [{ color: 'red' }, { backgroundColor: 'red' }],
  [{ isArabic: true, style: { transform: [{ rotate: '9deg' }] } }, { transform: [{ scaleX: -1 }] }],
])('a block with %j has the expected style', (props, expected) => {
  renderWithProviders(<Block {...props} testID="block" />);
  expect(StyleSheet.flatten(screen.getByTestId('block').props.style)).toMatchObject(expected);
});

test('a block with `flex={false}` keeps the size of its content', () => {
  renderWithProviders(<Block flex={false} margin={[]} testID="block" />);
  expect(StyleSheet.flatten(screen.getByTestId('block').props.style)).toEqual({});
});

import { screen } from '@testing-library/react-native';

import { VelmoraText } from '../text/VelmoraText';
import { renderWithProviders } from '../testing';
import { Tab, TabView } from './TabView';

test('a lazy page is built when it is first shown, and kept', () => {
  const pages = (selected: number) => (
    <TabView selectedTabIndex={selected} layoutWidth={300}>
      {['Sofas', 'Beds', 'Lamps'].map((name) => (
        <Tab key={name} lazy>
          <VelmoraText>{name}</VelmoraText>
        </Tab>
      ))}
    </TabView>
  );
  const built = () =>
    ['Sofas', 'Beds', 'Lamps'].filter((name) =>
      screen.queryByText(name, { includeHiddenElements: true }),
    );
  renderWithProviders(pages(2));
  expect(built()).toEqual(['Lamps']);
  screen.rerender(pages(0));
  expect(built()).toEqual(['Sofas', 'Lamps']);
  expect(screen.queryByText('Lamps')).toBeNull();
});

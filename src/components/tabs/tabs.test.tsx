import { screen } from '@testing-library/react-native';

import { VelmoraText } from '../text/VelmoraText';
import { renderWithProviders } from '../testing';
import { Tab, TabView } from './TabView';

test('a lazy tab is mounted when it is first selected, and stays mounted', () => {
  const renderTabs = (selected: number) => (
    <TabView selectedTabIndex={selected} layoutWidth={300}>
      {['Sofas', 'Beds', 'Lamps'].map((name) => (
        <Tab key={name} lazy>
          <VelmoraText>{name}</VelmoraText>
        </Tab>
      ))}
    </TabView>
  );
  const getMountedPages = () =>
    ['Sofas', 'Beds', 'Lamps'].filter((name) =>
      screen.queryByText(name, { includeHiddenElements: true }),
    );
  renderWithProviders(renderTabs(2));
  expect(getMountedPages()).toEqual(['Lamps']);
  screen.rerender(renderTabs(0));
  expect(getMountedPages()).toEqual(['Sofas', 'Lamps']);
  expect(screen.queryByText('Lamps')).toBeNull();
});

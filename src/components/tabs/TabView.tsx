import { Children, type ReactElement, type ReactNode, useState } from 'react';
import { View } from 'react-native';

interface TabViewProps {
  children: ReactElement<TabProps>[] | ReactElement<TabProps>;
  selectedTabIndex: number;
  layoutWidth: number;
}

interface TabProps {
  children?: ReactNode;
  /** Mounts the page when it is first selected. */
  lazy?: boolean;
}

/** Shows one page at a time. Use it with `Tabs`, which selects the page. */
export function TabView({ children, selectedTabIndex, layoutWidth }: TabViewProps) {
  const [visitedTabs, setVisitedTabs] = useState([selectedTabIndex]);
  if (!visitedTabs.includes(selectedTabIndex)) setVisitedTabs([...visitedTabs, selectedTabIndex]);
  return (
    <View style={{ width: layoutWidth }}>
      {Children.map(children, (tab, index) => (
        <View style={{ display: index === selectedTabIndex ? 'flex' : 'none' }}>
          {(visitedTabs.includes(index) || !tab.props.lazy) && tab}
        </View>
      ))}
    </View>
  );
}

export const Tab = ({ children }: TabProps) => children;

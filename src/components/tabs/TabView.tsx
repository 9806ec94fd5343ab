import { Children, type ReactElement, type ReactNode, useState } from 'react';
import { View } from 'react-native';

interface TabViewProps {
  children: ReactElement<TabProps>[] | ReactElement<TabProps>;
  selectedTabIndex: number;
  /** The width of a page. */
  layoutWidth: number;
}

interface TabProps {
  children?: ReactNode;
  /** Builds the page when it is first shown. */
  lazy?: boolean;
}

/** One page at a time. The titles that choose it are drawn by its owner. */
export function TabView({ children, selectedTabIndex, layoutWidth }: TabViewProps) {
  const [visited, setVisited] = useState([selectedTabIndex]);
  if (!visited.includes(selectedTabIndex)) setVisited([...visited, selectedTabIndex]);
  return (
    <View style={{ width: layoutWidth }}>
      {Children.map(children, (tab, index) => (
        <View style={{ display: index === selectedTabIndex ? 'flex' : 'none' }}>
          {(visited.includes(index) || !tab.props.lazy) && tab}
        </View>
      ))}
    </View>
  );
}

export const Tab = ({ children }: TabProps) => children;

import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';

import { CountBadge, Icon, palette, Touchable, VelmoraText } from '#/components';
import { reportClick } from '#/core/analytics';
import { env } from '#/core/config/env';
import { SCREEN_NAME_CALLUS, SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import { labelFor } from '#/core/format';
import { useAppSelector } from '#/core/store';
import { device } from '#/platform/device';
import { links } from '#/platform/links';

import { getTabScreen } from './screens';
import type { BottomNavigationTab } from './tabs';

interface CustomTabProps extends Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'> {
  tabs: BottomNavigationTab[];
}

export function CustomTab({ state, navigation, insets, tabs }: CustomTabProps) {
  const focused = state.routes[state.index];

  function handlePress(tab: BottomNavigationTab) {
    if (tab.component === SCREEN_NAME_CATEGORY) reportClick('tab', { content: 'Furniture' });
    if (tab.component === SCREEN_NAME_CALLUS) return void openDialScreen();

    const route = state.routes.find(({ name }) => name === tab.label);
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: route?.key,
      canPreventDefault: true,
    });
    if (route !== focused && !defaultPrevented) {
      navigation.navigate(tab.label, { previous_screen: focused?.name });
    }
  }

  return (
    <View style={{ backgroundColor: palette.white, paddingBottom: insets.bottom }}>
      <View style={styles.bar}>
        {tabs.map((tab) => (
          <TabButton
            key={tab.label}
            {...tab}
            isFocused={tab.label === focused?.name}
            onPress={() => handlePress(tab)}
          />
        ))}
      </View>
    </View>
  );
}

const openDialScreen = () =>
  links.open(`${device.os === 'ios' ? 'telprompt' : 'tel'}:${env.CALL_CENTRE_NUMBER}`);

function TabButton({
  label,
  component,
  isFocused,
  onPress,
}: BottomNavigationTab & { isFocused: boolean; onPress: () => void }) {
  const { icon, selectedIcon, selectCount } = getTabScreen(component);
  const count = useAppSelector((state) => selectCount?.(state));
  const color = isFocused ? '#DD1B28' : '#949494';
  const iconName = isFocused ? selectedIcon : icon;
  return (
    <Touchable
      label={labelFor(label, count)}
      onPress={onPress}
      accessibilityState={{ selected: isFocused }}
      style={styles.tab}
    >
      <View>
        {iconName && <Icon name={iconName} color={color} />}
        <CountBadge count={count} style={styles.badge} />
      </View>
      <VelmoraText color={color} center numberOfLines={1} style={styles.label}>
        {label}
      </VelmoraText>
    </Touchable>
  );
}

const isAndroid = device.os === 'android';

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: isAndroid ? 60 : 50,
    borderTopWidth: 0.2,
    borderTopColor: '#00000029',
    backgroundColor: palette.white,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 8,
    paddingBottom: isAndroid ? 10 : 0,
  },
  // Leaves space below Arabic letters, and lets long labels overlap the edges of the tab.
  label: { fontSize: 12, lineHeight: 16, maxWidth: '110%', marginHorizontal: -4 },
  badge: { start: 18, bottom: 18 },
});

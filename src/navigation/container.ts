import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';

import { registerNavigator, type RootStackRoutes, type RouteName } from '#/core/routes';
import { store } from '#/core/store';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';

import { getAppRoutes } from './browserUrl';
import { selectTabs } from './tabs/tabs';

export const container = createNavigationContainerRef<RootStackRoutes>();

/** A ref that ignores a closed navigator if another one is open: Android may close the previous window late. */
export function attachContainer(navigator: typeof container.current) {
  container.current = navigator;
  return () => {
    if (container.current === navigator) container.current = null;
  };
}

type Action = Parameters<typeof container.dispatch>[0];

/** Does nothing until the navigator is mounted. */
const dispatch = (action: Action) => {
  if (container.isReady()) container.dispatch(action);
};

/**
 * Going back passes every list and product, so these screens are only reused if they are on top.
 */
const stackedScreens: RouteName[] = ['PLP', 'PDP'];

let lastPush = { to: '', key: '', at: 0 };

/**
 * Ignores the second press of a double tap, which still hits the old screen during the transition.
 */
function push(name: string, params?: object) {
  const to = JSON.stringify([name, params]);
  const isOnTop = getTopRouteKey() === lastPush.key;
  if (isOnTop && to === lastPush.to && Date.now() - lastPush.at < 600) return;
  dispatch(StackActions.push(name, params));
  lastPush = { to, key: getTopRouteKey(), at: Date.now() };
}

const getTopRouteKey = () =>
  (container.isReady() && container.getRootState()?.routes.at(-1)?.key) || '';

registerNavigator({
  getScreenKey() {
    const top = container.isReady() ? container.getRootState()?.routes.at(-1) : undefined;
    // Tabs have no key until they are mounted.
    const tab = top?.state?.routes[top.state.index ?? 0];
    return `${top?.key} ${tab?.key ?? ''}`;
  },
  push,
  navigate: (name, params?: object) =>
    dispatch(CommonActions.navigate(name, params, { pop: !stackedScreens.includes(name) })),
  resetTo(name, params?: object) {
    const routes = name === 'App' ? getAppRoutes(params) : [{ name, params }];
    dispatch(CommonActions.reset({ routes }));
  },
  goBack() {
    if (container.isReady() && container.canGoBack()) container.goBack();
  },
  goHome() {
    const home = selectTabs(store.getState()).find(
      ({ component }) => component === SCREEN_NAME_HOME,
    );
    const params = { screen: home?.label, pop: true };
    dispatch(CommonActions.navigate('App', params, { pop: true }));
  },
});

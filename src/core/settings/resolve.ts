import {
  COMPONENT_NAME_BOTTOM_NAVIGATION,
  COMPONENT_NAME_LOGIN,
  COMPONENT_NAME_REGISTRATION,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME, SCREEN_NAME_LOGIN_AND_REGISTRATION } from '#/core/constants/screens';

import type {
  ComponentRecord,
  RawComponent,
  RawScreen,
  RawScreenSettings,
  ScreenRecord,
  ScreenSettings,
} from './types';

/** Every screen by its name, each switch resolved for the store country. */
export function resolveScreens(delivered: RawScreenSettings): ScreenSettings {
  const country = delivered.country || 'ae';
  const screens: ScreenSettings = {};
  for (const screen of delivered.screensCollection?.items ?? []) {
    if (screen.screenName) screens[screen.screenName] = resolveScreen(screen, country);
  }

  const home = screens[SCREEN_NAME_HOME];
  if (home?.componentsCollection) {
    home.bottomNavigations = deliveredComponent(home, COMPONENT_NAME_BOTTOM_NAVIGATION);
    const signIn = (screens[SCREEN_NAME_LOGIN_AND_REGISTRATION] ??= {
      componentsOrder: [],
      components: {},
    });
    signIn.loginScreen = deliveredComponent(signIn, COMPONENT_NAME_LOGIN);
    signIn.registrationScreen = deliveredComponent(signIn, COMPONENT_NAME_REGISTRATION);
  }
  return screens;
}

function resolveScreen(screen: RawScreen, country: string): ScreenRecord {
  const delivered = screen.componentsCollection?.items ?? [];
  const components: Record<string, ComponentRecord> = {};
  delivered.forEach((component, index) => {
    components[component.componentName ?? ''] = {
      componentName: component.componentName ?? '',
      index,
      componentData: component.componentData ?? {},
      config: resolveConfig(component.config ?? {}, country),
    };
  });
  return {
    ...screen,
    country,
    componentsOrder: delivered.map((component) => component.componentName ?? ''),
    components,
  };
}

const resolveConfig = (config: Record<string, unknown>, country: string) =>
  Object.fromEntries(
    Object.entries(config).map(([key, value]) => [
      key,
      getConfigValue({ configData: value, country }),
    ]),
  );

const deliveredComponent = (screen: ScreenRecord, name: string): RawComponent | undefined =>
  screen.componentsCollection?.items?.find((component) => component.componentName === name);

/**
 * A value that asks to inherit gets the fields of its country laid over its own: one level deep,
 * so a record inside it is replaced whole.
 */
export function getConfigValue({
  configData,
  country,
  abValue,
}: {
  configData: unknown;
  country: string;
  abValue?: string;
}): unknown {
  if (!isRecord(configData) || configData.useInheritedConfig !== true) return configData;

  const ofCountry = entry(configData.countries, country);
  const resolved: Record<string, unknown> = {
    ...configData,
    ...entry(configData.ab, abValue),
    ...ofCountry,
    ...entry(entry(ofCountry?.ab, 'countries'), country),
  };
  delete resolved.ab;
  delete resolved.countries;
  return resolved;
}

function entry(table: unknown, key: string | undefined): Record<string, unknown> | undefined {
  const found = isRecord(table) && key ? table[key] : undefined;
  return isRecord(found) ? found : undefined;
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

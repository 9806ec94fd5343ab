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

/** Converts delivered settings to a record by screen name, with config resolved for the country. */
export function resolveScreens(delivered: RawScreenSettings): ScreenSettings {
  const country = delivered.country || 'ae';
  const screens: ScreenSettings = {};
  for (const screen of delivered.screensCollection?.items ?? []) {
    if (screen.screenName) screens[screen.screenName] = resolveScreen(screen, country);
  }

  const home = screens[SCREEN_NAME_HOME];
  if (home?.componentsCollection) {
    home.bottomNavigations = findRawComponent(home, COMPONENT_NAME_BOTTOM_NAVIGATION);
    const signIn = (screens[SCREEN_NAME_LOGIN_AND_REGISTRATION] ??= {
      componentsOrder: [],
      components: {},
    });
    signIn.loginScreen = findRawComponent(signIn, COMPONENT_NAME_LOGIN);
    signIn.registrationScreen = findRawComponent(signIn, COMPONENT_NAME_REGISTRATION);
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

const findRawComponent = (screen: ScreenRecord, name: string): RawComponent | undefined =>
  screen.componentsCollection?.items?.find((component) => component.componentName === name);

/**
 * Applies country and A/B overrides to a value with `useInheritedConfig`. The merge is shallow, so
 * nested objects are replaced.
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

  const countryOverrides = getObject(configData.countries, country);
  const resolved: Record<string, unknown> = {
    ...configData,
    ...getObject(configData.ab, abValue),
    ...countryOverrides,
    ...getObject(getObject(countryOverrides?.ab, 'countries'), country),
  };
  delete resolved.ab;
  delete resolved.countries;
  return resolved;
}

function getObject(record: unknown, key: string | undefined): Record<string, unknown> | undefined {
  const value = isRecord(record) && key ? record[key] : undefined;
  return isRecord(value) ? value : undefined;
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

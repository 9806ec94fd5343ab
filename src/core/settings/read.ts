import { type RootState, store, useAppSelector } from '#/core/store';

import { mergeWithDefaults } from './mergeWithDefaults';
import type { ComponentRecord, ScreenRecord, ScreenSettings } from './types';

/**
 * A component’s texts: its defaults, overridden by the content service. `overlay` is the key of a
 * nested object in the delivered texts that takes precedence.
 */
export function useTexts<Texts extends object>(
  screen: string,
  component: string,
  defaults: Texts,
  overlay?: string,
): Texts {
  return useAppSelector(({ screens }) =>
    resolveTexts(screens, screen, component, defaults, overlay),
  );
}

/** A component’s flags, numbers and lists: its defaults, overridden by the content service. */
export function useConfig<Config extends object>(
  screen: string,
  component: string,
  defaults: Config,
): Config {
  return useAppSelector((state) =>
    resolveConfig(state.screens.screenSettings, screen, component, defaults),
  );
}

/** `useTexts` for code outside of components. */
export function readTexts<Texts extends object>(
  screen: string,
  component: string,
  defaults: Texts,
  overlay?: string,
): Texts {
  return resolveTexts(store.getState().screens, screen, component, defaults, overlay);
}

/** `useConfig` for code outside of components. */
export function readConfig<Config extends object>(
  screen: string,
  component: string,
  defaults: Config,
): Config {
  return resolveConfig(getSettings(), screen, component, defaults);
}

/** The delivered settings of a component, a screen or all screens, without defaults. */
export function getSpecificScreenCollection(): ScreenSettings;
export function getSpecificScreenCollection(screen: string): Partial<ScreenRecord>;
export function getSpecificScreenCollection(screen: string, component: string): ComponentRecord;
export function getSpecificScreenCollection(
  screen?: string,
  component?: string,
): ScreenSettings | Partial<ScreenRecord> | ComponentRecord {
  const settings = getSettings();
  if (!screen) return settings;
  if (!component) return settings[screen] ?? {};
  return settings[screen]?.components[component] ?? { componentData: {}, config: {} };
}

const getSettings = (): ScreenSettings => store.getState().screens.screenSettings;

function resolveTexts<Texts extends object>(
  { screenSettings, builtInTexts }: RootState['screens'],
  screen: string,
  component: string,
  defaults: Texts,
  overlay?: string,
): Texts {
  const delivered = screenSettings[screen]?.components[component]?.componentData;
  const texts = mergeWithDefaults(
    mergeWithDefaults(defaults, builtInTexts[screen]?.[component]),
    delivered,
  );
  return overlay ? mergeWithDefaults(texts, delivered?.[overlay]) : texts;
}

const resolveConfig = <Config extends object>(
  settings: ScreenSettings,
  screen: string,
  component: string,
  defaults: Config,
): Config => mergeWithDefaults(defaults, settings[screen]?.components[component]?.config);

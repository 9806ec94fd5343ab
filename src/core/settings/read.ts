import { type RootState, store, useAppSelector } from '#/core/store';

import { mergeWithDefaults } from './mergeWithDefaults';
import type { ComponentRecord, ScreenRecord, ScreenSettings } from './types';

/**
 * A component's texts: the delivered ones over its defaults. `overlay` names a record inside the
 * delivered texts whose entries win over the others.
 */
export function useTexts<Texts extends object>(
  screen: string,
  component: string,
  defaults: Texts,
  overlay?: string,
): Texts {
  return useAppSelector(({ screens }) => textsIn(screens, screen, component, defaults, overlay));
}

/** A component's switches, numbers and lists: the delivered ones over its defaults. */
export function useConfig<Switches extends object>(
  screen: string,
  component: string,
  defaults: Switches,
): Switches {
  return useAppSelector((state) =>
    switchesIn(state.screens.screenSettings, screen, component, defaults),
  );
}

/** The same outside of drawing. */
export function readTexts<Texts extends object>(
  screen: string,
  component: string,
  defaults: Texts,
  overlay?: string,
): Texts {
  return textsIn(store.getState().screens, screen, component, defaults, overlay);
}

export function readConfig<Switches extends object>(
  screen: string,
  component: string,
  defaults: Switches,
): Switches {
  return switchesIn(currentSettings(), screen, component, defaults);
}

/** What was delivered for a component, for a whole screen or for all of them. */
export function getSpecificScreenCollection(): ScreenSettings;
export function getSpecificScreenCollection(screen: string): Partial<ScreenRecord>;
export function getSpecificScreenCollection(screen: string, component: string): ComponentRecord;
export function getSpecificScreenCollection(
  screen?: string,
  component?: string,
): ScreenSettings | Partial<ScreenRecord> | ComponentRecord {
  const settings = currentSettings();
  if (!screen) return settings;
  if (!component) return settings[screen] ?? {};
  return settings[screen]?.components[component] ?? { componentData: {}, config: {} };
}

const currentSettings = (): ScreenSettings => store.getState().screens.screenSettings;

function textsIn<Texts extends object>(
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

const switchesIn = <Switches extends object>(
  settings: ScreenSettings,
  screen: string,
  component: string,
  defaults: Switches,
): Switches => mergeWithDefaults(defaults, settings[screen]?.components[component]?.config);

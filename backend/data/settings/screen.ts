/*
 * Turns the settings of a screen into the response for one request, in one language and with real
 * origins. localizeScreen walks the components in order, merges their text sources and runs texts
 * and config through fillPlaceholders. The small helpers below build values in the shape it
 * expects.
 */
import { forEveryCountry } from '#/core/constants/countries';
import { arabic as arabicTexts } from '#/core/settings/arabic';
import type { RawComponent, RawScreen } from '#/core/settings/types';

import type { RequestContext } from '../../http/requestContext';
import { appStoreRelease } from '../../shop/appStoreRelease';
import type { Language, Text } from '../../shop/types';
import { bannerPath } from '../banners';
import type { BannerFormat } from '../banners';

/** The components of a screen, in display order. */
export type Screen = Record<string, ComponentSettings>;

export interface ComponentSettings {
  /** Override the default texts of the app. */
  english?: Record<string, unknown>;
  /**
   * Laid over the Arabic texts from the core settings, and used for Arabic requests only.
   */
  arabic?: Record<string, unknown>;
  /** Texts without a default in the app. Every nested `text()` is localised. */
  texts?: Record<string, unknown>;
  /** "{shop}" and "{website}" are replaced by their origins, "{cm}" by the localised unit. */
  config?: Record<string, unknown>;
}

export function localizeScreen(
  screenName: string,
  screen: Screen,
  context: RequestContext,
): RawScreen {
  const items = Object.entries(screen).map(([componentName, component]): RawComponent => {
    const { arabic, english, texts = {}, config = {} } = component;
    // Later spreads win: Arabic defaults, then texts, then the overrides for the language.
    // Spreading false or undefined adds nothing. Config is not localised, so text() pairs do not
    // belong there.
    return {
      componentName,
      componentData: fillPlaceholders(context, {
        ...(context.language === 'ar' && arabicTexts[screenName]?.[componentName]),
        ...localize(texts, context.language),
        ...(context.language === 'ar' ? arabic : english),
      }),
      config: fillPlaceholders(context, config),
    };
  });
  return { screenName, componentsCollection: { items } };
}

export const webPageUrl = (page: string) => `{website}/web/{country}/{language}/${page}`;

/**
 * Works on the JSON text, so it reaches strings at any depth and returns a copy. Inserted values
 * must not need JSON escaping; a quote in one would break the parse. Functions and undefined
 * properties are lost.
 */
const fillPlaceholders = <T>(context: RequestContext, value: T): T =>
  JSON.parse(
    JSON.stringify(value)
      .replaceAll('{shop}', context.origin)
      .replaceAll('{website}', context.websiteOrigin)
      .replaceAll('{cm}', context.language === 'ar' ? 'سم' : 'cm')
      .replaceAll('{newestApp}', appStoreRelease(context.shop).newest),
  );

function localize<T>(value: T, language: Language): T {
  // Arrays are also objects, so they must be handled before the general case turns them into
  // records.
  if (Array.isArray(value)) return value.map((each) => localize(each, language)) as T;
  if (typeof value !== 'object' || value === null) return value;
  const { en, ar } = value as { en?: unknown; ar?: unknown };
  // Only a pair of strings counts as a text. An object with nested objects under "en" and "ar" is
  // walked like any other.
  if (typeof en === 'string' && typeof ar === 'string') return (language === 'ar' ? ar : en) as T;
  return Object.fromEntries(
    Object.entries(value).map(([key, each]) => [key, localize(each, language)]),
  ) as T;
}

/** A default for all countries, with overrides for some. */
export const perCountry = (value: object, countries: Record<string, object>) => ({
  useInheritedConfig: true,
  ...value,
  countries,
});

export const enabledInAllCountries = forEveryCountry(true);
export const enabledOnPhones = { ios: true, android: true };

export const bannerUrl = (name: string, format: BannerFormat): Text => ({
  en: `{shop}${bannerPath(name, format, 'en')}`,
  ar: `{shop}${bannerPath(name, format, 'ar')}`,
});

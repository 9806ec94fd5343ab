import { arabic as own } from '#/core/settings/arabic';
import type { RawComponent, RawScreen } from '#/core/settings/types';

import type { RequestContext } from '../../http/requestContext';
import { appStoreRelease } from '../../shop/appStoreRelease';
import type { Language, Text } from '../../shop/types';
import { bannerPath } from '../banners';
import type { BannerFormat } from '../banners';

/** The components of a screen, in the order in which they are drawn. */
export type Screen = Record<string, ComponentSettings>;

export interface ComponentSettings {
  /** Better words than the app's own, where those read badly. */
  english?: Record<string, unknown>;
  arabic?: Record<string, unknown>;
  /** What the app has no text of its own for; `text()` anywhere inside is told in one language. */
  texts?: Record<string, unknown>;
  /**
   * Switches, numbers and lists; "{shop}" in an address is where this shop is reached, "{cm}" the
   * unit as the shopper writes it.
   */
  config?: Record<string, unknown>;
}

export function localizeScreen(
  screenName: string,
  screen: Screen,
  call: RequestContext,
): RawScreen {
  const items = Object.entries(screen).map(([componentName, component]): RawComponent => {
    const { arabic, english, texts = {}, config = {} } = component;
    return {
      componentName,
      componentData: inPlace(call, {
        ...(call.language === 'ar' && own[screenName]?.[componentName]),
        ...inLanguage(texts, call.language),
        ...(call.language === 'ar' ? arabic : english),
      }),
      config: inPlace(call, config),
    };
  });
  return { screenName, componentsCollection: { items } };
}

/** A page of the web site, which has it for every country and in both languages. */
export const webPageUrl = (page: string) => `{shop}/web/{country}/{language}/${page}`;

const inPlace = <T>({ origin, shop, language }: RequestContext, value: T): T =>
  JSON.parse(
    JSON.stringify(value)
      .replaceAll('{shop}', origin)
      .replaceAll('{cm}', language === 'ar' ? 'سم' : 'cm')
      .replaceAll('{newestApp}', appStoreRelease(shop).newest),
  );

function inLanguage<T>(value: T, language: Language): T {
  if (Array.isArray(value)) return value.map((each) => inLanguage(each, language)) as T;
  if (typeof value !== 'object' || value === null) return value;
  const { en, ar } = value as { en?: unknown; ar?: unknown };
  if (typeof en === 'string' && typeof ar === 'string') return (language === 'ar' ? ar : en) as T;
  return Object.fromEntries(
    Object.entries(value).map(([key, each]) => [key, inLanguage(each, language)]),
  ) as T;
}

/** A value for every country, with what differs in some of them. */
export const perCountry = (value: object, countries: Record<string, object>) => ({
  useInheritedConfig: true,
  ...value,
  countries,
});

export const enabledInAllCountries = { ae: true, bh: true, qa: true, om: true };
export const enabledOnPhones = { ios: true, android: true };

export const bannerUrl = (name: string, cut: BannerFormat): Text => ({
  en: `{shop}${bannerPath(name, cut, 'en')}`,
  ar: `{shop}${bannerPath(name, cut, 'ar')}`,
});

/*
 * Prepares requests for pages that have a country and a language in their path. webRoute wraps a
 * page function, and calls it only after both parameters have been recognized. Otherwise it
 * answers with the 404 page, which page functions can also return themselves.
 */
import { parse as parseCookies } from 'hono/utils/cookie';

import { countries } from '../../http/requestContext';
import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import type { Text } from '../../shop/types';

/** A request for a page under /<country>/<language>/. */
export interface WebContext extends RestContext {
  /** Shown inside the app, which has its own bars. */
  isApp: boolean;
}

/** The app signs its customer in with a cookie. */
export const webRoute =
  (renderPage: (context: WebContext) => unknown) => (context: RestContext) => {
    const { params, query, request } = context;
    // Using find gives the value the narrow type of the list, so no cast is needed.
    const country = countries.find((each) => each === params.country);
    const language = (['en', 'ar'] as const).find((each) => each === params.language);
    const isApp = query.isApp === '1';
    const { _ut: bearer = '' } = parseCookies(request.headers.get('cookie') ?? '');
    if (!country || !language) return notFound({ language: 'en', isApp });
    // The checked values come after the spread so that they replace those of the plain context,
    // including its bearer.
    return renderPage({ ...context, country, language, isApp, bearer });
  };

export const notFound = ({ language, isApp }: Pick<WebContext, 'language' | 'isApp'>) =>
  page(
    { title: texts.notFound[language], language, isBare: isApp, status: 404 },
    html`<p>${texts.notFoundMore[language]}</p>`,
  );

/**
 * The escapes around the Arabic telephone number isolate it as left-to-right text, which keeps the
 * plus sign in front.
 */
const texts = {
  notFound: { en: 'Page not found', ar: 'الصفحة غير موجودة' },
  notFoundMore: {
    en: 'It may have moved. Need help? Call customer care on +97145550100.',
    ar: 'ربما تم نقلها. هل تحتاج إلى مساعدة؟ اتصل بخدمة العملاء على \u2066+97145550100\u2069.',
  },
} satisfies Record<string, Text>;

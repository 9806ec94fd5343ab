/*
 * Builds the backend's HTML pages and wraps SVG text in a response. `page` puts a caller's content
 * into one document layout, together with a style sheet and a small script that are declared
 * further down; this works because they are read when `page` is called, after the module has
 * loaded. The script blocks a second submit until the page is shown again, which includes a return
 * with the browser's back button.
 */
import { html, raw } from 'hono/html';

import type { Language, Text } from '../shop/types';

export { html } from 'hono/html';

/**
 * Covers both results of `html`: a string, or a promise if a nested value is asynchronous.
 */
type Markup = ReturnType<typeof html>;

interface PageOptions {
  title: string;
  language?: Language;
  /** Omits the header, for pages that are embedded in the app. */
  isBare?: boolean;
  status?: number;
}

const brand: Text = { en: 'Velmora Home', ar: 'فيلمورا هوم' };

/** A page of the website. Values in `html` templates are escaped. */
export async function page(
  { title, language = 'en', isBare = false, status = 200 }: PageOptions,
  content: Markup,
): Promise<Response> {
  // `raw` keeps the quotes in the style and script as they are. Escaped, they would become
  // entities, which browsers don't decode inside these elements.
  const text = html`<!doctype html>
    <html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title} · ${brand[language]}</title>
        <style>
          ${raw(style)}
        </style>
      </head>
      <body class="${isBare ? 'bare' : ''}">
        ${isBare ? '' : html`<header><a href="/">${brand[language]}</a></header>`}
        <main>
          <h1>${title}</h1>
          ${content}
        </main>
        <script>
          ${raw(ignoreDoubleSubmits)};
        </script>
      </body>
    </html>`;
  // `await` accepts either form of markup, and `String` makes plain text of Hono's string object.
  return new Response(String(await text), {
    status,
    headers: { 'content-type': 'text/html; charset=utf-8' },
  });
}

/**
 * The string is sent unchanged, so any text put into it must already be escaped.
 */
export const svgResponse = (svg: string) =>
  new Response(svg, { headers: { 'content-type': 'image/svg+xml' } });

/** The browser would show the response to the second request, for example that a link was used. */
const ignoreDoubleSubmits = `
  let isSubmitting = false;
  addEventListener('submit', (event) => {
    if (isSubmitting) event.preventDefault();
    isSubmitting = true;
  });
  addEventListener('pageshow', () => { isSubmitting = false; });
`;

/**
 * Logical properties such as `padding-inline-end` and `text-align: start` follow the page's `dir`,
 * so one sheet serves English and Arabic.
 */
const style = `
  body { margin: 0; background: #f7f5f2; color: #2b2a28; font: 16px/1.6 system-ui, sans-serif; }
  .bare { background: #fff; }
  header { padding: 16px 24px; background: #fff; font-weight: 700; letter-spacing: .02em; }
  header a { color: inherit; text-decoration: none; }
  main { max-width: 680px; margin: 0 auto; padding: 24px 20px 64px; }
  h1 { font-size: 26px; line-height: 1.25; margin: 8px 0 20px; }
  h2 { font-size: 18px; margin: 28px 0 6px; }
  a { color: #c3161c; }
  form, .card { background: #fff; border-radius: 12px; padding: 20px; margin: 0 0 16px; overflow-wrap: anywhere; }
  .bare form, .bare .card { padding-inline: 0; }
  label { display: block; margin: 0 0 14px; font-size: 14px; }
  input { box-sizing: border-box; width: 100%; margin-top: 4px; padding: 12px; font: inherit;
    border: 1px solid #cfcac3; border-radius: 8px; }
  button { width: 100%; min-height: 48px; margin-top: 8px; border: 0; border-radius: 8px;
    background: #c3161c; color: #fff; font: inherit; font-weight: 600; cursor: pointer; }
  button.secondary { background: #ece7e0; color: inherit; }
  .lines { white-space: pre-line; }
  .muted { color: #6d6861; font-size: 14px; }
  table { width: 100%; border-collapse: collapse; }
  td { overflow-wrap: anywhere; padding: 8px 0; padding-inline-end: 10px; text-align: start; vertical-align: top; border-bottom: 1px solid #ece7e0; }
  [role=alert] { color: #c3161c; }
  code { font-size: 15px; }
  img, video { max-width: 100%; height: auto; border-radius: 12px; }
`;

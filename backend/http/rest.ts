/*
 * Turns a table of endpoints and functions into a service with a Hono app of its own. `handle`
 * passes the shop along with each request, the wrapper around a route adds the locale, parameters
 * and parsed body, and the route's result becomes the response. Errors thrown by a route end up in
 * `onError`.
 */
import { Hono } from 'hono';
import type { HonoRequest } from 'hono';

import { ApiError } from '../shop/state';
import type { Shop } from '../shop/state';
import { html, page } from './page';
import { createRequestContext } from './requestContext';
import type { RequestContext } from './requestContext';
import type { Service } from './service';

/** Includes the parsed path, query and body. Uploads are `File` objects in the body. */
export interface RestContext extends RequestContext {
  params: Record<string, string>;
  query: Record<string, string>;
  body: Record<string, unknown>;
}

/** The result is sent as JSON, unless it’s a `Response`. */
type Route = (context: RestContext) => unknown;

/** A REST service with a handler for each "METHOD /path/:parameter". */
export function restService(name: string, path: string, routes: Record<string, Route>): Service {
  const app = new Hono<{ Bindings: { shop: Shop } }>();

  for (const [endpoint, route] of Object.entries(routes)) {
    // With the path `/areas`, `GET /` is registered as `/areas` without a trailing slash, and
    // `POST /x` as `/areas/x`.
    const [method = 'GET', subpath = '/'] = endpoint.split(' ');
    app.on(method, subpath === '/' ? path : path + subpath, async (context) => {
      const { req } = context;
      const result = await route({
        ...createRequestContext(context.env.shop, req.raw),
        params: req.param(),
        query: req.query(),
        body: await readBody(req),
      });
      // A route that returns nothing still sends valid JSON, an empty object.
      return result instanceof Response ? result : context.json(result ?? {});
    });
  }

  app.notFound((context) => context.json({ code: 404, message: 'Not found' }, 404));
  app.onError((error, context) => {
    if (error instanceof ApiError) {
      const { status } = error;
      const { language } = createRequestContext(context.env.shop, context.req.raw);
      const message = error.in(language);
      // Browsers name `text/html` when they open a page, so they get a readable page and other
      // callers get JSON.
      const isPage = context.req.header('accept')?.includes('text/html');
      if (isPage) return page({ title: message, language, isBare: true, status }, html``);
      return Response.json({ code: status, success: false, message }, { status });
    }
    console.error(`${name}: `, error);
    return context.json({ code: 500, success: false, message: 'Something went wrong' }, 500);
  });

  return { name, path, protocol: 'rest', handle: (request, shop) => app.fetch(request, { shop }) };
}

async function readBody(request: HonoRequest): Promise<Record<string, unknown>> {
  // Matches multipart and URL-encoded forms. `all` keeps repeated fields as arrays.
  if (/form/.test(request.header('content-type') ?? '')) return request.parseBody({ all: true });
  // A missing or malformed body counts as empty, so routes can read fields of `body` without a
  // check.
  const body: unknown = await request.json().catch(() => undefined);
  return body && typeof body === 'object' ? (body as Record<string, unknown>) : {};
}

import { Hono } from 'hono';
import type { HonoRequest } from 'hono';

import { ApiError } from '../shop/state';
import type { Shop } from '../shop/state';
import { createRequestContext } from './requestContext';
import type { RequestContext } from './requestContext';
import type { Service } from './service';

/** A call with what its address and its body say. A file arrives in the body as a `File`. */
export interface RestContext extends RequestContext {
  params: Record<string, string>;
  query: Record<string, string>;
  body: Record<string, unknown>;
}

/** What a route returns goes out as JSON, unless it is an answer already. */
type Route = (call: RestContext) => unknown;

/**
 * A service that speaks plain HTTP: a table from "METHOD /path" to what answers it. Parameters
 * of a path are written `:name`.
 */
export function restService(name: string, path: string, routes: Record<string, Route>): Service {
  const app = new Hono<{ Bindings: { shop: Shop } }>();

  for (const [address, route] of Object.entries(routes)) {
    const [method = 'GET', rest = '/'] = address.split(' ');
    app.on(method, rest === '/' ? path : path + rest, async (context) => {
      const { req } = context;
      const answer = await route({
        ...createRequestContext(context.env.shop, req.raw),
        params: req.param(),
        query: req.query(),
        body: await readBody(req),
      });
      return answer instanceof Response ? answer : context.json(answer ?? {});
    });
  }

  app.notFound((context) => context.json({ code: 404, message: 'Not found' }, 404));
  app.onError((error, context) => {
    if (error instanceof ApiError) {
      const { status } = error;
      const message = error.in(createRequestContext(context.env.shop, context.req.raw).language);
      return Response.json({ code: status, success: false, message }, { status });
    }
    console.error(`${name}: `, error);
    return context.json({ code: 500, success: false, message: 'Something went wrong' }, 500);
  });

  return { name, path, protocol: 'rest', handle: (request, shop) => app.fetch(request, { shop }) };
}

async function readBody(request: HonoRequest): Promise<Record<string, unknown>> {
  if (/form/.test(request.header('content-type') ?? '')) return request.parseBody({ all: true });
  const body: unknown = await request.json().catch(() => undefined);
  return body && typeof body === 'object' ? (body as Record<string, unknown>) : {};
}

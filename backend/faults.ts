import { parse } from 'graphql';

import type { Service } from './http/service';
import { ApiError } from './shop/state';

const kinds = ['down', 'slow', 'refuse', 'empty', 'nonsense', 'lost'] as const;

/** A simulated failure of a service. */
export type Fault = {
  /** Name of the service, or "*" for all. */
  service: string;
  /** A GraphQL operation or root field, or the end of a path. Defaults to all requests. */
  operation?: string;
  /** "lost" processes the request but drops the response. */
  kind: (typeof kinds)[number];
  /** Number of requests that fail. Defaults to all until cleared. */
  times?: number;
  delayMs?: number;
  /** Error message for "refuse". */
  message?: string;
};

export function createFaults(serviceNames: string[]) {
  let faults: Fault[] = [];
  const pending: (() => void)[] = [];

  const delay = (milliseconds: number) =>
    new Promise<void>((resume) => {
      const timer = setTimeout(resume, milliseconds);
      pending.push(() => {
        clearTimeout(timer);
        resume();
      });
    });

  /** Finds the fault for a request, and removes it after its last use. */
  function consumeFault(service: string, operations: string[]) {
    const match = faults.find(
      ({ service: name, operation }) =>
        (name === service || (name === '*' && serviceNames.includes(service))) &&
        (!operation || operations.some((each) => each.endsWith(operation))),
    );
    if (match?.times !== undefined && --match.times <= 0)
      faults = faults.filter((f) => f !== match);
    return match;
  }

  return {
    set(fault: Fault) {
      requireOneOf(['*', ...serviceNames], fault.service, 'service');
      requireOneOf(kinds, fault.kind, 'kind');
      faults.push({ ...fault });
    },
    /** Removes all faults and resumes delayed requests immediately. */
    clear() {
      faults = [];
      for (const resume of pending.splice(0)) resume();
    },

    /** Returns the response of the service, unless a fault replaces it. */
    async intercept(
      { name, protocol }: Service,
      request: Request,
      respond: () => Promise<Response>,
    ): Promise<Response> {
      if (faults.length === 0) return respond();
      const { operation, fields } = await parseOperation(request);
      const fault = consumeFault(name, [new URL(request.url).pathname, operation, ...fields]);
      if (!fault) return respond();

      const { kind, delayMs, message = 'Something went wrong' } = fault;
      if (kind === 'down') return new Response('Service unavailable', { status: 503 });
      if (kind === 'nonsense') return html('<!doctype html><title>Welcome</title><p>It works!');
      if (kind === 'slow') {
        await delay(delayMs ?? 5000);
        return respond();
      }
      if (kind === 'lost') {
        await respond();
        return new Response('Gateway timeout', { status: 504 });
      }

      const data = Object.fromEntries(fields.map((field) => [field, null]));
      if (kind === 'empty') return Response.json(protocol === 'graphql' ? { data } : {});
      return Response.json(
        protocol === 'graphql'
          ? { data, errors: [{ message }] }
          : { code: 400, statusCode: 400, success: false, message },
      );
    },
  };
}

function requireOneOf(options: readonly string[], value: string, name: string) {
  if (options.includes(value)) return;
  throw new ApiError(`Unknown ${name} "${value}". Use one of: ${options.join(', ')}`);
}

export type Faults = ReturnType<typeof createFaults>;

const html = (page: string) => new Response(page, { headers: { 'content-type': 'text/html' } });

async function parseOperation(request: Request): Promise<{ operation: string; fields: string[] }> {
  try {
    const { query } = JSON.parse(await readOperations(request.clone()));
    const [definition] = parse(query).definitions.filter(
      ({ kind }) => kind === 'OperationDefinition',
    );
    if (definition?.kind !== 'OperationDefinition') throw new Error('no operation');
    const fields = definition.selectionSet.selections.flatMap((each) =>
      each.kind === 'Field' ? [each.alias?.value ?? each.name.value] : [],
    );
    return { operation: definition.name?.value ?? '', fields };
  } catch {
    return { operation: '', fields: [] };
  }
}

/** File uploads have the query in a form field. React Native’s `FormData` type lacks `get`. */
async function readOperations(request: Request): Promise<string> {
  if (!request.headers.get('content-type')?.startsWith('multipart/')) return request.text();
  const form: unknown = await request.formData();
  return String((form as Map<string, unknown>).get('operations'));
}

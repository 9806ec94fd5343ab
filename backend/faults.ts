import { parse } from 'graphql';

import type { Service } from './http/service';

/** Lets a test say how a service should misbehave. */
export type Fault = {
  /** The service's name; "*": all of them. */
  service: string;
  /** A GraphQL operation or root field, or the end of a path; absent: every call of the service. */
  operation?: string;
  /** "lost": the service does what it is asked, but nobody hears of it. */
  kind: 'down' | 'slow' | 'lost' | 'refuse' | 'empty' | 'nonsense';
  /** How many calls are hit; absent: until cleared. */
  times?: number;
  delayMs?: number;
  /** The text a refusal carries; absent: the service's own. */
  message?: string;
};

export function createFaults() {
  let faults: Fault[] = [];
  const held: (() => void)[] = [];

  const hold = (milliseconds: number) =>
    new Promise<void>((goOn) => {
      const timer = setTimeout(goOn, milliseconds);
      held.push(() => {
        clearTimeout(timer);
        goOn();
      });
    });

  /** The fault that hits this call, counted as used. */
  function take(service: string, operations: string[]): Fault | undefined {
    const hit = faults.find(
      ({ service: name, operation }) =>
        (name === service || name === '*') &&
        (!operation || operations.some((each) => each.endsWith(operation))),
    );
    if (hit?.times !== undefined && --hit.times <= 0) faults = faults.filter((f) => f !== hit);
    return hit;
  }

  return {
    set: (fault: Fault) => void faults.push({ ...fault }),
    /** Calls that are held up go on at once. */
    clear() {
      faults = [];
      for (const goOn of held.splice(0)) goOn();
    },

    /** Gives what the service answers, or what a fault makes of it. */
    async intercept(
      { name, protocol }: Service,
      request: Request,
      answer: () => Promise<Response>,
    ): Promise<Response> {
      if (faults.length === 0) return answer();
      const { operation, fields } = await operationOf(request);
      const fault = take(name, [new URL(request.url).pathname, operation, ...fields]);
      if (!fault) return answer();

      const { kind, delayMs, message = 'Something went wrong' } = fault;
      if (kind === 'down') return new Response('Service unavailable', { status: 503 });
      if (kind === 'nonsense') return html('<!doctype html><title>Welcome</title><p>It works!');
      if (kind === 'slow') {
        await hold(delayMs ?? 5000);
        return answer();
      }
      if (kind === 'lost') {
        await answer();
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

export type Faults = ReturnType<typeof createFaults>;

const html = (page: string) => new Response(page, { headers: { 'content-type': 'text/html' } });

async function operationOf(request: Request): Promise<{ operation: string; fields: string[] }> {
  try {
    const { query } = JSON.parse(await operationsIn(request.clone()));
    const [found] = parse(query).definitions.filter(({ kind }) => kind === 'OperationDefinition');
    if (found?.kind !== 'OperationDefinition') throw new Error('no operation');
    const fields = found.selectionSet.selections.flatMap((each) =>
      each.kind === 'Field' ? [each.alias?.value ?? each.name.value] : [],
    );
    return { operation: found.name?.value ?? '', fields };
  } catch {
    return { operation: '', fields: [] };
  }
}

/** What goes out with files stands in a form, which the types of phones cannot read. */
async function operationsIn(request: Request): Promise<string> {
  if (!request.headers.get('content-type')?.startsWith('multipart/')) return request.text();
  const form: unknown = await request.formData();
  return String((form as Map<string, unknown>).get('operations'));
}

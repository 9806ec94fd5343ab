import { appendFile, type DeviceFile } from '#/platform/form';

import type { GraphqlRequest } from './graphql';

/** The form in which a GraphQL service takes files; a request without any stays as it is. */
export async function toMultipart(request: GraphqlRequest): Promise<object> {
  const files: DeviceFile[] = [];
  const places: Record<string, string[]> = {};

  /** The service puts each file back where its place is left empty. */
  function withoutFiles(value: unknown, place: string): unknown {
    if (typeof value !== 'object' || value === null) return value;
    if (isFile(value)) {
      places[files.length] = [place];
      files.push(value);
      return null;
    }
    const entries = Object.entries(value).map(([name, each]) => [
      name,
      withoutFiles(each, `${place}.${name}`),
    ]);
    return Array.isArray(value) ? entries.map(([, each]) => each) : Object.fromEntries(entries);
  }

  const variables = withoutFiles(request.variables, 'variables');
  if (files.length === 0) return request;

  const form = new FormData();
  form.append('operations', JSON.stringify({ ...request, variables }));
  form.append('map', JSON.stringify(places));
  for (const [at, file] of files.entries()) await appendFile(form, String(at), file);
  return form;
}

const isFile = (value: object): value is DeviceFile => 'uri' in value && 'type' in value;

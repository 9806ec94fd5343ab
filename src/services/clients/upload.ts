import { appendFile, type DeviceFile } from '#/platform/form';

import type { GraphqlRequest } from './graphql';

/** Encodes a GraphQL request as multipart form data if it contains files. */
export async function toMultipart(request: GraphqlRequest): Promise<object> {
  const files: DeviceFile[] = [];
  const paths: Record<string, string[]> = {};

  /** Replaces each file by null and records its path, where the service inserts it again. */
  function withoutFiles(value: unknown, path: string): unknown {
    if (typeof value !== 'object' || value === null) return value;
    if (isFile(value)) {
      paths[files.length] = [path];
      files.push(value);
      return null;
    }
    const entries = Object.entries(value).map(([name, each]) => [
      name,
      withoutFiles(each, `${path}.${name}`),
    ]);
    return Array.isArray(value) ? entries.map(([, each]) => each) : Object.fromEntries(entries);
  }

  const variables = withoutFiles(request.variables, 'variables');
  if (files.length === 0) return request;

  const form = new FormData();
  form.append('operations', JSON.stringify({ ...request, variables }));
  form.append('map', JSON.stringify(paths));
  for (const [index, file] of files.entries()) await appendFile(form, String(index), file);
  return form;
}

const isFile = (value: object): value is DeviceFile => 'uri' in value && 'type' in value;

import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { GraphQLError } from 'graphql';
import { createSchema, createYoga } from 'graphql-yoga';

import { ApiError } from '../shop/state';
import type { Shop } from '../shop/state';
import { createRequestContext } from './requestContext';
import type { RequestContext } from './requestContext';
import type { Service } from './service';

/**
 * A service that speaks GraphQL: `backend/schema/<name>.graphql` with one function for each root
 * field. A record type is named from the generated types of the same schema:
 *
 *   import type { introspection_types as Types } from '#/core/graphql/generated/cart.d';
 *
 *   export const cartService = graphqlService<Types>('cart', {
 *     Mutation: {
 *       addToCart: ({ input }: { input: Wire<Types, 'AddToCartInput'> }, call) => …
 */
export function graphqlService<Types extends Schema>(
  name: string,
  resolvers: Resolvers<Types>,
  { schema = name, guard }: { schema?: string; guard?: (call: RequestContext) => void } = {},
): Service {
  const path = `/${name}/graphql`;
  const answer = answering(guard);
  const open = () =>
    createYoga<{ shop: Shop }>({
      graphqlEndpoint: path,
      landingPage: false,
      graphiql: false,
      maxRequestBodySize: false,
      schema: createSchema({
        typeDefs: readFileSync(join(__dirname, `../schema/${schema}.graphql`), 'utf8'),
        resolvers: mapValues(resolvers, (fields) => mapValues(fields ?? {}, answer)),
      }),
    });
  let yoga: ReturnType<typeof open> | undefined;

  return {
    name,
    path,
    protocol: 'graphql',
    handle: (request, shop) => (yoga ??= open()).fetch(request, { shop }),
  };
}

/** `guard` refuses a call before anything is done. */
const answering =
  (guard?: (call: RequestContext) => void) =>
  (resolve: (input: never, call: RequestContext) => unknown) =>
  async (_: unknown, input: unknown, context: { request: Request; shop: Shop }) => {
    const call = createRequestContext(context.shop, context.request);
    try {
      guard?.(call);
      return await resolve(input as never, call);
    } catch (error) {
      throw error instanceof ApiError ? new GraphQLError(error.in(call.language)) : error;
    }
  };

function mapValues<T, R>(record: object, change: (value: T) => R): Record<string, R> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));
}

/** What a resolver may return for a type of the schema, or is given for an input type. */
export type SchemaType<Types, Name extends keyof Types> = Types[Name] extends {
  fields: infer Fields;
}
  ? Fields extends Record<string, Field>
    ? Values<Types, Fields>
    : never
  : Types[Name] extends { inputFields: readonly (infer Each extends Field & { name: string })[] }
    ? Values<Types, { [Input in Each as Input['name']]: Input }>
    : unknown;

type Field = { type: unknown };
type Required = { type: { kind: 'NON_NULL' } };

type Values<Types, Fields extends Record<string, Field>> = {
  [Name in keyof Fields as Fields[Name] extends Required ? Name : never]: Value<
    Types,
    Fields[Name]['type']
  >;
} & {
  [Name in keyof Fields as Fields[Name] extends Required ? never : Name]?: Value<
    Types,
    Fields[Name]['type']
  >;
};

type Value<Types, Type> = Type extends { kind: 'NON_NULL'; ofType: infer Inner }
  ? NonNullable<Value<Types, Inner>>
  : | (Type extends { kind: 'LIST'; ofType: infer Item }
        ? Value<Types, Item>[]
        : Type extends { name: keyof Scalars }
          ? Scalars[Type['name']]
          : Type extends { name: keyof Types }
            ? SchemaType<Types, Type['name']>
            : unknown)
    | null
    | undefined;

type TypeOf<Field> = Field extends { type: infer Type } ? Type : never;
type Scalars = { String: string; ID: string; Int: number; Float: number; Boolean: boolean };
type Schema = { Query: { fields: object } };

export type Resolvers<Types> = {
  [Root in keyof Types & ('Query' | 'Mutation')]?: Types[Root] extends { fields: infer Fields }
    ? {
        [Field in keyof Fields]?: (
          input: never,
          call: RequestContext,
        ) => Answer<Value<Types, TypeOf<Fields[Field]>>>;
      }
    : never;
};

type Answer<T> = T | Promise<T>;

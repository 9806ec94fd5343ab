/*
 * Creates GraphQL services from a schema file and a map of resolvers. On the first request, the
 * schema is read, its output types are renamed and a Yoga server is built around the wrapped
 * resolvers. Each wrapped resolver gets its input and a fresh request context, after an optional
 * guard. The types in the second half derive the inputs and results of resolvers from the
 * generated schema types, so that a mismatch fails at compile time.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { GraphQLError, Kind, parse, visit } from 'graphql';
import { createSchema, createYoga } from 'graphql-yoga';

import { ApiError } from '../shop/state';
import type { Shop } from '../shop/state';
import { createRequestContext } from './requestContext';
import type { RequestContext } from './requestContext';
import type { Service } from './service';

/**
 * A GraphQL service: `backend/schema/<name>.graphql` with a resolver for each root field. `SchemaType`
 * gets record types from the generated types of the same schema:
 *
 *   import type { introspection_types as Types } from '#/core/graphql/generated/cart.d';
 *
 *   export const cartService = graphqlService<Types>('cart', {
 *     Mutation: {
 *       addToCart: ({ input }: { input: SchemaType<Types, 'AddToCartInput'> }, context) => …
 */
export function graphqlService<Types extends Schema>(
  name: string,
  resolvers: Resolvers<Types>,
  { schema = name, guard }: { schema?: string; guard?: (context: RequestContext) => void } = {},
): Service {
  // The path follows the name, while the file follows "schema", so two services can share one
  // schema under different paths.
  const path = `/${name}/graphql`;
  const wrapResolver = createWrapper(guard);
  const createServer = () =>
    createYoga<{ shop: Shop }>({
      graphqlEndpoint: path,
      landingPage: false,
      graphiql: false,
      maxRequestBodySize: false,
      schema: createSchema({
        typeDefs: renameOutputTypes(
          readFileSync(join(__dirname, `../schema/${schema}.graphql`), 'utf8'),
        ),
        resolvers: mapValues(resolvers, (fields) => mapValues(fields ?? {}, wrapResolver)),
      }),
    });
  let server: ReturnType<typeof createServer> | undefined;

  return {
    name,
    path,
    protocol: 'graphql',
    // The server is built once and reused, but the shop is passed with each request and must not
    // be captured in the server. If building throws, nothing is stored and the next request tries
    // again.
    handle: (request, shop) => (server ??= createServer()).fetch(request, { shop }),
  };
}

/** The output types that documents can name in production. */
const NAMED_TYPES = ['Query', 'Mutation', 'GroupedProductItemPdp'];

/** Renames all other output types, so that documents with their names are rejected. */
function renameOutputTypes(source: string) {
  const schema = parse(source);
  // Only object types are collected; inputs, enums, interfaces and unions keep their names.
  const renamed = schema.definitions.flatMap((type) =>
    type.kind === Kind.OBJECT_TYPE_DEFINITION && !NAMED_TYPES.includes(type.name.value)
      ? type.name.value
      : [],
  );
  // Visits every name in the schema, so a definition and its references change together: "type
  // Cart" and "cart: Cart" both end up with "CartOutput". A document with "... on Cart" then fails
  // validation. A field with exactly the name of a renamed type would change too.
  return visit(schema, {
    Name: (node) =>
      renamed.includes(node.value) ? { ...node, value: `${node.value}Output` } : undefined,
  });
}

/** `guard` can reject a request before its resolver runs. */
const createWrapper =
  (guard?: (context: RequestContext) => void) =>
  (resolve: (input: never, context: RequestContext) => unknown) =>
  async (_: unknown, input: unknown, yogaContext: { request: Request; shop: Shop }) => {
    // Runs for each root field, so a document with two of them creates two contexts.
    const context = createRequestContext(yogaContext.shop, yogaContext.request);
    try {
      // Inside the try block, so that an ApiError from the guard is translated like one from the
      // resolver.
      guard?.(context);
      // Without await, a rejected promise would leave this function without passing the catch
      // block.
      return await resolve(input as never, context);
    } catch (error) {
      // An ApiError reaches the client in the language of the request. Other errors are rethrown
      // unchanged, and Yoga masks their messages by default.
      throw error instanceof ApiError ? new GraphQLError(error.in(context.language)) : error;
    }
  };

function mapValues<T, R>(record: object, change: (value: T) => R): Record<string, R> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));
}

/** The TypeScript type of an object or input type in the schema. */
export type SchemaType<Types, Name extends keyof Types> = Types[Name] extends {
  /**
   * Object types have a record of fields, input types a list that is first keyed by name. Other
   * types, such as enums, become unknown.
   */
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

/**
 * Non-null fields become required properties and the rest optional ones, which takes two mapped
 * types joined together.
 */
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

/**
 * Nullable unless wrapped in NON_NULL: "[String!]" becomes string[] or null or undefined, and
 * "[String!]!" just string[].
 */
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
        /**
         * Only fields of the schema are accepted and their results are checked, but a missing
         * resolver is no error. With "never" as input, each resolver can declare its own input
         * type.
         */
        [Field in keyof Fields]?: (
          input: never,
          context: RequestContext,
        ) => MaybePromise<Value<Types, TypeOf<Fields[Field]>>>;
      }
    : never;
};

type MaybePromise<T> = T | Promise<T>;

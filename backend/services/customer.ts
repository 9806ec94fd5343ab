/*
 * Handles the deletion of a customer, whose ID is taken from the call and not from an argument,
 * and registers a REST service that has no routes.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { graphqlService } from '../frame/graphql';
import { restService } from '../frame/rest';
import { customers, requireCustomer } from '../shop/customers';

export const customerService = graphqlService<Types>('customer', {
  Mutation: {
    deleteCustomer: (_, call) => {
      customers(call.shop).delete(requireCustomer(call)._id);
      return { message: 'success' };
    },
  },
});

export const customerRestService = restService('customer', '/customer/rest', {});

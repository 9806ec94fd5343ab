import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { newId, requireCustomer } from '../../shop/customers';
import { ApiError } from '../../shop/state';
import type { Card } from '../../shop/types';
import { cardsOf } from './records';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

/** The cards that customers pay with again. */
export const cards = {
  getCustomerCards: (_: unknown, call: RequestContext) =>
    cardsOf(requireCustomer(call), call.country),

  updateCustomerCards({ input }: Input<'CustomerCardInfoInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    const { cardToken, cardNo, cardHolderName, cardExpiry } = input;
    if (!cardToken || !cardNo)
      throw new ApiError(text('We couldn’t save this card.', 'لا يمكن حفظ هذه البطاقة.'));
    const card: Card = {
      _id: newId(),
      country: call.country,
      holder: cardHolderName ?? '',
      maskedNumber: cardNo.replace(/^(\d{6}).*(\d{4})$/, '$1******$2'),
      expiry: cardExpiry ?? '',
      token: cardToken,
    };
    customer.cards = [card, ...customer.cards.filter(({ token }) => token !== cardToken)];
    return cardsOf(customer, call.country);
  },

  deleteCustomerCards({ input }: Input<'deleteCustomerCardInput'>, call: RequestContext) {
    const customer = requireCustomer(call);
    const left = customer.cards.filter(({ _id }) => _id !== input.cardId);
    const success = left.length < customer.cards.length;
    customer.cards = left;
    return { success, message: success ? 'The card has been deleted.' : 'There is no such card.' };
  },
} satisfies Resolvers<Types>['Mutation'];

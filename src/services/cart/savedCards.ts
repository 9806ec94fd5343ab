import { customerGraphql } from '#/core/graphql';
import { changedCards, customerCards, type SavedCard } from '#/core/records/customer';
import { logError } from '#/core/report';
import { store } from '#/core/store';

import { BrivoGraphqlClient } from '../clients/customer';
import { ignoreEmptyListError } from '../clients/emptyList';
import { RejectedError, toResult } from '../clients/result';

const GET_CUSTOMER_CARDS = customerGraphql(
  `mutation GetCustomerCards {
    getCustomerCards { ...customerCards }
  }`,
  [customerCards],
);

/** The customer’s saved cards in the store country, or else in the first country that has any. */
export const getCards = () =>
  toResult<SavedCard[]>(
    async () => {
      const response = await BrivoGraphqlClient.request(GET_CUSTOMER_CARDS, {}).catch(
        ignoreEmptyListError,
      );
      const { country } = store.getState().auth;
      const countries = response?.getCustomerCards?.cardInfo ?? [];
      const current = countries.find(({ countryCode }) => countryCode === country) ?? countries[0];
      return current?.cards ?? [];
    },
    (failure) => logError(failure, { API: 'GET CARDS' }),
  );

const UPDATE_CUSTOMER_CARD = customerGraphql(
  `mutation UpdateCustomerCard($input: CustomerCardInfoInput!) {
    updateCustomerCards(input: $input) { ...changedCards }
  }`,
  [changedCards],
);

interface CardToSave {
  cardHolderName?: string;
  cardNo?: string;
  cardExpiry?: string;
  cardToken?: string;
}

export const addOrUpdateCard = ({
  cardHolderName = '',
  cardNo = '',
  cardExpiry = '',
  cardToken = '',
}: CardToSave) =>
  toResult(
    async () => {
      const input = { cardExpiry, cardHolderName, cardNo, cardToken };
      return (await BrivoGraphqlClient.request(UPDATE_CUSTOMER_CARD, { input }))
        .updateCustomerCards;
    },
    (failure) => logError(failure, { API: 'SAVE CARD' }),
  );

const DELETE_SAVED_CARD = customerGraphql(`
  mutation DeleteCustomerCards($input: deleteCustomerCardInput!) {
    deleteCustomerCards(input: $input) { message success }
  }
`);

export const deleteCards = (cardId: string) =>
  toResult(
    async () => {
      const result = await BrivoGraphqlClient.request(DELETE_SAVED_CARD, { input: { cardId } });
      const { success, message } = result.deleteCustomerCards ?? {};
      if (!success) throw new RejectedError(message ?? '');
    },
    (failure) => logError(failure, { API: 'DELETE CUSTOMER CARD' }),
  );

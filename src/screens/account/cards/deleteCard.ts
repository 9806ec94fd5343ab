import type { SavedCard } from '#/core/records/customer';
import { showFeedbackToast } from '#/core/report';
import { deleteCards, getCards } from '#/services/cart';
import { deactivateCard } from '#/services/payments/savedCards';

import type { SavedCardTexts } from './texts';

/** Tells the shopper how it went, and returns whether the card is gone. */
export async function deleteCard(
  { _id, token }: SavedCard,
  texts: SavedCardTexts,
): Promise<boolean> {
  const failure = await failureOf(_id ?? '', token ?? '', texts);
  if (failure === undefined) showFeedbackToast({ type: 'success', message: texts.cardDeleted });
  else showFeedbackToast({ type: 'error', message: failure });
  return failure === undefined;
}

/** The gateway goes first: a card that has left the list must not be charged again. */
async function failureOf(id: string, token: string, { cardDeletionFailed }: SavedCardTexts) {
  const gateway = await deactivateCard(token);
  if (!gateway.success) return gateway.error.message;
  if (!gateway.data) return cardDeletionFailed;
  const { error } = await deleteCards(id);
  if (!error || (await isGone(id))) return undefined;
  return error.message;
}

/** The card may have been deleted although no answer came: the list tells. */
async function isGone(id: string) {
  const { data } = await getCards();
  return !!data && data.every(({ _id }) => _id !== id);
}

import type { SavedCard } from '#/core/records/customer';
import { showFeedbackToast } from '#/core/report';
import { deleteCards } from '#/services/cart';
import { deactivateCard } from '#/services/payments/savedCards';

import type { SavedCardTexts } from './texts';

/** Deletes a card and shows the result in a toast. Returns whether the card was deleted. */
export async function deleteCard(
  { _id, token }: SavedCard,
  texts: SavedCardTexts,
): Promise<boolean> {
  const errorMessage = await deleteAndGetError(_id ?? '', token ?? '', texts);
  showFeedbackToast(
    errorMessage === undefined
      ? { type: 'success', message: texts.cardDeleted }
      : { type: 'error', message: errorMessage },
  );
  return errorMessage === undefined;
}

/** Starts with the payment gateway: a card that is no longer listed must not be charged again. */
async function deleteAndGetError(
  id: string,
  token: string,
  { cardDeletionFailed }: SavedCardTexts,
) {
  const gateway = await deactivateCard(token);
  if (!gateway.success) return gateway.error.message;
  if (!gateway.data) return cardDeletionFailed;
  return (await deleteCards(id)).error?.message;
}

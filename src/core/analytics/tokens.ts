/**
 * What the attribution service calls single purposes of an event, such as one kind of click. Callers
 * pass them as `EventToken`.
 */
export const eventTokens = {
  click: 'f4qyhb',
  callBackClick: 'zzg4zd',
  promotionClick: 'men2kh',
};

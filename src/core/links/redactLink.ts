/**
 * A link as other parties may hear of it: it may let its reader choose a new password, so only the
 * names of campaigns stay in its query.
 */
export function redactLink(link: string) {
  const [address = '', query = ''] = (link.split('#')[0] ?? '').split('?');
  const told = query.split('&').filter((field) => /^(utm_|adj_|gclid=)/.test(field));
  return told.length > 0 ? `${address}?${told.join('&')}` : address;
}

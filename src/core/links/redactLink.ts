/** Removes everything but campaign parameters: a link may contain a password reset token. */
export function redactLink(link: string) {
  const [url = '', query = ''] = (link.split('#')[0] ?? '').split('?');
  const campaignParams = query.split('&').filter((field) => /^(utm_|adj_|gclid=)/.test(field));
  return campaignParams.length > 0 ? `${url}?${campaignParams.join('&')}` : url;
}

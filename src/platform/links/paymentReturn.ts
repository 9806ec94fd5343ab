/** Payment providers return to these URLs of the website. */
export const isPaymentReturn = (url: string) =>
  /^https?:.*(\/order\/(success|failure)|[?&](do=restore|status=(success|failure)))\b/i.test(url);

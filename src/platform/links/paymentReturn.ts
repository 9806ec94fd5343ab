/** Payment providers return to these URLs of the website. */
export const isPaymentReturn = (url: string) =>
  /^https?:.*(\/order\/(success|failure)|[?&](do=restore|\w*status=(success|failure)))\b/i.test(
    url,
  );

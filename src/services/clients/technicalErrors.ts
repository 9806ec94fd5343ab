/**
 * Services also return technical errors as messages, with the names of fields and files, and
 * sometimes with everything the customer entered. These patterns detect them.
 */
const technicalPatterns = [
  // GraphQL: Variable "$input" got invalid value { … }; Cannot query field "nick" on type "Cart".
  /"\$\w|\b(type|field|argument) "|syntax error|non-nullable|error of type/i,
  // Validators: "address.telephone" is not allowed to be empty; firstName is required; Path `trn` is
  // required. A single lower-case letter starts the names of products: eGift, iPad.
  /^"[a-z][\w.[\]]*" (is (required|not allowed)|must|length|with value|contains|fails)|`/,
  /\bvalidation (failed|error)\b|^[a-z]{2,}([A-Z.]\w+)+ (is|must|should|has)\b|\bduplicate key\b/,
  // Runtime errors: TypeError: Cannot read properties of undefined, with a stack trace.
  /\w(Error|Exception)\b|\n\s*at |^Cannot (read|set) |is not (a function|defined|iterable)\b/,
  /\b(unexpected|internal)( server)? error\b|\bJSON\b/i,
  // Infrastructure: connect ECONNREFUSED 10.0.0.3:443; status code 502.
  /\bE(CONN\w+|TIMEDOUT|NOTFOUND|AI_AGAIN)\b|socket hang up|fetch failed|status code \d/,
  /^(bad request|forbidden|not found|bad gateway|service unavailable|gateway time-?out)\.?$/i,
  // Without a reason: Something went wrong, please try again later.
  /^something went wrong(\W+(please )?try again.*)?\W*$|^(حدث|هناك) خطأ ما/i,
  // HTML, or a stringified object.
  /[{}]|<\/?\w/,
];

export const isTechnicalError = (message: string) =>
  technicalPatterns.some((pattern) => pattern.test(message));

/** For messages that don’t come from a service client, such as those of a payment page. */
export const hideTechnicalError = (message?: string | null) =>
  message && !isTechnicalError(message) ? message : '';

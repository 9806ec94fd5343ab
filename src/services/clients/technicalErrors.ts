/**
 * Services put their faults into words as they do their refusals, but for whoever mends them: with the
 * names of fields and files, and at times with all that was typed.
 */
const developersWords = [
  // The schema: Variable "$input" got invalid value { … }; Cannot query field "nick" on type "Cart".
  /"\$\w|\b(type|field|argument) "|syntax error|non-nullable|error of type/i,
  // A validator: "address.telephone" is not allowed to be empty; Path `trn` is required.
  /^"[a-z][\w.[\]]*" (is (required|not allowed)|must|length|with value|contains|fails)|`/,
  /\bvalidation (failed|error)\b|^[a-z]+([A-Z.]\w+)+ (is|must|should|has)\b|\bduplicate key\b/,
  // A program: TypeError: Cannot read properties of undefined, with the places in its files.
  /\w(Error|Exception)\b|\n\s*at |^Cannot (read|set) |is not (a function|defined|iterable)\b/,
  /\b(unexpected|internal)( server)? error\b|\bJSON\b/i,
  // What lies behind the service: connect ECONNREFUSED 10.0.0.3:443; status code 502.
  /\bE(CONN\w+|TIMEDOUT|NOTFOUND|AI_AGAIN)\b|socket hang up|fetch failed|status code \d/,
  /^(bad request|forbidden|not found|bad gateway|service unavailable|gateway time-?out)\.?$/i,
  // A page, or a record that was never put into words.
  /[{}]|<\/?\w/,
];

export const isTechnicalError = (message: string) =>
  developersWords.some((words) => words.test(message));

/** The words of a service that is not asked by the app itself, such as a page to pay on. */
export const hideTechnicalError = (said?: string | null) =>
  said && !isTechnicalError(said) ? said : '';

/** A text that a service delivers in the languages of the shop. */
export type Texts = { en?: string | null; ar?: string | null };

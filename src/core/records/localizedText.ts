/** A text that a service delivers in the languages of the shop. */
export type LocalizedText = { en?: string | null; ar?: string | null };

/** The same for a text of several lines. */
export type LocalizedLines = { en?: string[] | null; ar?: string[] | null };

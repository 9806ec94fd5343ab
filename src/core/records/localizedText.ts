export type LocalizedText = { en?: string | null; ar?: string | null };

export type LocalizedLines = { en?: string[] | null; ar?: string[] | null };

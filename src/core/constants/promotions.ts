/** The cart service’s promotion types, by which cart items are grouped. */

export const GENERAL_KEYWORD = 'general';
export const FREEBIE_RULE_KEYWORD = 'freebie';
export const BOGO_RULE_KEYWORD = 'bogo';
export const COMBO = 'combo';

export const BOGO = BOGO_RULE_KEYWORD;

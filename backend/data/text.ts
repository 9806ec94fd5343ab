/*
 * Pairs an English string with its Arabic counterpart for later localisation.
 */
import type { Text } from '../shop/types';

export const text = (en: string, ar: string): Text => ({ en, ar });

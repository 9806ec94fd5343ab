import type { LoggedProduct } from './types';

export function logAddToWishlist(_saved: LoggedProduct) {}

export function logRemoveFromWishlist(_removed: LoggedProduct) {}

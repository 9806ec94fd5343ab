import type { OpenRoute } from './types';

/** What was open at an address, with all that the address itself does not tell. */
export function keepOpen(address: string, routes: OpenRoute[]) {
  try {
    sessionStorage.setItem(address, JSON.stringify(routes));
  } catch {
    // A full storage only costs what a reload could have brought back.
  }
}

export function keptOpen(address: string): OpenRoute[] | undefined {
  const routes: unknown = JSON.parse(sessionStorage.getItem(address) ?? 'null');
  return Array.isArray(routes) ? routes : undefined;
}

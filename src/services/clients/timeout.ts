/** Milliseconds that a service may take: not every phone gives up by itself. Photos take longer. */
export const getTimeout = (body?: object) => (body instanceof FormData ? 300_000 : 30_000);

/**
 * In milliseconds. Photos take longer to upload, and not every platform has a timeout of its own.
 */
export const getTimeout = (body?: object) => (body instanceof FormData ? 300_000 : 30_000);

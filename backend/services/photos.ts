/**
 * Returns a photo with its own content type, or a 404 without one.
 */
export const photoResponse = (photo?: File) =>
  photo
    ? new Response(photo, { headers: { 'content-type': photo.type } })
    : new Response('Not found', { status: 404 });

/** Accepts common image formats of up to 10 MB. */
export const isPhoto = ({ type, size }: File) =>
  /^image\/(jpe?g|png|webp|heic)$/.test(type) && size <= 10_000_000;

export const photoResponse = (photo?: File) =>
  photo
    ? new Response(photo, { headers: { 'content-type': photo.type } })
    : new Response('Not found', { status: 404 });

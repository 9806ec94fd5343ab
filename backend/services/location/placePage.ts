import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { ApiError } from '../../shop/state';
import { places } from './places';

/** Opened for directions to a store. */
export function placePage({ query, language, origin }: RestContext) {
  const place = places.find(({ id }) => `place_id:${id}` === query.q);
  if (!place) throw new ApiError('Place not found', 404);
  const { lat, lng, name, city } = place;
  return page(
    { title: name[language], language },
    html`<img
        src="${origin}/maps/staticmap?center=${lat},${lng}&zoom=14&size=640x420"
        alt=""
        width="640"
        height="420"
      />
      <p>${city[language]}</p>`,
  );
}

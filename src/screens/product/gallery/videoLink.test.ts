import { getVideoEmbedUrl } from './videoLink';

test.each([
  ['//films.example/embed/sofa-1', 'https://films.example/embed/sofa-1'],
  ['https://films.example/watch?v=sofa-1&t=4', 'https://films.example/embed/sofa-1'],
  ['https://films.example/', undefined],
  ['https://', undefined],
  [null, undefined],
])('the embed URL of %s is %s', (link, url) => expect(getVideoEmbedUrl(link)).toBe(url));

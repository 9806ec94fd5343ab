import { getVideoEmbedUrl } from './videoLink';

test.each([
  ['//films.example/embed/sofa-1', 'https://films.example/embed/sofa-1'],
  ['https://films.example/watch?v=sofa-1&t=4', 'https://films.example/embed/sofa-1'],
  ['https://films.example/', undefined],
  ['https://', undefined],
  [null, undefined],
])('%s is played at %s', (link, address) => expect(getVideoEmbedUrl(link)).toBe(address));

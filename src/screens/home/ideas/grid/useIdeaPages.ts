import { useInfiniteQuery, uniqueBy } from '#/core/useInfiniteQuery';
import { getAllIdeas } from '#/services/catalogue';

const PAGE_SIZE = 20;

export function useIdeaPages() {
  const { pages, ...list } = useInfiniteQuery((page) => getAllIdeas({ limit: PAGE_SIZE, page }), {
    isPublic: true,
    total: ({ totalPages }) => totalPages,
  });
  const posts = pages.flatMap((page) => page.list ?? []);
  return { ...list, posts: uniqueBy(posts, ({ _id }) => _id) };
}

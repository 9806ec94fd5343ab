import { usePages } from '#/core/usePages';
import { getAllIdeas } from '#/services/catalogue';

const PAGE_SIZE = 20;

/** The posts, page by page; one that has moved to a later page meanwhile stands only once. */
export function useIdeaPages() {
  const { pages, ...list } = usePages((page) => getAllIdeas({ limit: PAGE_SIZE, page }), {
    isPublic: true,
    total: ({ totalPages }) => totalPages,
  });
  const posts = pages.flatMap((page) => page.list ?? []);
  return { ...list, posts: [...new Map(posts.map((post) => [post._id, post])).values()] };
}

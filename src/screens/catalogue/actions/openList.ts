import { parseLink } from '#/core/links';
import { navigate, push, type RootStackRoutes } from '#/core/routes';

type ListLink = Pick<
  RootStackRoutes['PLP'],
  'plpCategoryId' | 'plpCategoryName' | '_sku' | 'previous_screen'
>;

/** Shows the products of a category link, whose query may filter and sort them. */
export function handleNavigateToPlp(list: ListLink) {
  if (list.plpCategoryId) navigate('PLP', withQuery(list));
}

/** The same, but opens a further list above the one that is open. */
export function handleNavigateToPlpPush(list: ListLink) {
  if (list.plpCategoryId) push('PLP', withQuery(list));
}

const withQuery = (list: ListLink) => ({ ...list, completeUrlObj: parseLink(list.plpCategoryId) });

import { parseLink } from '#/core/links';
import { navigate, push, type RootStackRoutes } from '#/core/routes';

type ListLink = Pick<
  RootStackRoutes['PLP'],
  'plpCategoryId' | 'plpCategoryName' | '_sku' | 'previous_screen'
>;

/** Opens the product list of a category link, whose query may filter and sort it. */
export function handleNavigateToPlp(list: ListLink) {
  if (list.plpCategoryId) navigate('PLP', withQuery(list));
}

/** Opens another list on top of the current one. */
export function handleNavigateToPlpPush(list: ListLink) {
  if (list.plpCategoryId) push('PLP', withQuery(list));
}

const withQuery = (list: ListLink) => ({ ...list, completeUrlObj: parseLink(list.plpCategoryId) });

import { IconButton, useCommonStrings } from '#/components';
import type { ProductDetail } from '#/core/records/catalogue';
import { successToast } from '#/core/report';
import { useAsyncAction } from '#/core/useAsyncAction';

import { shareProduct } from './shareProduct';

export interface ShareButtonProps {
  product: ProductDetail;
  /** Undefined until the product has loaded. */
  urlKey?: string;
}

export function ShareButton({ product, urlKey }: ShareButtonProps) {
  const { share: label, linkCopied } = useCommonStrings();
  const [, share] = useAsyncAction(async (key: string) => {
    const result = await shareProduct(product, key);
    if (result === 'copied') successToast(linkCopied);
  });
  if (!urlKey) return null;
  return <IconButton icon="share" size={22} label={label} onPress={() => share(urlKey)} />;
}

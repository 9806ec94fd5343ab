import { IconButton, useCommonStrings } from '#/components';
import type { ProductDetail } from '#/core/records/catalogue';
import { successToast } from '#/core/report';

import { shareProduct } from './shareProduct';

export interface ShareButtonProps {
  product: ProductDetail;
  /** Undefined until the product has loaded. */
  urlKey?: string;
}

export function ShareButton({ product, urlKey }: ShareButtonProps) {
  const { share: label, linkCopied } = useCommonStrings();
  if (!urlKey) return null;
  const share = async () => {
    const result = await shareProduct(product, urlKey);
    if (result === 'copied') successToast(linkCopied);
  };
  return <IconButton icon="share" size={22} label={label} onPress={share} />;
}

import { SOLD_BY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { escapeHtml } from '#/core/format';
import { push } from '#/core/routes';
import { useTexts } from '#/core/settings';

import { useProductPage } from '../page';
import { reportPageClick } from '../reportPageClick';
import { SectionFrame } from '../SectionFrame';
import { PdpMessage } from './PdpMessage';

const defaults = {
  htmlDescription: '<div style="font-size:13px">This Product Sold By <b>${sellerName}</b></div>',
  extraNote: 'Discover a wide range of high-quality products at remarkably reasonable prices!',
  extraLink: 'See All Products',
};

/** The seller, with a link to all of their products. */
export function SoldBy() {
  const texts = useTexts(SCREEN_NAME_PDP, SOLD_BY, defaults);
  const { product } = useProductPage();
  const { name, code } = product.coreFields?.supplierInfo ?? {};
  const seller = name ?? '';

  function showAll() {
    push('PLP', {
      plpCategoryId: `seller/${code}`,
      previous_screen: 'pdp',
      plpCategoryName: seller,
    });
    reportPageClick('seller_see_all_products', product, { id: seller, sku: product._id });
  }
  return (
    <SectionFrame name={SOLD_BY}>
      <PdpMessage
        icon="store"
        htmlContent={texts.htmlDescription.replace('${sellerName}', () => escapeHtml(seller))}
        extraNote={texts.extraNote}
        extraLink={texts.extraLink}
        extraLinkOnPress={showAll}
      />
    </SectionFrame>
  );
}

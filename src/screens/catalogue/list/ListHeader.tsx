import type { ComponentType } from 'react';
import { View } from 'react-native';

import {
  PLP_OFFER_TIMER,
  PLP_STICKY_BANNER,
  SELECTED_PLP_PRODUCT,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { PlpMetaData } from '#/core/records/listing';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { PlpSelectedProductV2 } from './PlpSelectedProduct';
import { FlashSaleTimer } from './FlashSaleTimer';
import { PlpBanner } from './PlpBanner';
import { SubCategoryList } from './SubCategoryList';

interface ListHeaderProps {
  meta: PlpMetaData;
  hasRows: boolean;
  /** The product that a link promotes above the list. */
  promoSku?: string | null;
}

/** Shown above the products, from top to bottom. */
const sections: ComponentType<ListHeaderProps>[] = [
  PromotedProduct,
  ListBanner,
  SubCategories,
  FlashSale,
];

export const ListHeader = (props: ListHeaderProps) => (
  <View>
    {sections.map((Section, index) => (
      <Section key={index} {...props} />
    ))}
  </View>
);

const defaultPromotedConfig = { showSelectedplpProductInsidePlpDataV2: false };

function PromotedProduct({ promoSku }: ListHeaderProps) {
  const { showSelectedplpProductInsidePlpDataV2: isShown } = useConfig(
    SCREEN_NAME_PLP,
    SELECTED_PLP_PRODUCT,
    defaultPromotedConfig,
  );
  return isShown && <PlpSelectedProductV2 promoSku={promoSku} />;
}

const noBanner: Pick<NonNullable<PlpMetaData['plp_banner']>, 'bannerLink'> = {};

/** The list’s own banner, or else the default banner. */
function ListBanner({ meta, hasRows }: ListHeaderProps) {
  const { country, language } = useAppSelector(({ auth }) => auth);
  const defaultBanner = useTexts(SCREEN_NAME_PLP, PLP_STICKY_BANNER, noBanner);
  const { bannerLink } = meta.plp_banner?.bannerLink ? meta.plp_banner : defaultBanner;
  const { imageLink, ...banner } = bannerLink?.[country]?.[language] ?? {};
  return hasRows && <PlpBanner key={imageLink} uri={imageLink} {...banner} />;
}

function SubCategories({ meta, hasRows }: ListHeaderProps) {
  const language = useAppSelector(({ auth }) => auth.language);
  const categories = (meta.top_categories ?? []).filter(({ title }) => title?.[language]);
  return hasRows && categories.length > 0 && <SubCategoryList data={categories} />;
}

const defaultConfig = { enableTimer: {} as ByCountry<boolean> };

function FlashSale({ meta }: ListHeaderProps) {
  const country = useAppSelector(({ auth }) => auth.country);
  const { enableTimer } = useConfig(SCREEN_NAME_PLP, PLP_OFFER_TIMER, defaultConfig);
  return meta.is_flashsale === 'Yes' && enableTimer[country] ? (
    <FlashSaleTimer data={meta} />
  ) : null;
}

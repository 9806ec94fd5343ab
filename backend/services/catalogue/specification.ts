/*
 * Builds the specification of a product as four groups of labelled fields, in the language of the
 * request. The first group starts as a table of candidate rows, from which those without a value
 * are removed; the other three have a fixed set of fields. Values are plain text, HTML or
 * comma-separated image URLs, and the display_as flags tell these apart.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import type { CatalogueProduct } from '../../data/products';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import type { Text } from '../../shop/types';
import type { Attributes } from '../productFields';

type Group = SchemaType<Types, 'PdpGroup'>;
/**
 * The label holds both languages until the row is turned into a field. An undefined value means
 * that the row doesn't apply to the product.
 */
type Row = [code: string, label: Text, value: string | number | undefined];

/** The collapsible sections of the product page. */
export function specificationOf(
  product: CatalogueProduct,
  attributes: Attributes,
  { language, origin }: RequestContext,
): Group[] {
  const { design, members, images, cm = [] } = product;
  // The order is length, width, height: [200, 160, 40] becomes "200 cm", "160 cm" and "40 cm".
  // Without measurements all three are undefined, thanks to the empty default above.
  const [length, width, height] = cm;
  // The leading space is part of the unit, because the number is put directly in front of it.
  const unit = language === 'ar' ? ' سم' : ' cm';
  // Both "included" rows share this answer, which is "No" in either language.
  const included = { en: 'No', ar: 'لا' }[language];

  // The order here is the order of the fields in the result. A missing measurement stays falsy
  // through &&, so no text such as "undefined cm" arises. Sets have no colour row, the mattress
  // row is for beds, and the wardrobe row is for beds that are sold as a set.
  const features: Row[] = [
    ['material', { en: 'Material', ar: 'المادة' }, attributes.material],
    ['color', { en: 'Colour', ar: 'اللون' }, members ? undefined : attributes.color],
    ['length_cm', { en: 'Length', ar: 'الطول' }, length && `${length}${unit}`],
    ['width_cm', { en: 'Width', ar: 'العرض' }, width && `${width}${unit}`],
    ['height_cm', { en: 'Height', ar: 'الارتفاع' }, height && `${height}${unit}`],
    ['warranty', { en: 'Warranty', ar: 'الضمان' }, attributes.warranty],
    ['brand', { en: 'Brand', ar: 'العلامة التجارية' }, attributes.brand],
    [
      'country_of_manufacture',
      { en: 'Made in', ar: 'بلد الصنع' },
      attributes.country_of_manufacture,
    ],
    [
      'is_mattress_included',
      { en: 'Mattress included', ar: 'المرتبة مشمولة' },
      design.category === 'furniture/bedroom/beds' ? included : undefined,
    ],
    [
      'is_wardrobe_included',
      { en: 'Wardrobe included', ar: 'الخزانة مشمولة' },
      design.category === 'furniture/bedroom/beds' && members ? included : undefined,
    ],
  ];

  // Rows with a falsy value disappear here, including 0 and empty text. In the last group a set
  // shows its first image and another product its images from the third on: with five images,
  // those are numbers three to five.
  return [
    {
      name: { en: 'Product details', ar: 'تفاصيل المنتج' }[language],
      expand_by_default: true,
      fields: features.flatMap(([code, label, value]) =>
        value ? { code, name: label[language], value: String(value) } : [],
      ),
    },
    {
      name: { en: 'Description', ar: 'الوصف' }[language],
      expand_by_default: false,
      fields: [
        {
          code: 'description',
          name: { en: 'Description', ar: 'الوصف' }[language],
          value: `<p>${product.description[language]}</p>`,
          display_as_paragraph: true,
        },
      ],
    },
    {
      name: { en: 'Care and returns', ar: 'العناية والإرجاع' }[language],
      expand_by_default: false,
      fields: [
        {
          code: 'care',
          name: { en: 'Care', ar: 'العناية' }[language],
          value: `<p>${care[language]}</p>`,
          display_as_paragraph: true,
        },
        {
          code: 'guarantee',
          name: { en: 'Warranty', ar: 'الضمان' }[language],
          value: attributes.warranty || { en: 'None', ar: 'لا يوجد' }[language],
          display_as_link: true,
        },
      ],
    },
    {
      name: { en: 'Up close', ar: 'عن قرب' }[language],
      expand_by_default: false,
      // Sets show their room, other products their details.
      fields: [
        {
          code: 'details',
          name: { en: 'Details', ar: 'التفاصيل' }[language],
          value: (members ? images.slice(0, 1) : images.slice(2))
            .map((image) => origin + image)
            .join(','),
          display_as_image: true,
        },
      ],
    },
  ];
}

/**
 * Contains HTML and gets wrapped in a paragraph by specificationOf, so it should hold inline
 * markup only.
 */
const care: Text = {
  en: 'Wipe with a soft, slightly damp cloth. See our <a href="return-policy?show-on-browser=true">return policy</a> for what you can return, and when.',
  ar: 'يُمسح بقطعة قماش ناعمة ورطبة قليلاً. اطّلع على <a href="return-policy?show-on-browser=true">سياسة الإرجاع</a> لمعرفة ما يمكن إرجاعه ومتى.',
};

import { replaceVariables } from '#/core/format';
import type { CartItem, MadeToMeasure } from '#/core/records/cart';

import { useLineConfig, useLineTexts } from './settings';

export const isMadeToMeasure = ({ product }: CartItem) =>
  Number(product?.customizedOptions?.area) > 0;

/** Formats the size of a made-to-measure item, for the cart and for orders. */
export function useFormatCustomSize() {
  const texts = useLineTexts();
  const { ext } = useLineConfig();
  return (measures?: MadeToMeasure | null) => formatCustomSize(measures ?? {}, texts, ext);
}

interface SizeTexts {
  grassCarpetDesc: string;
  mattressDesc: string;
}

/** "Mattress: 3 m² (Length: 150 cm, Width: 200 cm)" */
export function formatCustomSize(
  measures: MadeToMeasure,
  texts: SizeTexts,
  /** The area unit for each unit of a line: "m²" for "cm-sqm". */
  areaUnits: Record<string, string>,
): string {
  const { area, uom, length, width, isCustomized, customizedCategory } = measures;
  const templates: Record<string, string> = {
    grasscarpet: texts.grassCarpetDesc,
    mattress: texts.mattressDesc,
  };
  const template = templates[customizedCategory ?? ''];
  if (!template || !isCustomized || !(Number(area) > 0)) return '';

  const unit = uom?.split('-')[0];
  return replaceVariables(template, {
    totalArea: area,
    areaUnit: areaUnits[uom ?? ''],
    length: Number(length) || '',
    lengthUnit: unit,
    width: Number(width) || '',
    widthUnit: unit,
  });
}

import { replaceVariables } from '#/core/format';
import type { CartItem, MadeToMeasure } from '#/core/records/cart';

const measures = ({ product }: CartItem): MadeToMeasure => product?.customizedOptions ?? {};

export const isMadeToMeasure = (line: CartItem) => Number(measures(line).area) > 0;

interface SizeTexts {
  grassCarpetDesc: string;
  mattressDesc: string;
}

/** "Mattress: 3 m² (Length: 150 cm, Width: 200 cm)" */
export function sizeText(
  line: CartItem,
  texts: SizeTexts,
  /** The unit of an area by the unit text of its line: "cm-sqm" stands for "m²". */
  areaUnits: Record<string, string>,
): string {
  const { area, uom, length, width, isCustomized, customizedCategory } = measures(line);
  const templates: Record<string, string> = {
    grasscarpet: texts.grassCarpetDesc,
    mattress: texts.mattressDesc,
  };
  const template = templates[customizedCategory ?? ''];
  if (!template || !isCustomized || !isMadeToMeasure(line)) return '';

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

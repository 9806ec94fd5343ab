/** Returns the SKU from a barcode, or from a product link in a QR code. */
export function parseSku(code: string): string | undefined {
  if (isNumber(code)) return code;
  try {
    const { searchParams, pathname } = new URL(code);
    const linkedSku = searchParams.get('f1');
    if (isNumber(linkedSku)) return linkedSku;
    return pathname.split('/').at(-1)?.split('-').at(-1);
  } catch {
    return undefined;
  }
}

const isNumber = (text: string | null): text is string => Number(text) > 0;

/** The product that a code stands for: its SKU, or a link to its page. */
export function parseSku(code: string): string | undefined {
  if (isNumber(code)) return code;
  try {
    const { searchParams, pathname } = new URL(code);
    const linked = searchParams.get('f1');
    if (isNumber(linked)) return linked;
    return pathname.split('/').at(-1)?.split('-').at(-1);
  } catch {
    return undefined;
  }
}

const isNumber = (text: string | null): text is string => Number(text) > 0;

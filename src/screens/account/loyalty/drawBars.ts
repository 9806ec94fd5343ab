import { toSVG } from 'bwip-js/generic';

export interface Bars {
  viewBox: string;
  /** Those of one width are one path. */
  lines: { width: number; path: string }[];
}

/** A text in Code 128. Phones do not draw SVG that comes as text, so it is taken apart. */
export function drawBars(text: string): Bars {
  const svg = toSVG({ bcid: 'code128', text, scale: 1, paddingwidth: 10 });
  return {
    viewBox: /viewBox="([^"]+)"/.exec(svg)?.[1] ?? '',
    lines: [...svg.matchAll(/stroke-width="([^"]+)" d="([^"]+)"/g)].map(([, width, path = '']) => ({
      width: Number(width),
      path,
    })),
  };
}

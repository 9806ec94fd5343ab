/** The retailer's colours, as on the app's first screen. */
const [paper, ink, gold, night] = ['#F7F2E8', '#1D1D1B', '#C39533', '#1F3337'];

type Paper = CanvasRenderingContext2D;

function blank(width: number, height: number): [HTMLCanvasElement, Paper] {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  return [canvas, canvas.getContext('2d')!];
}

/** Without a ground the mark is small enough for any shape that a phone cuts out of the icon. */
export function drawIcon(size: number, ground?: 'night') {
  const [canvas, paint] = blank(size, size);
  if (ground) {
    paint.fillStyle = night;
    paint.fillRect(0, 0, size, size);
  }
  drawMark(paint, size / 2, size / 2, size * (ground ? 0.6 : 0.42), paper, '#E0B65A');
  return canvas;
}

/**
 * The mark stands alone as on the launch image, moves up, and the name appears below it letter by
 * letter; the last moments are still.
 */
export function drawSplash(share: number, [width, height]: [number, number]) {
  const [canvas, paint] = blank(width, height);
  paint.fillStyle = paper;
  paint.fillRect(0, 0, width, height);
  const risen = eased((share - 0.06) / 0.36);
  drawMark(paint, width / 2, height / 2 - risen * width * 0.1, width * 0.2, ink, gold);
  writeName(paint, width / 2, height / 2 + width * 0.13, width * 0.1, (share - 0.26) / 0.46);
  return canvas;
}

/** A doorway, and in it a V. */
function drawMark(paint: Paper, x: number, y: number, size: number, line: string, accent: string) {
  const half = size * 0.4;
  const [top, bottom] = [y - size * 0.5 + half, y + size * 0.46];
  paint.lineWidth = size * 0.09;
  paint.lineCap = paint.lineJoin = 'round';
  paint.strokeStyle = line;
  paint.beginPath();
  paint.moveTo(x - half, bottom);
  paint.lineTo(x - half, top);
  paint.arc(x, top, half, Math.PI, 0);
  paint.lineTo(x + half, bottom);
  paint.stroke();
  paint.strokeStyle = accent;
  paint.beginPath();
  paint.moveTo(x - half * 0.5, top - size * 0.02);
  paint.lineTo(x, bottom);
  paint.lineTo(x + half * 0.5, top - size * 0.02);
  paint.stroke();
}

function writeName(paint: Paper, x: number, y: number, size: number, share: number) {
  const letters = [
    ...[...'Velmora '].map((letter) => ({ letter, font: `700 ${size}px Figtree` })),
    ...[...'Home'].map((letter) => ({ letter, font: `300 ${size}px Figtree` })),
  ].map(({ letter, font }) => {
    paint.font = font;
    return { letter, font, width: paint.measureText(letter).width };
  });
  let left = x - letters.reduce((sum, { width }) => sum + width, 0) / 2;
  letters.forEach(({ letter, font, width }, index) => {
    const seen = eased(share * 2 - index / letters.length);
    paint.font = font;
    paint.fillStyle = ink;
    paint.globalAlpha = seen;
    paint.fillText(letter, left, y + (1 - seen) * size * 0.25);
    left += width;
  });
  paint.globalAlpha = 1;
}

function eased(share: number) {
  const within = Math.min(1, Math.max(0, share));
  return within * within * (3 - 2 * within);
}

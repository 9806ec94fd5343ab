/*
 * Draws the app icon and the frames of the splash video on canvases in the browser. Both use the
 * same logo, whose measures are all fractions of one size, so it looks the same at any resolution.
 * Each call starts with a new canvas and depends only on its arguments, so frames can be drawn in
 * any order.
 */
import { MathUtils } from 'three';

/** Brand colours, as on the app’s splash screen. */
const [paperColor, inkColor, goldColor, nightColor] = ['#F7F2E8', '#1D1D1B', '#C39533', '#1F3337'];

type Context = CanvasRenderingContext2D;

function createCanvas(width: number, height: number): [HTMLCanvasElement, Context] {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  return [canvas, canvas.getContext('2d')!];
}

/** An adaptive icon has no background, and a smaller logo to fit any mask shape. */
export function drawIcon(size: number, background?: 'night') {
  const [canvas, context] = createCanvas(size, size);
  // Without a background the canvas stays transparent. At 1000 pixels the logo size is then 420
  // instead of 600.
  if (background) {
    context.fillStyle = nightColor;
    context.fillRect(0, 0, size, size);
  }
  drawMark(context, size / 2, size / 2, size * (background ? 0.6 : 0.42), paperColor, '#E0B65A');
  return canvas;
}

/**
 * Starts like the static launch image: only the logo. It then moves up and the name fades in letter
 * by letter. The last frames are still.
 */
export function drawSplash(progress: number, [width, height]: [number, number]) {
  const [canvas, context] = createCanvas(width, height);
  context.fillStyle = paperColor;
  context.fillRect(0, 0, width, height);
  // The logo rises between progress 0.06 and 0.42 and is halfway at 0.24. Smoothstep clamps, so it
  // rests before and after.
  const rise = MathUtils.smoothstep((progress - 0.06) / 0.36, 0, 1);
  drawMark(context, width / 2, height / 2 - rise * width * 0.1, width * 0.2, inkColor, goldColor);
  drawName(context, width / 2, height / 2 + width * 0.13, width * 0.1, (progress - 0.26) / 0.46);
  return canvas;
}

/** The logo: a "V" in a doorway. */
function drawMark(
  context: Context,
  x: number,
  y: number,
  size: number,
  lineColor: string,
  accentColor: string,
) {
  const half = size * 0.4;
  // The top is the centre of the arch, not its peak. For size 100 around y = 0, the arch is
  // centred at -10 and peaks at -50, and the posts end at 46.
  const [top, bottom] = [y - size * 0.5 + half, y + size * 0.46];
  context.lineWidth = size * 0.09;
  context.lineCap = context.lineJoin = 'round';
  context.strokeStyle = lineColor;
  context.beginPath();
  context.moveTo(x - half, bottom);
  context.lineTo(x - half, top);
  context.arc(x, top, half, Math.PI, 0);
  context.lineTo(x + half, bottom);
  context.stroke();
  context.strokeStyle = accentColor;
  context.beginPath();
  context.moveTo(x - half * 0.5, top - size * 0.02);
  context.lineTo(x, bottom);
  context.lineTo(x + half * 0.5, top - size * 0.02);
  context.stroke();
}

function drawName(context: Context, x: number, y: number, size: number, progress: number) {
  const letters = [
    ...[...'Velmora '].map((letter) => ({ letter, font: `700 ${size}px Figtree` })),
    ...[...'Home'].map((letter) => ({ letter, font: `300 ${size}px Figtree` })),
  ].map(({ letter, font }) => {
    // Measuring uses the current font, so it must be set first.
    context.font = font;
    return { letter, font, width: context.measureText(letter).width };
  });
  let left = x - letters.reduce((sum, { width }) => sum + width, 0) / 2;
  letters.forEach(({ letter, font, width }, index) => {
    // The 12 letters, counting the space, start one after the other and each takes half of the
    // progress. The first is done at 0.5, and the last runs from 0.46 to 0.96.
    const opacity = MathUtils.smoothstep(progress * 2 - index / letters.length, 0, 1);
    context.font = font;
    context.fillStyle = inkColor;
    context.globalAlpha = opacity;
    // A letter starts a quarter of its size lower and settles as it becomes opaque.
    context.fillText(letter, left, y + (1 - opacity) * size * 0.25);
    left += width;
  });
  context.globalAlpha = 1;
}

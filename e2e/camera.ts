import type { Page } from '@playwright/test';

/** Code 39: bars and gaps of each character, "w" for wide and "n" for narrow. */
const characters: Record<string, string> = {
  '0': 'nnnwwnwnn',
  '1': 'wnnwnnnnw',
  '2': 'nnwwnnnnw',
  '3': 'wnwwnnnnn',
  '4': 'nnnwwnnnw',
  '5': 'wnnwwnnnn',
  '6': 'nnwwwnnnn',
  '7': 'nnnwnnwnw',
  '8': 'wnnwnnwnn',
  '9': 'nnwwnnwnn',
  '*': 'nwnnwnwnn',
};

/** Replaces the camera of all pages opened from now on with a video of a barcode. */
export async function mockCameraWithBarcode(page: Page, digits: string) {
  await page.context().grantPermissions(['camera']);
  const bars = [...`*${digits}*`].map((character) => `${characters[character]}n`).join('');
  await page.addInitScript((widths) => {
    const canvas = document.createElement('canvas');
    const context = canvas.getContext('2d')!;
    canvas.width = 640;
    canvas.height = 480;
    function draw() {
      context.fillStyle = 'white';
      context.fillRect(0, 0, canvas.width, canvas.height);
      context.fillStyle = 'black';
      let x = 60;
      [...widths].forEach((barWidth, index) => {
        const width = barWidth === 'w' ? 9 : 3;
        if (index % 2 === 0) context.fillRect(x, 140, width, 200);
        x += width;
      });
    }
    navigator.mediaDevices.getUserMedia = async () => {
      // The stream only has new frames while the canvas changes.
      setInterval(draw, 100);
      return canvas.captureStream();
    };
  }, bars);
}

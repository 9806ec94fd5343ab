import type { Page } from '@playwright/test';

/** Bars and gaps of a sign in Code 39: "w" is wide, "n" narrow. */
const signs: Record<string, string> = {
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

/** Holds a bar code before the camera of every page that opens from now on. */
export async function mockCameraWithBarcode(page: Page, digits: string) {
  await page.context().grantPermissions(['camera']);
  const bars = [...`*${digits}*`].map((sign) => `${signs[sign]}n`).join('');
  await page.addInitScript((widths) => {
    const canvas = document.createElement('canvas');
    const pen = canvas.getContext('2d')!;
    canvas.width = 640;
    canvas.height = 480;
    function draw() {
      pen.fillStyle = 'white';
      pen.fillRect(0, 0, canvas.width, canvas.height);
      pen.fillStyle = 'black';
      let place = 60;
      [...widths].forEach((kind, index) => {
        const width = kind === 'w' ? 9 : 3;
        if (index % 2 === 0) pen.fillRect(place, 140, width, 200);
        place += width;
      });
    }
    navigator.mediaDevices.getUserMedia = async () => {
      // A camera goes on sending pictures.
      setInterval(draw, 100);
      return canvas.captureStream();
    };
  }, bars);
}

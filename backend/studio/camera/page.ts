/*
 * Makes the drawing functions callable from outside the browser page. Each entry passes its
 * arguments on, takes the finished canvas and encodes it, so that only a string has to leave the
 * page.
 */
import { drawIcon, drawSplash } from './brand';
import { renderCorner, renderRoom, renderZoomFrame, renderWalkthroughFrame } from './interior';
import { renderProduct, renderSpinFrame } from './product';

declare global {
  interface Window {
    studio: typeof studio;
  }
}

/** Called from Node through Playwright. Returns images as data URLs. */
const studio = {
  renderProduct: (shot: Parameters<typeof renderProduct>[0]) => toWebp(renderProduct(shot)),
  renderRoom: (shot: Parameters<typeof renderRoom>[0]) => toWebp(renderRoom(shot)),
  renderCorner: (shot: Parameters<typeof renderCorner>[0]) => toWebp(renderCorner(shot)),
  renderSpinFrame: (shot: Parameters<typeof renderSpinFrame>[0]) => toJpeg(renderSpinFrame(shot)),
  renderWalkthroughFrame: (shot: Parameters<typeof renderWalkthroughFrame>[0]) =>
    toJpeg(renderWalkthroughFrame(shot)),
  renderZoomFrame: (shot: Parameters<typeof renderZoomFrame>[0]) => toJpeg(renderZoomFrame(shot)),
  // The same picture as a frame of the walkthrough, but encoded as a still image.
  renderWalkthroughPoster: (shot: Parameters<typeof renderWalkthroughFrame>[0]) =>
    toWebp(renderWalkthroughFrame(shot)),
  renderIcon: (...icon: Parameters<typeof drawIcon>) => toPng(drawIcon(...icon)),
  renderSplash: (...moment: Parameters<typeof drawSplash>) => toPng(drawSplash(...moment)),
};

/**
 * Stills are WebP and video frames are JPEG at a higher quality. Icons and splash frames are PNG,
 * which is lossless and keeps transparency.
 */
const toWebp = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/webp', 0.82);
const toJpeg = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/jpeg', 0.95);
const toPng = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/png');

// The names of a module are not global, so code evaluated in the page needs this to reach them.
window.studio = studio;

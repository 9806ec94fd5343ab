import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';
import { encodeVideo, type VideoOptions } from './encodeVideo';

/** An entry of the media index. Its size allows layouts before the file has loaded. */
export interface MediaEntry {
  file: string;
  kind?: string;
  finish?: string;
  room?: string;
  view?: string;
  width: number;
  height: number;
  /** In seconds. */
  duration?: number;
}

/** Renders a file. Jobs with the same `subject` share a scene. */
export interface RenderJob {
  path: string;
  subject: string;
  entry?: MediaEntry;
  render: (page: Page) => Promise<void>;
}

export type Size = [width: number, height: number];

const mediaFolder = join(__dirname, '../../media');

/** Samples per image. Video frames need fewer, as each is visible only briefly. */
export const sampleCounts = { product: 28, room: 36, video: 10 };

type CaptureFrame = (page: Page, progress: number) => Promise<string>;

export function imageJob(
  subject: string,
  entry: MediaEntry,
  captureFrame: CaptureFrame,
): RenderJob {
  const path = join(mediaFolder, entry.file);
  return {
    path,
    subject,
    entry,
    render: async (page) => saveDataUrl(path, await captureFrame(page, 0)),
  };
}

export function videoJob(
  subject: string,
  entry: MediaEntry & { duration: number },
  options: Omit<VideoOptions, 'seconds' | 'frameRate'>,
  captureFrame: CaptureFrame,
): RenderJob {
  const path = join(mediaFolder, entry.file);
  const render = (page: Page) =>
    encodeVideo(path, { ...options, seconds: entry.duration, frameRate: 24 }, async (progress) =>
      decodeDataUrl(await captureFrame(page, progress)),
    );
  return { path, subject, entry, render };
}

export function saveDataUrl(path: string, dataUrl: string) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, decodeDataUrl(dataUrl));
}

export const decodeDataUrl = (dataUrl: string) =>
  Buffer.from(dataUrl.slice(dataUrl.indexOf(',') + 1), 'base64');

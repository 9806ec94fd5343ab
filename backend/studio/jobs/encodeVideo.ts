/*
 * Turns rendered frames into H.264 video by piping them to an ffmpeg process, and cuts finished
 * videos into HLS segments. Both ways wait for ffmpeg to close and throw unless it exits with 0.
 * Frames are requested in order, one at a time, so a slow encoder also slows the rendering.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';

export interface VideoOptions {
  seconds: number;
  frameRate: number;
  /** Maximum file size. */
  kilobytes: number;
  /** Plays forwards, then backwards. Only half of the frames are rendered. */
  isBoomerang?: boolean;
  hasMusic?: boolean;
}

/** Streams frames to ffmpeg as they are rendered. */
export async function encodeVideo(
  path: string,
  { seconds, frameRate, kilobytes, isBoomerang, hasMusic }: VideoOptions,
  frameAt: (progress: number) => Promise<Buffer>,
) {
  mkdirSync(dirname(path), { recursive: true });
  // For 240 kilobytes and 4 seconds this is 1920 / 5 = 384k. The extra second leaves room for the
  // rate buffer, which holds one second at this rate.
  const maxBitrate = `${Math.floor((kilobytes * 8) / (seconds + 1))}k`;
  const encoder = ffmpeg(
    ['-f', 'image2pipe', '-framerate', `${frameRate}`, '-i', '-'],
    hasMusic ? ['-f', 'lavfi', '-t', `${seconds}`, '-i', `aevalsrc=${music}`] : [],
    hasMusic ? ['-c:a', 'aac', '-b:a', '24k'] : [],
    ['-c:v', 'libx264', '-preset', 'veryslow', '-pix_fmt', 'yuv420p'],
    ['-crf', '24', '-maxrate', maxBitrate, '-bufsize', maxBitrate],
    ['-vf', 'scale=out_color_matrix=bt709:out_range=tv', ...bt709],
    ['-g', `${frameRate * 2}`, '-movflags', '+faststart', path],
  );
  // Listens before the first frame is sent, as a `close` event that came earlier would be missed
  // and the wait would never end.
  const encoding = waitForExit(encoder);
  const writeFrame = async (frame: Buffer) => {
    // `write` returns false once the pipe's buffer is full; waiting for `drain` keeps frames from
    // piling up in memory.
    if (!encoder.stdin.write(frame)) await once(encoder.stdin, 'drain');
  };
  // A boomerang of 10 seconds at 24 frames renders 120 frames and writes 240. It ends on its first
  // frame, so it loops smoothly, but all rendered frames stay in memory until then.
  const frameCount = (seconds * frameRate) / (isBoomerang ? 2 : 1);
  const reversedFrames: Buffer[] = [];
  for (let index = 0; index < frameCount; index++) {
    const frame = await frameAt(index / frameCount);
    if (isBoomerang) reversedFrames.unshift(frame);
    await writeFrame(frame);
  }
  for (const frame of reversedFrames) await writeFrame(frame);
  encoder.stdin.end();
  await encoding;
}

/** Four soft bells with different intervals: frequency, interval and start. */
const music = [
  [262, 2.5, 0],
  [392, 2.5, 1.25],
  [330, 5, 0.6],
  [523, 5, 3.1],
]
  .map(([frequency, interval, start]) => {
    // Seconds since the bell last rang. A start of 1.25 with an interval of 2.5 rings at 1.25,
    // 3.75 and so on. The commas are escaped because ffmpeg would read them as the end of a
    // filter.
    const elapsed = `mod(t+${start}\\,${interval})`;
    return `0.16*sin(2*PI*${frequency}*t)*exp(-2*${elapsed})*(1-exp(-60*${elapsed}))`;
  })
  .join('+');

/** Players assume BT.709 for HD video, so the colours are tagged accordingly. */
const bt709 = ['colorspace', 'color_primaries', 'color_trc'].flatMap((option) => [
  `-${option}`,
  'bt709',
]);

/** Splits a video into an HLS stream with segments of two seconds. */
export function createHlsStream(path: string, playlist: string) {
  mkdirSync(dirname(playlist), { recursive: true });
  // Copying without encoding can cut only at keyframes, which `encodeVideo` places at most two
  // seconds apart.
  return waitForExit(
    ffmpeg(
      ['-i', path, '-c', 'copy', '-f', 'hls', '-hls_time', '2', '-hls_playlist_type', 'vod'],
      ['-hls_segment_filename', `${dirname(playlist)}/%d.ts`, playlist],
    ),
  );
}

const ffmpeg = (...args: string[][]) =>
  spawn('ffmpeg', ['-v', 'error', '-y', ...args.flat()], { stdio: ['pipe', 'ignore', 'inherit'] });

async function waitForExit(encoder: ReturnType<typeof ffmpeg>) {
  const [code] = await once(encoder, 'close');
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`);
}

import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';

export interface VideoOptions {
  seconds: number;
  rate: number;
  /** It will not be larger. */
  kilobytes: number;
  /** It goes back the way it came, so that half of its frames are made. */
  returns?: boolean;
  hasMusic?: boolean;
}

/** Gives the frames to ffmpeg one by one, as they are made. */
export async function encodeVideo(
  path: string,
  { seconds, rate, kilobytes, returns, hasMusic }: VideoOptions,
  frameAt: (share: number) => Promise<Buffer>,
) {
  mkdirSync(dirname(path), { recursive: true });
  const most = `${Math.floor((kilobytes * 8) / (seconds + 1))}k`;
  const encoder = ffmpeg(
    ['-f', 'image2pipe', '-framerate', `${rate}`, '-i', '-'],
    hasMusic ? ['-f', 'lavfi', '-t', `${seconds}`, '-i', `aevalsrc=${music}`] : [],
    hasMusic ? ['-c:a', 'aac', '-b:a', '24k'] : [],
    ['-c:v', 'libx264', '-preset', 'veryslow', '-pix_fmt', 'yuv420p'],
    ['-crf', '24', '-maxrate', most, '-bufsize', most],
    ['-vf', 'scale=out_color_matrix=bt709:out_range=tv', ...bt709],
    ['-g', `${rate * 2}`, '-movflags', '+faststart', path],
  );
  const done = finished(encoder);
  const show = async (frame: Buffer) => {
    if (!encoder.stdin.write(frame)) await once(encoder.stdin, 'drain');
  };
  const count = (seconds * rate) / (returns ? 2 : 1);
  const shown: Buffer[] = [];
  for (let index = 0; index < count; index++) {
    const frame = await frameAt(index / count);
    if (returns) shown.unshift(frame);
    await show(frame);
  }
  for (const frame of shown) await show(frame);
  encoder.stdin.end();
  await done;
}

/** Four soft bells, each with its own beat. */
const music = [
  [262, 2.5, 0],
  [392, 2.5, 1.25],
  [330, 5, 0.6],
  [523, 5, 3.1],
]
  .map(([tone, beat, start]) => {
    const since = `mod(t+${start}\\,${beat})`;
    return `0.16*sin(2*PI*${tone}*t)*exp(-2*${since})*(1-exp(-60*${since}))`;
  })
  .join('+');

/** Players take the colours of larger films as these, whether told or not. */
const bt709 = ['colorspace', 'color_primaries', 'color_trc'].flatMap((of) => [`-${of}`, 'bt709']);

/** The same film in pieces of two seconds, for players that load as they go. */
export function createHlsStream(path: string, playlist: string) {
  mkdirSync(dirname(playlist), { recursive: true });
  return finished(
    ffmpeg(
      ['-i', path, '-c', 'copy', '-f', 'hls', '-hls_time', '2', '-hls_playlist_type', 'vod'],
      ['-hls_segment_filename', `${dirname(playlist)}/%d.ts`, playlist],
    ),
  );
}

const ffmpeg = (...args: string[][]) =>
  spawn('ffmpeg', ['-v', 'error', '-y', ...args.flat()], { stdio: ['pipe', 'ignore', 'inherit'] });

async function finished(encoder: ReturnType<typeof ffmpeg>) {
  const [code] = await once(encoder, 'close');
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`);
}

import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Players take the colours of larger films as these, whether told or not. */
const bt709 = ['colorspace', 'color_primaries', 'color_trc'].flatMap((of) => [`-${of}`, 'bt709']);

/** Gives the frames to ffmpeg one by one, as they are made. */
export async function film(
  path: string,
  { count, rate, quality }: { count: number; rate: number; quality: number },
  frameAt: (share: number) => Promise<Buffer>,
) {
  const encoder = ffmpeg(
    ['-f', 'image2pipe', '-framerate', `${rate}`, '-i', '-'],
    ['-c:v', 'libx264', '-preset', 'veryslow', '-crf', `${quality}`, '-pix_fmt', 'yuv420p'],
    ['-vf', 'scale=out_color_matrix=bt709:out_range=tv', ...bt709],
    ['-g', `${rate * 2}`, '-movflags', '+faststart', path],
  );
  const done = finished(encoder);
  for (let index = 0; index < count; index++)
    if (!encoder.stdin.write(await frameAt(index / count))) await once(encoder.stdin, 'drain');
  encoder.stdin.end();
  await done;
}

/** The same film in pieces of two seconds, for players that load as they go. */
export const stream = (path: string, folder: string) =>
  finished(
    ffmpeg(
      ['-i', path, '-c', 'copy', '-f', 'hls', '-hls_time', '2', '-hls_playlist_type', 'vod'],
      ['-hls_segment_filename', `${folder}/%d.ts`, `${folder}/index.m3u8`],
    ),
  );

const ffmpeg = (...args: string[][]) =>
  spawn('ffmpeg', ['-v', 'error', '-y', ...args.flat()], { stdio: ['pipe', 'ignore', 'inherit'] });

async function finished(encoder: ReturnType<typeof ffmpeg>) {
  const [code] = await once(encoder, 'close');
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`);
}

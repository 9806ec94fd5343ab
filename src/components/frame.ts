export { Frame, frameSize, useFrameSize, type FrameSize } from '#/platform/frame';

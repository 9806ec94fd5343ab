export { Frame, getFrameSize as frameSize, useFrameSize, type FrameSize } from '#/platform/frame';

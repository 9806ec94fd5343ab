/** Component names of the screen settings, one file for each part of the shop. */
export * from './account';
export * from './cart';
export * from './catalogue';
export * from './general';
export * from './home';
export * from './product';

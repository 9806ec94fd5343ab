/** Component names in the screen settings. */
export * from './account';
export * from './cart';
export * from './catalogue';
export * from './general';
export * from './home';
export * from './product';

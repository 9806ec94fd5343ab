/** Component names of the screen settings that a whole screen is made of, one file per screen. */
export * from './account';
export * from './cart';
export * from './home';
export * from './product';

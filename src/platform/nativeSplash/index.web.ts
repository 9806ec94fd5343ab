export const nativeSplash = { keepVisible() {}, hide() {} };

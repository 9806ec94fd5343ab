export const launchImage = { keep() {}, hide() {} };

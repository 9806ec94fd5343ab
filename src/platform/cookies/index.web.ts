export const cookies = {
  clearAll() {
    for (const cookie of document.cookie.split(';')) {
      const [name] = cookie.split('=');
      document.cookie = `${name}=; path=/; max-age=0`;
    }
  },
};

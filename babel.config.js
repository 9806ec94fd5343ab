module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [transformDynamicImport] : [],
});

/** Jest doesn’t support `import()`. This flag makes the CommonJS transform convert it to `require`. */
const transformDynamicImport = () => ({
  pre: (file) => file.set('@babel/plugin-proposal-dynamic-import', true),
});

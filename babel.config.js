module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [importByRequire] : [],
});

/** Jest cannot load a module by `import()`: the transform of the other imports covers it as well. */
const importByRequire = () => ({
  pre: (file) => file.set('@babel/plugin-proposal-dynamic-import', true),
});

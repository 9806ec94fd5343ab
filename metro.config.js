const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const {
  unstableBeforeAssetSerializationDebugIdPlugin: nameScript,
} = require('@sentry/react-native/metro');

const config = getDefaultConfig(__dirname, {
  // Crash reports of phones tell by it which script they come from.
  unstable_beforeAssetSerializationPlugins: [
    (script) =>
      script.graph.transformOptions.platform === 'web' ? script.premodules : nameScript(script),
  ],
});

// Modules run when they are first used, so that a start pays only for the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// The build settings become a part of the script: with others, what was kept of it is out of date.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp);

module.exports = config;

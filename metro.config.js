const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const {
  unstableBeforeAssetSerializationDebugIdPlugin: addDebugId,
} = require('@sentry/react-native/metro');

const config = getDefaultConfig(__dirname, {
  // Debug IDs match native crash reports with their source maps.
  unstable_beforeAssetSerializationPlugins: [
    (script) =>
      script.graph.transformOptions.platform === 'web' ? script.premodules : addDebugId(script),
  ],
});

// Evaluates modules on first use, so that launching only runs the first screen’s code.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// The bundle contains the build settings, so changing them has to invalidate the cache.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp);

module.exports = config;

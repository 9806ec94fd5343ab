module.exports = {
  // Only Apple Pay is supported, so the Android module isn’t needed.
  dependencies: { '@rnw-community/react-native-payments': { platforms: { android: null } } },
};

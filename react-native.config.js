module.exports = {
  // Its Android part opens the wallet of another company, which the shop does not take.
  dependencies: { '@rnw-community/react-native-payments': { platforms: { android: null } } },
};

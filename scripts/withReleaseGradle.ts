import { type ConfigPlugin, withAppBuildGradle, withGradleProperties } from 'expo/config-plugins';

/** Makes each Gradle build use the current settings of its build type, as Xcode does. */
const withReleaseGradle: ConfigPlugin = (config) =>
  withUnshrunkCode(
    withAppBuildGradle(config, ({ modResults, ...rest }) => {
      const { contents } = modResults;
      if (contents.includes(buildTypeSettings)) return { ...rest, modResults };
      return { ...rest, modResults: { ...modResults, contents: contents + buildTypeSettings } };
    }),
  );

const buildTypeSettings = `
gradle.taskGraph.whenReady { graph ->
    // Bundles also depend on settings, images and packages, which these tasks ignore.
    graph.allTasks.findAll { it.name ==~ /createBundle.*JsAndAssets/ }.each {
        it.outputs.upToDateWhen { false }
    }
    // Read by app.config.ts
    graph.allTasks.findAll { it.name ==~ /create.*ExpoConfig/ }.each {
        it.environment 'CONFIGURATION', it.name.contains('Release') ? 'Release' : 'Debug'
    }
}
`;

/** R8 removes code that packages only find by its name, and the app closes when it’s needed. */
const withUnshrunkCode: ConfigPlugin = (config) =>
  withGradleProperties(config, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: modResults.map((line) =>
      line.type === 'property' && line.key === 'android.enableMinifyInReleaseBuilds'
        ? { ...line, value: 'false' }
        : line,
    ),
  }));

export default withReleaseGradle;

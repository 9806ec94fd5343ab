import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/** Makes each Gradle build use the current settings of its build type, as Xcode does. */
const withReleaseGradle: ConfigPlugin = (config) =>
  withAppBuildGradle(config, ({ modResults, ...rest }) => {
    const { contents } = modResults;
    if (contents.includes(buildTypeSettings)) return { ...rest, modResults };
    return { ...rest, modResults: { ...modResults, contents: contents + buildTypeSettings } };
  });

const buildTypeSettings = `
gradle.taskGraph.whenReady { graph ->
    def bundleTasks = graph.allTasks.findAll { it.name ==~ /createBundle.*JsAndAssets/ }
    // Bundles also depend on settings, images and packages, which these tasks ignore.
    bundleTasks.each { it.outputs.upToDateWhen { false } }
    // Read by app.config.ts. Debug builds have no bundle.
    graph.allTasks.findAll { it.name == 'createExpoConfig' }.each {
        it.environment 'CONFIGURATION', bundleTasks ? 'Release' : 'Debug'
    }
}
`;

export default withReleaseGradle;

import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withAppBuildGradle, withDangerousMod } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce';

/**
 * A phone reads the whole bytecode at each start, and the names of functions were a seventh of it. Nothing in the app
 * or its libraries acts upon them, and the source map has them for those who read a crash.
 */
export const compilerFlags = ['-O', '-output-source-map', '-fstrip-function-names'];

const COMPILER = 'hermesc';
/** Xcode's script takes no flags for the compiler, but another compiler. */
const OWN_COMPILER = `#!/bin/sh\nexec "$HERMES_COMPILER" "$@" -fstrip-function-names\n`;
/** Without a place for the source map, the places of functions would go into the app itself. */
const SETTINGS = `
export SOURCEMAP_FILE="$PODS_ROOT/../main.jsbundle.map"
export HERMES_COMPILER="\${HERMES_COMPILER:-$HERMES_CLI_PATH}"
export HERMES_CLI_PATH="$PODS_ROOT/../${COMPILER}"
`;

export const withSmallBytecode = (config: ExpoConfig): ExpoConfig =>
  withDangerousMod(
    withAppBuildGradle(config, (project) => {
      const flags = `react {\n    hermesFlags = ${JSON.stringify(compilerFlags)}\n`;
      if (!project.modResults.contents.includes(flags)) {
        project.modResults.contents = replaceOnce(project.modResults.contents, /^react \{\n/m, flags);
      }
      return project;
    }),
    [
      'ios',
      (project) => {
        const { platformProjectRoot } = project.modRequest;
        const settings = join(platformProjectRoot, '.xcode.env');
        const kept = readFileSync(settings, 'utf8');
        if (!kept.includes(SETTINGS)) writeFileSync(settings, kept + SETTINGS);
        writeFileSync(join(platformProjectRoot, COMPILER), OWN_COMPILER, { mode: 0o755 });
        return project;
      },
    ],
  );

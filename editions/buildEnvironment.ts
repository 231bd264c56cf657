import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

export type Environment = Readonly<Record<string, string | undefined>>;
export const DEFAULT_EDITION = 'zarvin';

type Project = 'android' | 'ios';

/** What the build machine tells of the bank, and the app carries with it. */
const NAMES = [
  'EDITION',
  'INSTALLS_UPDATES',
  'MAP_STYLE_URL',
  'SERVER_KEY_PINS',
  'SERVER_PUBLIC_KEY',
  'SERVER_SWITCH_ACCESS_CODE',
  'SERVER_SWITCH_USERNAME',
  'SERVER_URL',
  'USE_PLAIN_CLIENT',
];
const NEEDED = ['SERVER_URL', 'SERVER_PUBLIC_KEY'];

const fileOf = (root: string, project: Project): string => join(root, project, 'bank.json');

const read = (root: string, project: Project): Environment =>
  JSON.parse(readFileSync(fileOf(root, project), 'utf8')) as Environment;

const editionOf = ({ EDITION }: Environment): string => EDITION || DEFAULT_EDITION;

export function keepBuildEnvironment(root: string, project: Project, environment: Environment): void {
  // Expo only adds to a project, so the app would also open the links of the earlier bank.
  if (existsSync(fileOf(root, project))) {
    const earlier = editionOf(read(root, project));
    if (earlier !== editionOf(environment)) {
      throw new Error(`${project}/ was made for "${earlier}". Run "npx expo prebuild --clean".`);
    }
  }
  const kept = Object.fromEntries(NAMES.map((name) => [name, environment[name]]));
  writeFileSync(fileOf(root, project), JSON.stringify(kept, null, 2));
}

/** The edition whose pictures a phone's bundle takes: Gradle and Xcode have it bundled for their project. */
export function readEditionName(
  root: string,
  project: Project,
  command: readonly string[],
  environment: Environment,
): string {
  return editionOf(command.includes('export:embed') ? read(root, project) : environment);
}

/**
 * Gradle and Xcode ask for the app's values once more when they build, and know nothing of the variables that their
 * projects were made with.
 */
export function readBuildEnvironment(root: string, asker: string, environment: Environment): Environment {
  if (!asker.endsWith('getAppConfig.js')) return environment;
  // Only Xcode sets this one.
  const project = environment.CONFIGURATION_BUILD_DIR ? 'ios' : 'android';
  const kept = read(root, project);
  const missing = NEEDED.filter((name) => !kept[name]);
  if (missing.length) {
    throw new Error(
      `This app would reach no bank: ${project}/ was made without ${missing.join(' and ')}. Set what is missing and run "npx expo prebuild" again.`,
    );
  }
  return kept;
}

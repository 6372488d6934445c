// `npm start` and `npm test`: installs what is missing, then runs the actual commands.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { findChromium } from './chromium.mjs';

/**
 * The parent of the folder that holds this script. Commands run there and the lock file is read
 * there, whatever the caller's working directory.
 */
const root = join(dirname(fileURLToPath(import.meta.url)), '..');

/**
 * Waits for the command to end and returns its exit code instead of throwing, so each caller
 * decides whether a failure matters. The status is null if the command could not start or was
 * ended by a signal, which counts as 1. Windows needs the shell because npm and npx are command
 * scripts there.
 */
function run(command, ...args) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (error) console.error(`${command} could not be started: ${error.message}`);
  return status ?? 1;
}

function stop(message) {
  console.error(`\n${message}`);
  process.exit(1);
}

/** Whether the lock file's packages are installed in the same versions, according to npm's list in node_modules. */
function isInstalled() {
  const noted = join(root, 'node_modules/.package-lock.json');
  if (!existsSync(noted)) return false;
  const wanted = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8')).packages;
  const installed = JSON.parse(readFileSync(noted, 'utf8')).packages;
  // The entry with the empty path is the project itself, and optional packages may be left out on
  // some platforms, so neither is compared. A package that is absent from the installed list
  // yields undefined, which differs from its version and triggers an install.
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}

function installPackages() {
  if (isInstalled()) return;
  console.log('Installing packages …');
  if (run('npm', 'ci', '--no-audit', '--no-fund', '--loglevel=error') !== 0) {
    stop('The packages could not be installed. Is the npm registry reachable? Then try again.');
  }
}

/**
 * Imported only when called, after installPackages: a static import would fail before this script
 * could install Playwright.
 */
async function hasPlaywrightChromium() {
  const { chromium } = await import('playwright');
  return existsSync(chromium.executablePath());
}

async function installChromium() {
  if (process.env.CHROMIUM_PATH && !existsSync(process.env.CHROMIUM_PATH)) {
    stop(`CHROMIUM_PATH is set to ${process.env.CHROMIUM_PATH}, but there is no such file.`);
  }
  if (findChromium() || (await hasPlaywrightChromium())) return;
  console.log('Installing Chromium …');
  const isDebianRoot = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (isDebianRoot) {
    // Ignore errors: updating fails if any package source is unreachable, but others may still provide Chromium.
    run('apt-get', 'update', '-qq');
    run('apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium');
  }
  // Exit codes of the installers are ignored. What counts is whether an executable can be found
  // afterwards.
  if (!findChromium()) run('npx', 'playwright', 'install', 'chromium');
  if (!findChromium() && !(await hasPlaywrightChromium())) {
    stop(
      'The tests need Chromium, which could not be installed. Install it manually, either on the PATH or with ' +
        'CHROMIUM_PATH set to its executable, and try again.',
    );
  }
}

const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
// For example, 20.18.3 gives 20 and 18 and stops, while 22.0.0 passes by its major version alone.
if (major < 20 || (major === 20 && minor < 19)) {
  stop(`Node.js 20.19 or later is needed; this is ${process.versions.node}.`);
}

installPackages();
// Leaves before Chromium is looked for, because only the tests need it.
if (process.argv[2] === 'start') {
  process.exit(run('npx', 'tsx', 'stand-ins/src/start.ts'));
}
await installChromium();
/**
 * Collected rather than stopping at the first failure, so one run reports the problems of several
 * steps.
 */
const failed = [];
for (const step of ['check', 'test:unit', 'test:browser', 'build', 'test:flows']) {
  // The flows need the built client.
  if (step === 'test:flows' && failed.includes('build')) break;
  console.log(`\n— ${step}`);
  if (run('npm', 'run', '--silent', step) !== 0) failed.push(step);
}
if (failed.length > 0) stop(`Failed: ${failed.join(', ')}. See the errors above.`);

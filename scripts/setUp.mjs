// Sets up a fresh clone, needing only Node. Both `npm start` and `npm test` run this first.
import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'

/**
 * The folder above this script, so commands run from there wherever the user started them.
 */
export const root = fileURLToPath(new URL('..', import.meta.url))

/**
 * The environment for child processes. The packages' own programs come first on PATH, so `tsx` or
 * `jest` resolves to the installed version before a global one.
 */
export const environment = {
  ...process.env,
  PATH: `${join(root, 'node_modules/.bin')}${delimiter}${process.env.PATH}`,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_UNSTABLE_HEADLESS: '1',
  EXPO_UNSTABLE_WEB_MODAL: '1',
}

/**
 * Ends the process at once and so does not return; callers rely on this and have no code for going
 * on after a failure.
 */
export function fail(message) {
  console.error(`\n${message}`)
  process.exit(1)
}

export function setUp() {
  // "22.3.0" is split into numbers, of which only the major version, 22, is kept.
  const [major] = process.versions.node.split('.').map(Number)
  if (major < 20) fail(`Node 20 or newer is needed; this is ${process.version}.`)
  installPackages()
  generateTypes()
}

function generateTypes() {
  const { status, stderr } = spawnSync(process.execPath, ['scripts/graphql-types.mjs'], {
    cwd: root,
    encoding: 'utf8',
  })
  // The status is null when the process could not start or was killed by a signal, which also
  // counts as a failure here.
  if (status !== 0) fail(`FAILED contracts\n${stderr}`)
}

function installPackages() {
  const installed = join(root, 'node_modules/.package-lock.json')
  const lock = join(root, 'package-lock.json')
  // npm writes the inner lock file when it installs. If it is at least as new as
  // `package-lock.json`, nothing is installed; a pull that rewrites the lock makes it older and
  // triggers an install.
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return
  console.log('Installing packages, about a minute the first time …')
  // `npm ci` installs exactly what the lock names and replaces `node_modules`. On Windows npm is a
  // command script, which needs a shell.
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0) fail('The packages could not be installed. What npm said stands above.')
}

/** The browser for the browser tests: TILLBOOK_CHROMIUM, or the first one on PATH. */
export function findChromium() {
  const set = process.env.TILLBOOK_CHROMIUM
  // A path that was set wins outright: if it does not exist, the run ends instead of falling back
  // to PATH.
  if (set) return existsSync(set) ? set : fail(`TILLBOOK_CHROMIUM names ${set}, which does not exist.`)
  return findProgram(['chromium', 'chromium-browser', 'google-chrome', 'chrome'], 'chromium')
}

/** The first of these programs on PATH. Where we may, as on a CI machine, its Debian package is installed. */
export function findProgram(names, debianPackage) {
  const found = searchPath(names)
  // An install needs Linux, the root user and apt-get. Otherwise the search result is returned as
  // it is, undefined if nothing was found. Windows has no `getuid`, hence the optional call.
  if (found || process.platform !== 'linux' || process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get'))
    return found
  console.log(`Installing ${debianPackage} …`)
  const quiet = {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }
  spawnSync('apt-get', ['update', '-qq'], quiet)
  spawnSync('apt-get', ['install', '-y', '-qq', debianPackage], quiet)
  // The second search decides the outcome, so an install that failed ends in undefined here.
  return searchPath(names)
}

/**
 * The order of folders outweighs the order of names: the last name in the first folder beats the
 * first name in the second.
 */
function searchPath(names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter))
    for (const name of names) if (existsSync(join(folder, name))) return join(folder, name)
  return undefined
}

// Runs all checks that must pass before a merge. `check`, `kotlin`, `unit`, `phone` or `e2e` runs only that
// part; further arguments go to Jest.
import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { environment, findChromium, root, setUp } from './setUp.mjs'

setUp()
const [part = 'all', ...words] = process.argv.slice(2)
const results = join(root, '.cache/results')
rmSync(results, { recursive: true, force: true })
mkdirSync(results, { recursive: true })
// Where the browser tests find the exported app; set it to run them beside another run.
const dist = process.env.TILLBOOK_DIST ?? 'dist'
const failures = []
let passed = 0

/** Runs a command quietly; what it printed is shown when it fails. */
async function step(name, command, settings = {}) {
  const begun = Date.now()
  const { code, output } = await run(command, settings)
  const seconds = ((Date.now() - begun) / 1000).toFixed(1)
  if (code === 0) passed++
  else failures.push(name)
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`)
  if (code !== 0) console.log(output)
  return code === 0
}

function run([command, ...args], settings) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...environment, ...settings },
      shell: process.platform === 'win32',
    })
    let output = ''
    child.stdout.on('data', (data) => (output += data))
    child.stderr.on('data', (data) => (output += data))
    child.on('error', (error) => resolve({ code: 1, output: error.message }))
    child.on('exit', (code) => resolve({ code, output }))
  })
}

/** Counts each test of a Jest run, instead of counting the run as one step. */
async function jest(name, args, settings) {
  const file = join(results, `${name.replaceAll(' ', '-')}.json`)
  const ok = await step(name, ['jest', ...args, ...words, '--json', `--outputFile=${file}`], settings)
  if (ok) passed--
  else failures.pop()
  try {
    const result = JSON.parse(readFileSync(file, 'utf8'))
    passed += result.numPassedTests
    const broken = result.testResults.flatMap(({ name: path, status, assertionResults }) => {
      const tests = assertionResults.filter((test) => test.status === 'failed').map((test) => test.fullName)
      return status === 'failed' && tests.length === 0 ? [path] : tests
    })
    failures.push(...broken)
    if (!ok && broken.length === 0) failures.push(name)
  } catch {
    failures.push(name)
  }
}

const node = process.execPath

async function check() {
  await Promise.all([
    step('message catalogue', [node, 'scripts/messages.mjs', '--check']),
    step('format', [
      'prettier',
      '--check',
      '--cache',
      '--cache-location',
      '.cache/prettier',
      '--log-level',
      'warn',
      '.',
    ]),
    step('lint', ['oxlint', '--type-aware']),
    step('types', ['tsc', '--noEmit', '--incremental', '--tsBuildInfoFile', '.cache/tsc.json']),
    step('layers', ['depcruise', 'src', 'app', 'local-backend', '--config', '.dependency-cruiser.cjs']),
    step('entries of the money logic', [node, 'scripts/layers/moneyEntries.mjs']),
  ])
}

const kotlin = () => step('kotlin', ['tsx', 'scripts/kotlin/check.ts'])

const exportApp = (name, platforms, folder) =>
  step(name, [
    'expo',
    'export',
    ...platforms.flatMap((platform) => ['--platform', platform]),
    '--output-dir',
    folder,
  ])

const buildWeb = () => exportApp('web build', ['web'], dist)

const unit = () => jest('unit tests', ['--maxWorkers=7'])

// Rendering the whole app makes much short-lived garbage, which a larger young heap collects less often.
const phone = () =>
  jest('phone tests', ['--config', 'phone-tests/jest.config.js'], {
    NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=128`,
  })

async function browserTests() {
  const chromium = findChromium()
  if (!chromium) {
    failures.push('browser tests')
    console.log('FAILED browser tests: no Chromium on PATH. Install it, or name one in TILLBOOK_CHROMIUM.')
    return
  }
  await jest('browser tests', ['--config', 'e2e/jest.config.js'], {
    TILLBOOK_CHROMIUM: chromium,
    TILLBOOK_DIST: dist,
  })
}

async function all() {
  async function build() {
    const isBuilt = await buildWeb()
    await exportApp('android and ios builds', ['android', 'ios'], '.cache/bundles')
    return isBuilt
  }
  // Builds and phone tests do not mind a busy machine. Unit and browser tests wait in real time, so they run alone.
  const [isWebBuilt] = await Promise.all([build(), phone(), check(), kotlin()])
  await unit()
  if (isWebBuilt) await browserTests()
}

if (part === 'all') await all()
if (part === 'check') await check()
if (part === 'kotlin') await kotlin()
if (part === 'unit') await unit()
if (part === 'phone') await phone()
if (part === 'e2e' && (await buildWeb())) await browserTests()

if (failures.length) console.log(`\nFailed:\n${failures.map((name) => `  ${name}`).join('\n')}`)
console.log(`\n${passed} passed, ${failures.length} failed`)
process.exitCode = failures.length ? 1 : 0

/**
 * What we claim about speed, measured side by side with a baseline in one run, so that a slow or busy machine moves
 * both. Prints a table; never fails on time.
 *
 * `npm run bench -- start taps` runs only the named measurements; `--no-build` uses the last builds again.
 */
import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, rmSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { heapAfterWalk, slowestScrubFrame } from './browser'
import { heapLine } from './heap'
import { type Line, takeReported } from './report'
import { scrollingLine } from './scrolling'
import { modulesLine, requestsLine, startLine } from './start'
import { tabSwitchLine } from './tabSwitch'
import { tapsLine } from './taps'
import { typingLine } from './typing'

const root = join(__dirname, '..')
const out = join(root, '.cache/bench')

const words = process.argv.slice(2)
const built = new Set<string>()

function build(project: 'app' | 'blank', platform: 'web' | 'android' = 'web'): string {
  const target = join(out, `${project}-${platform}`)
  if (built.has(target) || (words.includes('--no-build') && existsSync(target))) return target
  console.log(`Building ${project}-${platform} …`)
  rmSync(target, { recursive: true, force: true })
  // The source map names the modules that ran.
  const maps = platform === 'web' ? ['--source-maps'] : []
  execFileSync(
    join(root, 'node_modules/.bin/expo'),
    ['export', '--platform', platform, '--output-dir', target, ...maps],
    { cwd: project === 'app' ? root : join(__dirname, 'blank'), stdio: ['ignore', 'ignore', 'inherit'] },
  )
  built.add(target)
  return target
}

function bytesOf(folder: string, ending: string): number {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
  return files
    .filter((file) => file.isFile() && file.name.endsWith(ending))
    .reduce((sum, file) => sum + statSync(join(file.parentPath, file.name)).size, 0)
}

/** What needs React but no browser. */
function unitLines(): Line[] {
  takeReported()
  execFileSync(join(root, 'node_modules/.bin/jest'), ['--config', 'bench/jest.config.js', '--silent'], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
  })
  return takeReported()
}

const sizeLine = (what: string, platform: 'web' | 'android', ending: string): Line => ({
  what,
  unit: 'KB',
  ours: bytesOf(build('app', platform), ending) / 1024,
  baseline: bytesOf(build('blank', platform), ending) / 1024,
})

const measurements: Record<string, () => Promise<Line> | Line[]> = {
  start: () => startLine(build('app'), build('blank')),
  modules: () => modulesLine(build('app')),
  requests: () => requestsLine(build('app')),
  taps: () => tapsLine(build('app'), build('blank')),
  size: () => [sizeLine('JavaScript, web', 'web', '.js'), sizeLine('Bytecode, Android', 'android', '.hbc')],
  heap: async () => {
    const { before, after } = await heapAfterWalk(build('app'))
    return {
      what: 'Heap after a walk through every tab',
      unit: 'MB',
      ours: after,
      baseline: before,
      atMost: 1.3,
    }
  },
  rounds: () => heapLine(build('app')),
  typing: () => typingLine(build('app')),
  scrolling: () => scrollingLine(build('app')),
  tabSwitch: () => tabSwitchLine(build('app')),
  scrubbing: async () => ({
    what: 'Scrubbing 365 points, the slowest frame',
    unit: 'ms',
    ours: await slowestScrubFrame(build('app')),
    // What 60 frames a second leave.
    baseline: 16,
    atMost: 1,
  }),
  unit: unitLines,
}

function print(lines: Line[]): void {
  const number = (value: number) => value.toLocaleString('en', { maximumFractionDigits: 1 })
  console.log(
    `\n${'What'.padEnd(46)}${'Ours'.padStart(14)}${'Baseline'.padStart(14)}${'Ratio'.padStart(8)}  Claim`,
  )
  for (const { what, ours, baseline, unit, atMost, details = [], faults = [] } of lines) {
    const figure = ours / (baseline ?? 1)
    const isMissed = faults.length > 0 || figure > (atMost ?? Infinity)
    const claim = `${atMost === undefined ? '' : `at most ${atMost.toLocaleString('en')}`}${isMissed ? '  MISSED' : ''}`
    const cells = [ours, baseline].map((value) =>
      (value === undefined ? '' : `${number(value)} ${unit}`).padStart(14),
    )
    const ratio = baseline === undefined ? '' : figure.toFixed(2)
    console.log(`${what.padEnd(46)}${cells.join('')}${ratio.padStart(8)}  ${claim}`)
    for (const text of [...details, ...faults.map((fault) => `MISSED: ${fault}`)]) console.log(`    ${text}`)
  }
}

async function main(): Promise<void> {
  const all = Object.keys(measurements)
  const names = words.filter((word) => word !== '--no-build')
  const unknown = names.find((name) => !all.includes(name))
  if (unknown) throw new Error(`There is no measurement "${unknown}". Choose from: ${all.join(', ')}`)
  const lines: Line[] = []
  for (const [name, measure] of Object.entries(measurements))
    if (names.length === 0 || names.includes(name)) lines.push(...[await measure()].flat())
  print(lines)
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})

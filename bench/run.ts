/**
 * What we claim about speed, measured side by side with a baseline in one run, so that a slow machine moves both.
 * Prints a table, and fails if a line exceeds its limit.
 *
 * `npm run bench -- start taps` runs only the named measurements; `--no-build` uses the last builds again.
 */
import { execFileSync } from 'node:child_process'
import { existsSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { heapLine } from './heap'
import { limits } from './limits'
import { type Line, takeReported } from './report'
import { scrollingLine } from './scrolling'
import { modulesLine, requestsLine, startLine } from './start'
import { tabSwitchLine } from './tabSwitch'
import { tapsLine } from './taps'
import { typingLine } from './typing'

const root = join(__dirname, '..')
const out = join(root, '.cache/bench')

const words = process.argv.slice(2)
/**
 * Targets exported in this run, so that measurements which need the same build share one.
 */
const built = new Set<string>()

function build(project: 'app' | 'blank'): string {
  const target = join(out, project)
  // `--no-build` spares only a build that exists; a missing one is still made.
  if (built.has(target) || (words.includes('--no-build') && existsSync(target))) return target
  console.log(`Building ${project} …`)
  rmSync(target, { recursive: true, force: true })
  execFileSync(
    join(root, 'node_modules/.bin/expo'),
    // The source map names the modules that ran.
    ['export', '--platform', 'web', '--output-dir', target, '--source-maps'],
    { cwd: project === 'app' ? root : join(__dirname, 'blank'), stdio: ['ignore', 'ignore', 'inherit'] },
  )
  // Reached only if the export succeeded, since `execFileSync` throws otherwise: a failed build
  // does not count as made.
  built.add(target)
  return target
}

/** What needs React but no browser. */
const runInJest = (name: string) => (): Line => {
  const config = ['--config', 'bench/jest.config.js', '--silent']
  execFileSync(join(root, 'node_modules/.bin/jest'), [...config, `bench/${name}.bench`], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
  })
  // The line is removed as it is read, so the next benchmark does not find this one.
  return takeReported()
}

/**
 * The keys are the names taken on the command line and looked up in `limits`, and their order is
 * that of the printed table. `requests` has no limit there: only its faults can make it miss.
 */
const measurements: Record<string, () => Promise<Line> | Line> = {
  start: () => startLine(build('app'), build('blank')),
  modules: () => modulesLine(build('app')),
  requests: () => requestsLine(build('app')),
  taps: () => tapsLine(build('app'), build('blank')),
  typing: () => typingLine(build('app'), build('blank')),
  scrolling: () => scrollingLine(build('app')),
  tabSwitch: () => tabSwitchLine(build('app')),
  rounds: () => heapLine(build('app')),
  intl: runInJest('intl'),
  v1List: runInJest('v1List'),
  amountEntry: runInJest('amountEntry'),
  chartScrub: runInJest('chartScrub'),
}

const columns = (...[name, what, ours, baseline, ratio, limit]: string[]) =>
  `${name?.padEnd(13)}${what?.padEnd(52)}${ours?.padStart(11)}${baseline?.padStart(11)}${ratio?.padStart(8)}${limit?.padStart(8)}`

/** Answers whether the line keeps its limit. */
function print(name: string, { what, ours, baseline, unit, details = [], faults = [] }: Line): boolean {
  const number = (value: number | undefined) =>
    value === undefined ? '' : `${value.toLocaleString('en', { maximumFractionDigits: 1 })} ${unit}`.trim()
  const limit = limits[name]
  // Without a baseline the figure itself is held against the limit, as the number of modules is.
  // With one it is the ratio: 650 ms against 100 ms gives 6.5, within the 6.9 of `start`.
  const figure = ours / (baseline ?? 1)
  // NaN fails the comparison, so a figure that could not be read misses its limit.
  const isKept = faults.length === 0 && (limit === undefined || figure <= limit)
  const ratio = baseline === undefined ? '' : figure.toFixed(3)
  console.log(
    columns(name, what, number(ours), number(baseline), ratio, limit?.toLocaleString('en') ?? '') +
      (isKept ? '' : '  MISSED'),
  )
  for (const text of [...details, ...faults.map((fault) => `MISSED: ${fault}`)]) console.log(`    ${text}`)
  return isKept
}

async function main(): Promise<void> {
  const all = Object.keys(measurements)
  const names = words.filter((word) => word !== '--no-build')
  // Checked before anything is built, so that a mistyped name costs no time.
  const unknown = names.find((name) => !all.includes(name))
  if (unknown) throw new Error(`There is no measurement "${unknown}". Choose from: ${all.join(', ')}`)
  const lines: [string, Line][] = []
  // One at a time, since two at once would slow each other. Going through the measurements rather
  // than the names keeps their order and runs a name given twice only once.
  for (const [name, measure] of Object.entries(measurements)) {
    if (names.length > 0 && !names.includes(name)) continue
    try {
      lines.push([name, await measure()])
    } catch (error) {
      // The other lines are still worth their time.
      lines.push([name, { what: 'failed', unit: '', ours: NaN, faults: [String(error).split('\n')[0]!] }])
    }
  }
  console.log(`\n${columns('', 'What', 'Ours', 'Baseline', 'Ratio', 'Limit')}`)
  // `filter` also does the printing, so it must visit every line and not stop at the first miss.
  const missed = lines.filter(([name, line]) => !print(name, line))
  // Setting the code rather than exiting lets the output finish.
  if (missed.length > 0) process.exitCode = 1
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})

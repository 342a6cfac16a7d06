/**
 * What we claim about speed, measured side by side with a baseline in one run, so that a slow or busy machine moves
 * both. Prints a table; never fails on time.
 */
import { execFileSync } from 'node:child_process'
import { readdirSync, rmSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { coldStart, heapAfterWalk, slowestScrubFrame } from './browser'
import { type Line, median, takeReported } from './report'
import { scrollingLine } from './scrolling'
import { tabSwitchLine } from './tabSwitch'

const root = join(__dirname, '..')
const out = join(root, '.cache/bench')

function build(project: string, platform: 'web' | 'android'): string {
  const target = join(out, `${project === root ? 'app' : 'blank'}-${platform}`)
  rmSync(target, { recursive: true, force: true })
  execFileSync(
    join(root, 'node_modules/.bin/expo'),
    ['export', '--platform', platform, '--output-dir', target],
    {
      cwd: project,
      stdio: ['ignore', 'ignore', 'inherit'],
    },
  )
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

async function startLines(app: string, blank: string): Promise<Line[]> {
  const runs: {
    ours: Awaited<ReturnType<typeof coldStart>>
    baseline: Awaited<ReturnType<typeof coldStart>>
  }[] = []
  // In turn, so that whatever else the machine does falls on both.
  for (let run = 0; run < 7; run++)
    runs.push({ ours: await coldStart(app), baseline: await coldStart(blank) })
  const line = (
    what: string,
    unit: string,
    field: keyof (typeof runs)[number]['ours'],
    atMost?: number,
  ): Line => ({
    what,
    unit,
    ours: median(runs.map(({ ours }) => ours[field])),
    baseline: median(runs.map(({ baseline }) => baseline[field])),
    ...(atMost !== undefined && { atMost }),
  })
  return [
    line('Cold start, to the landing screen', 'ms', 'firstText', 1.2),
    line('Cold start, until the app stands behind it', 'ms', 'loaded'),
    line('Cold start, script time', 'ms', 'script'),
    line('Modules run before the first screen', '', 'modules'),
  ]
}

function print(lines: Line[]): void {
  const number = (value: number) => value.toLocaleString('en', { maximumFractionDigits: 1 })
  console.log(
    `\n${'What'.padEnd(42)}${'Ours'.padStart(14)}${'Baseline'.padStart(14)}${'Ratio'.padStart(8)}  Claim`,
  )
  for (const { what, ours, baseline, unit, atMost } of lines) {
    const ratio = ours / baseline
    const claim = atMost === undefined ? '' : `at most ${atMost}${ratio > atMost ? '  MISSED' : ''}`
    const cells = [`${number(ours)} ${unit}`.padStart(14), `${number(baseline)} ${unit}`.padStart(14)]
    console.log(`${what.padEnd(42)}${cells.join('')}${ratio.toFixed(2).padStart(8)}  ${claim}`)
  }
}

async function main(): Promise<void> {
  const blankProject = join(__dirname, 'blank')
  console.log('Building the app and a blank one …')
  const [app, blank] = [build(root, 'web'), build(blankProject, 'web')]
  const [appHermes, blankHermes] = [build(root, 'android'), build(blankProject, 'android')]
  const walk = await heapAfterWalk(app)
  const scrubFrame = await slowestScrubFrame(app)
  const inReact = unitLines()
  print([
    ...(await startLines(app, blank)),
    {
      what: 'JavaScript, web',
      unit: 'KB',
      ours: bytesOf(app, '.js') / 1024,
      baseline: bytesOf(blank, '.js') / 1024,
    },
    {
      what: 'Bytecode, Android',
      unit: 'KB',
      ours: bytesOf(appHermes, '.hbc') / 1024,
      baseline: bytesOf(blankHermes, '.hbc') / 1024,
    },
    {
      what: 'Heap after a walk through every tab',
      unit: 'MB',
      ours: walk.after,
      baseline: walk.before,
      atMost: 1.3,
    },
    await scrollingLine(app),
    await tabSwitchLine(app),
    {
      what: 'Scrubbing 365 points, the slowest frame',
      unit: 'ms',
      ours: scrubFrame,
      // What 60 frames a second leave.
      baseline: 16,
      atMost: 1,
    },
    ...inReact,
  ])
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})

// Runs the benchmarks against their baselines, setting up the machine first if needed.
import { spawnSync } from 'node:child_process'
import { environment, fail, findChromium, root, setUp } from './setUp.mjs'

setUp()
const chromium = findChromium()
if (!chromium) fail('No Chromium on PATH. Install it, or name one in TILLBOOK_CHROMIUM.')
const { status } = spawnSync('tsx', ['bench/run.ts', ...process.argv.slice(2)], {
  cwd: root,
  env: { ...environment, TILLBOOK_CHROMIUM: chromium },
  stdio: 'inherit',
  shell: process.platform === 'win32',
})
process.exitCode = status ?? 1

const { spawn } = require('node:child_process')
const { join } = require('node:path')
const { createInterface } = require('node:readline')
const { phoneSettings } = require('../local-backend/phoneSettings')

/** Starts the backend on free ports, and gives the tests the environment that `npm start` gives a debug build. */
module.exports = async () => {
  const backend = spawn(process.execPath, ['--import', 'tsx', 'local-backend/main.ts'], {
    cwd: join(__dirname, '..'),
    env: { ...process.env, BACKEND_PORT: '0', PAGES_PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  globalThis.localBackend = backend
  for await (const line of createInterface(backend.stdout)) {
    const address = /http:\/\/localhost:\d+/.exec(line)?.[0]
    if (!address) continue
    const addresses = await (await fetch(`${address}/_control/addresses`)).json()
    Object.assign(process.env, phoneSettings(addresses))
    backend.stdout.resume()
    return
  }
  throw new Error('The local backend did not start.')
}

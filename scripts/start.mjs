// Serves the app and its backend on one address. This process is a proxy and never restarts, while the dev server and
// the backend behind it may.
import { spawn } from 'node:child_process'
import { createServer } from 'node:http'
import { apiPaths } from '../local-backend/apiPaths.js'
import { phoneSettings } from '../local-backend/phoneSettings.js'
import { environment, fail, root, setUp } from './setUp.mjs'

setUp()
const { createProxyServer } = await import('httpxy')

const port = Number(process.env.PORT ?? 8080)
const backendPort = port + 1
const appPort = port + 2
const pagesPort = port + 3
// `/_control` hands out sessions, so everything listens on this machine only. `adb reverse` connects here too.
const loopback = '127.0.0.1'
const address = `http://localhost:${port}`

const proxy = createProxyServer({})
const targetOf = (url) => `http://${loopback}:${apiPaths.test(url) ? backendPort : appPort}`
const front = createServer((request, response) => {
  proxy.web(request, response, { target: targetOf(request.url) }).catch(() => {
    response.writeHead(503, { 'content-type': 'text/plain', 'retry-after': '1' })
    response.end('Starting up, one moment.')
  })
})
front.on('upgrade', (request, socket, head) => {
  proxy.ws(request, socket, { target: targetOf(request.url) }, head).catch(() => socket.destroy())
})
front.on('error', (error) => {
  fail(
    error.code === 'EADDRINUSE'
      ? `Port ${port} is taken. Choose another: PORT=9000 npm start`
      : error.message,
  )
})
front.listen(port, loopback)

const children = [
  run('tsx', ['watch', '--include', 'contracts/**/*', 'local-backend/main.ts', ...process.argv.slice(2)], {
    BACKEND_PORT: backendPort,
    PAGES_PORT: pagesPort,
    PUBLIC_ADDRESS: address,
  }),
  run('expo', ['start', '--web', '--localhost', '--port', String(appPort)], {
    BROWSER: 'none',
    CI: 'false',
    // Otherwise "localhost" may resolve to ::1, which an emulator cannot reach.
    NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --dns-result-order=ipv4first`,
    ...phoneSettings({ app: address, pages: `http://localhost:${pagesPort}` }),
  }),
]

function run(command, words, settings) {
  const child = spawn(command, words, {
    cwd: root,
    env: { ...environment, ...settings },
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  })
  child.on('exit', (code) => {
    if (code) stop(`${command} ended with code ${code}. What it said stands above.`)
  })
  return child
}

function stop(message) {
  for (const child of children) child.kill()
  if (message) fail(message)
  process.exit(0)
}
process.on('SIGINT', () => stop())
process.on('SIGTERM', () => stop())

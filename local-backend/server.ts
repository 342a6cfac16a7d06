import { existsSync, readFileSync, statSync } from 'node:fs'
import { extname, join, normalize } from 'node:path'
import { serve, type ServerType } from '@hono/node-server'
import { Hono } from 'hono'
import type { Addresses } from './addresses'
import { apiPaths } from './apiPaths'
import { addGateway } from './api/gateway'
import { addRestRoutes } from './api/rest'
import { addControl } from './control/control'
import { injectFaults } from './control/faults'
import { features } from './features/all'

const contentTypes: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.ico': 'image/x-icon',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
}

type Options = {
  /** Where the API listens. */
  port: number
  /** Where the web pages listen; any free port by default. */
  pagesPort?: number
  /** An exported app to serve beside the API. */
  dist?: string
  /** The address that the browser opens, when a proxy is in front of this server. */
  publicAddress?: string
}

export async function startBackend({ port, pagesPort = 0, dist, publicAddress }: Options) {
  const api = new Hono()
  const pages = new Hono()
  const stranger = new Hono()
  // Port 0 lets the system pick a free port, so several backends can run side by side, as in
  // tests.
  const servers = [
    await listen(api, port),
    await listen(pages, pagesPort),
    await listen(stranger, 0),
  ] as const
  // Different ports make different origins for a browser. Only the app's address can be replaced
  // by the proxy's; the other two are reached directly.
  const addresses: Addresses = {
    app: publicAddress ?? addressOf(servers[0]),
    pages: addressOf(servers[1]),
    stranger: addressOf(servers[2]),
  }

  // The page reads its service addresses from this script at run time, so one export works with
  // whatever ports were picked.
  api.get('/settings.js', (context) => {
    const settings = {
      tillbook: addresses.app,
      api: addresses.app,
      files: addresses.app,
      analytics: addresses.app,
      pages: addresses.pages,
      support: addresses.pages,
      waitlist: addresses.app,
      observability: addresses.app,
    }
    return context.body(`globalThis.tillbookSettings = ${JSON.stringify(settings)}`, 200, {
      'content-type': 'text/javascript',
    })
  })
  addControl(api, addresses)
  // Handlers run in the order they were added, so faults can hit the routes below, while a handler
  // above that answers by itself never gets here.
  api.use('*', injectFaults)
  for (const raw of features.flatMap((feature) => feature.raw ?? [])) api.on(raw.method, raw.path, raw.handle)
  addRestRoutes(api, features, addresses)
  addGateway(api, features, addresses)
  pages.use('*', injectFaults)
  for (const feature of features) feature.pages?.(pages, addresses)
  stranger.get('*', (context) => context.html('<title>Stranger</title><p>Not a page of ours.'))

  // Must stay last: it matches any path and method, and would answer for a route added after it.
  api.all('*', async (context) => {
    const url = new URL(context.req.url)
    if (apiPaths.test(url.pathname) || context.req.method !== 'GET' || !dist) {
      // Requests to one path can differ only in their operation, so the log takes its name from
      // the query or else from a header.
      const operation = url.searchParams.get('name') ?? context.req.header('x-operation-name') ?? ''
      console.warn(`No answer for ${context.req.method} ${url.pathname} ${operation}`)
      return context.json({ error: { code: 'not_built', message: `No answer for ${url.pathname}` } }, 404)
    }
    return appFile(dist, url.pathname)
  })

  return { addresses, close: () => Promise.all(servers.map(closeServer)) }
}

function appFile(dist: string, path: string): Response {
  const wanted = join(dist, normalize(decodeURIComponent(path)))
  const found = wanted.startsWith(dist) && existsSync(wanted) && statSync(wanted).isFile()
  // A path without a file, such as a screen's /customers, gets the index page, whose router then
  // opens that screen.
  const file = found ? wanted : join(dist, 'index.html')
  return new Response(new Uint8Array(readFileSync(file)), {
    headers: { 'content-type': contentTypes[extname(file)] ?? 'application/octet-stream' },
  })
}

function listen(app: Hono, port: number): Promise<ServerType> {
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: app.fetch, port, hostname: '127.0.0.1' }, () => resolve(server))
    // A port that is taken shows up as this event and not as an exception, so without it the start
    // would hang instead of failing.
    server.on('error', reject)
  })
}

function closeServer(server: ServerType): Promise<void> {
  return new Promise((resolve) => server.close(() => resolve()))
}

function addressOf(server: ServerType): string {
  // Null before the server listens and a string for a pipe; only the object form has a port.
  const address = server.address()
  if (!address || typeof address === 'string') throw new Error('The server has no port')
  return `http://localhost:${address.port}`
}

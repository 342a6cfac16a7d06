import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Api } from './backend'
import { records, type RouteEntry, routeTable } from './routeTable'

export type Route = RouteEntry & {
  /** With groups and [parameters], as the router names it. */
  pathname: string
  /** Without groups. */
  name: string
  isFlowStep: boolean
}

export const withoutGroups = (pathname: string) => pathname.replaceAll(/\/\(\w+\)/g, '') || '/'

/** Where the route leads in this look, without groups; undefined if it stays. */
export const findRedirect = ({ redirects }: Route, look: string): string | undefined =>
  redirects?.in === 'both' || redirects?.in === look ? redirects.to : undefined

const appFolder = join(__dirname, '../app')

const isInTab = (file: string) => file.includes('/(root)/')

const matches = (key: string, { name, pathname }: Route) =>
  key.endsWith('/*')
    ? `${name}/`.startsWith(key.slice(0, -1))
    : key === name || pathname.split('/').includes(key)

/** Android's routes. Tabs share their detail screens, so of identical detail files only the first counts. */
export function findRoutes(): Route[] {
  const files = readdirSync(appFolder, { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.tsx') && !/(_layout|\.ios|\.web|\.test)\.tsx$/.test(file))
    // A visited tab stays mounted and slows every later navigation, so tabs come last.
    .sort((a, b) => Number(isInTab(a)) - Number(isInTab(b)) || (a < b ? -1 : 1))
  const details = new Set<string>()
  const routes = files.flatMap((file): Route[] => {
    if (file.includes('[')) {
      const source = readFileSync(join(appFolder, file), 'utf8')
      if (details.has(source)) return []
      details.add(source)
    }
    const pathname = `/${file.replace(/(\/index)?(\.android|\.native)?\.tsx$/, '')}`
    const name = withoutGroups(pathname)
    const isFlowStep = /\(merchant_root\)\/(?!\(root\)|recentActivity)[^/]+\/(?!index\.)/.test(file)
    return [{ pathname, name, isFlowStep }]
  })

  const stale = Object.keys(routeTable).filter((key) => !routes.some((route) => matches(key, route)))
  if (stale.length > 0)
    throw new Error(`phone-tests/routeTable.ts names no opened route with ${stale.join(', ')}.`)
  return routes.map((route) =>
    Object.assign(
      route,
      ...Object.entries(routeTable).flatMap(([key, entry]) => (matches(key, route) ? [entry] : [])),
    ),
  )
}

export async function findParams(route: Route, api: Api) {
  const params = { ...(await route.params?.(api)) }
  for (const [, name = ''] of route.pathname.matchAll(/\[(?:\.\.\.)?(\w+)\]/g)) {
    const value = params[name] ?? (await records[name]?.(api))
    if (value === undefined) {
      throw new Error(
        `${route.name} needs a seeded record. Add it to \`records\` in phone-tests/routeTable.ts, such as ${name}: firstId('/v1/…').`,
      )
    }
    params[name] = value
  }
  return params
}

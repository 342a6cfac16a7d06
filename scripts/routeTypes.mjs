// The types of the route tree: each route, named by its path without groups, and the paths that lead to it.
import { readdirSync } from 'node:fs'

const isGroup = (segment) => segment.startsWith('(')
const toPath = (segments) => `/${segments.join('/')}`

/** Skips layouts and the router's special files ("+not-found"), which have no path. */
function listRoutes(folder) {
  return readdirSync(folder, { recursive: true })
    .filter((file) => /\.tsx?$/.test(file))
    .map((file) => file.replace(/(\.(android|ios|native|web))?\.tsx?$/, '').split(/[\\/]/))
    .filter((segments) => !/^[_+]/.test(segments.at(-1)))
    .map((segments) => (segments.at(-1) === 'index' ? segments.slice(0, -1) : segments))
}

export function routeTypes(folder) {
  const pathsByRoute = new Map()
  for (const segments of listRoutes(folder)) {
    const route = toPath(segments.filter((segment) => !isGroup(segment)))
    pathsByRoute.set(route, new Set([route, ...(pathsByRoute.get(route) ?? []), toPath(segments)]))
  }
  const lines = [...pathsByRoute.keys()]
    .sort((one, other) => one.localeCompare(other))
    .map((route) => {
      const paths = [...pathsByRoute.get(route)].map((path) => `'${path}'`)
      return `  '${route}': ${paths.join(' | ')}\n`
    })
  return `export type RouteTree = {\n${lines.join('')}}\n`
}

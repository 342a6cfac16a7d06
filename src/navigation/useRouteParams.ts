import { LocalRouteParamsContext } from 'expo-router/build/Route'
import { use } from 'react'
import type { z } from 'zod'
import type { RouteName, RouteParams } from './href'

type ParamName<Name extends RouteName> = keyof RouteParams<Name>

/**
 * The params as they were passed. expo-router's own hook decodes them once more, which changes a web address or a name
 * that contains "%26".
 */
function useExactParams(): Record<string, unknown> {
  const entries: [string, unknown][] = Object.entries(use(LocalRouteParamsContext) ?? {})
  // `setParams` keeps numbers and booleans as they are.
  const toText = (value: unknown) => (['number', 'boolean'].includes(typeof value) ? String(value) : value)
  return Object.fromEntries(entries.map(([name, value]) => [name, toText(value)]))
}

/**
 * The current screen's params as strings; the route's name only selects their type. Any may be missing, since anyone
 * can write a link. For a repeated param, the first value is used.
 */
export function useRouteParams<Name extends RouteName>(_route: Name): { [Key in ParamName<Name>]?: string } {
  const entries = Object.entries(useExactParams())
  const texts = entries.map(([name, value]) => [name, Array.isArray(value) ? (value[0] as unknown) : value])
  return Object.fromEntries(texts)
}

/** The current screen's parameters, or undefined when the schema rejects them. Its keys must be the route's. */
export function useParsedRouteParams<Name extends RouteName, Schema extends z.ZodType<unknown, object>>(
  _route: Name,
  schema: Schema & OnlyParamsOf<Name, keyof z.input<Schema>>,
): z.output<Schema> | undefined {
  return schema.safeParse(useExactParams()).data
}

type OnlyParamsOf<Name extends RouteName, Key> = [Key] extends [ParamName<Name>]
  ? unknown
  : { 'the route takes no such parameter': Exclude<Key, ParamName<Name>> }

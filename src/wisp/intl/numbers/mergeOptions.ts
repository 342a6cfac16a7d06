/*
 * Layers option objects into a new one, where a later layer replaces an earlier value only if its
 * own is defined.
 */
import type { IntlConfig, IntlReports } from '../types'

/** Merges defaults, then the caller's options, then the overrides. Undefined values are ignored. */
export function mergeOptions<Defaults extends object, Options extends object, Overrides extends object>(
  _config: IntlConfig,
  defaults: Defaults,
  _reports: IntlReports,
  options?: Options,
  overrides?: Overrides,
): Defaults & Options & Overrides {
  const merged = { ...defaults }
  overlay(merged, options)
  overlay(merged, overrides)
  return merged as Defaults & Options & Overrides
}

function overlay(target: object, layer: object | undefined) {
  for (const name in layer) {
    const value = layer[name as keyof typeof layer]
    // Without this check, a caller passing `useGrouping: undefined` would erase the default of
    // true.
    if (value !== undefined) target[name as keyof typeof target] = value
  }
}

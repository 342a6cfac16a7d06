import type { IntlConfig, IntlReports } from '../types'

/** The defaults, overlaid by the caller's options, overlaid by the overrides. An option given as undefined is not given. */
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
    if (value !== undefined) target[name as keyof typeof target] = value
  }
}

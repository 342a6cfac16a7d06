import { z } from 'zod'

/** Where the app detected that the backend no longer supports this version. */
export type IncompatibleAppVersionSource = 'rest_response' | 'graphql_response' | 'graphql_network_error'

const code = 'incompatible_app_version'

/** The REST response that rejects this app version. `dataConfig` has a stricter schema of the same name. */
export const incompatibleAppVersionResponseSchema = z.looseObject({
  error: z
    .looseObject({
      message: z.string().optional(),
      code: z.unknown().optional(),
      error_type: z.unknown().optional(),
    })
    .refine(namesCode),
})

export type IncompatibleAppVersionResponse = z.infer<typeof incompatibleAppVersionResponseSchema>

export function parseIncompatibleAppVersionResponse(value: unknown): IncompatibleAppVersionResponse | null {
  return incompatibleAppVersionResponseSchema.safeParse(value).data ?? null
}

export function hasIncompatibleAppVersionGraphQLErrors(errors: unknown): boolean {
  return Array.isArray(errors) && errors.some((error) => namesCode(at(at(error, 'extensions'), 'error')))
}

/** Accepts an error or result from any layer. Returns null if it is not a version rejection. */
export function getIncompatibleAppVersionSource(value: unknown): IncompatibleAppVersionSource | null {
  const errorLists = [value, at(value, 'graphQLErrors'), at(value, 'errors')]
  if (errorLists.some(hasIncompatibleAppVersionGraphQLErrors)) return 'graphql_response'
  const results = [at(at(value, 'networkError'), 'result'), at(value, 'result')]
  if (results.some(isRefusal)) return 'graphql_network_error'
  return namesCode(value) ? 'rest_response' : null
}

function isRefusal(result: unknown): boolean {
  return (
    parseIncompatibleAppVersionResponse(result) !== null ||
    hasIncompatibleAppVersionGraphQLErrors(at(result, 'errors'))
  )
}

function namesCode(error: unknown): boolean {
  return at(error, 'code') === code || at(error, 'error_type') === code
}

function at(value: unknown, key: string): unknown {
  return typeof value === 'object' && value !== null ? (value as Record<string, unknown>)[key] : undefined
}

import { z } from 'zod'

/** Where the app learned that the backend no longer takes this version. */
export type IncompatibleAppVersionSource = 'rest_response' | 'graphql_response' | 'graphql_network_error'

const code = 'incompatible_app_version'

/** The REST answer that refuses this version. The interceptor of the data configuration has a narrower one. */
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

/** For any error or result, whichever layer it comes from. */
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

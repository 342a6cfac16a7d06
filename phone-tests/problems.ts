import type { Exchange } from './network'

const textViews = new Set(['Text', 'TextInput', 'RCTText', 'RCTVirtualText'])

/** Screens have error views of their own, but say it in the same few ways. */
const errorText =
  /went wrong|error occurred|(failed|unable) to load|(could not|couldn.t) (be loaded|load)|not found|(pull|tap) to (refresh|try again)|^(try again|retry)$/i

export function findTextProblem(text: string, parent: string): string | undefined {
  if (!textViews.has(parent)) return `Text outside <Text>: "${text}" in <${parent}>`
  return errorText.test(text) ? `Error view: "${text}"` : undefined
}

/** Catches a failed load whatever its error view says, and one that has no view. */
export function findResponseProblem({ url, method, status, body }: Exchange): string | undefined {
  const hasGraphQLErrors = url.pathname.startsWith('/graphql') && body.startsWith('{"errors":')
  if (status < 400 && !hasGraphQLErrors) return undefined
  return `Failed request: ${method} ${url.pathname}${url.search} ${status} ${body}`
}

import type { NativeView } from './mountApp'
import type { Exchange } from './network'

const textViews = new Set(['Text', 'TextInput', 'RCTText', 'RCTVirtualText'])

/** For the error views that screens draw themselves. The shared ones have a test id. */
export const errorText =
  /went wrong|error occurred|(failed|unable) to load|(could not|couldn.t) (be loaded|load)|not found|(pull|tap) to (refresh|try again)|^(try again|retry)$/i

export function findTextProblem(text: string, parent: string): string | undefined {
  if (!textViews.has(parent)) return `Text outside <Text>: "${text}" in <${parent}>`
  return errorText.test(text) ? `Error view: "${text}"` : undefined
}

const textsOf = ({ children }: NativeView): string[] =>
  children.flatMap((child) => ('text' in child ? child.text : textsOf(child)))

/** The test id may be on an error view's icon, so the report quotes the parent's texts. */
export function findViewProblem(view: NativeView, parent: NativeView): string | undefined {
  return view.props.testID === 'error-view' ? `Error view: "${textsOf(parent).join(' ')}"` : undefined
}

/** Catches a failed load whatever its error view says, and one that has no view. */
export function findResponseProblem({ url, method, status, body }: Exchange): string | undefined {
  const hasGraphQLErrors = url.pathname.startsWith('/graphql') && body.startsWith('{"errors":')
  if (status < 400 && !hasGraphQLErrors) return undefined
  return `Failed request: ${method} ${url.pathname}${url.search} ${status} ${body}`
}

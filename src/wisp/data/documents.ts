import { gql as parse, type TypedDocumentNode } from '@apollo/client'

type Document<Data, Variables extends Record<string, unknown>> = TypedDocumentNode<Data, Variables>

/** A call of the REST API, written as GraphQL. Its types are generated: `npm run contracts`. */
export function gql<Data = unknown, Variables extends Record<string, unknown> = Record<string, unknown>>(
  text: TemplateStringsArray,
  ...parts: unknown[]
): Document<Data, Variables> {
  return parse(text, ...parts)
}

/** An operation of the GraphQL gateway. Its types are generated: `npm run contracts`. */
export function graphql<Data = unknown, Variables extends Record<string, unknown> = Record<string, unknown>>(
  text: TemplateStringsArray,
  ...parts: unknown[]
): Document<Data, Variables> {
  return parse(text, ...parts)
}

import { type DocumentNode, gql as parse } from '@apollo/client'

type ComposedOptions = { fragment: DocumentNode; options: unknown }

export type CompositionFragmentConfig = [
  document: DocumentNode,
  options: { variables: Record<string, unknown>; expectedErrors?: readonly (string | number)[] },
]

// Placeholders for fragments that are fetched together: what they build is not run yet.

/** Each spread is written as "..." and the fragment's document. */
export function unstable_compositionGql(
  text: TemplateStringsArray,
  ...fragments: DocumentNode[]
): DocumentNode {
  const names = fragments.map(({ definitions: [definition] }) =>
    definition && 'name' in definition ? definition.name?.value : undefined,
  )
  const composition = parse(String.raw({ raw: text.raw }, ...names))
  return {
    ...composition,
    definitions: [...composition.definitions, ...fragments.flatMap((part) => part.definitions)],
  }
}

/** A composition's options are the composed options of its fragments: `S0` of the first spread, and so on. */
export const unstable_composeOptions = (fragment: DocumentNode, options: unknown): ComposedOptions => ({
  fragment,
  options,
})

export const unstable_buildCompositionFragmentConfig = (
  composition: DocumentNode,
  _composed: ComposedOptions,
): CompositionFragmentConfig => [composition, { variables: {} }]

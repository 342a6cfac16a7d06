/*
 * Merges several GraphQL fragments into one document and turns their separate options into a
 * single root query configuration. The composed document and the map of per-fragment options are
 * built independently and meet in the config builder, whose tuple the runner component hands to
 * the root query hook. The keys of that map serve as variable prefixes, so they have to match the
 * order of the spreads in the template.
 */
import { type DocumentNode, gql as parse } from '@apollo/client'
import { addTypename } from './addTypename'
import { withPrefix } from './rootQuery/prefixes'
import type { RootQueryOptions } from './rootQuery/rootQueryTypes'
import { type Skip, skip } from './skip'

type FragmentOptions = {
  doc: DocumentNode
  variables?: Record<string, unknown>
  expectedErrors?: readonly (string | number)[]
}

type ComposedOptions<Options = unknown> = { fragment: DocumentNode; options: Options }

/** Keyed by the position of the spread: `S0` for the first, and so on. */
type ComposedFragments = Record<string, ComposedOptions<FragmentOptions | Skip>>

export type CompositionFragmentConfig = [document: DocumentNode, options: RootQueryOptions]

/** Composes several fragments into one. Write each spread as "..." followed by the interpolated fragment document. */
export function unstable_compositionGql(
  text: TemplateStringsArray,
  ...fragments: DocumentNode[]
): DocumentNode {
  // A spread needs only the fragment's name in the text, so "...${doc}" becomes "...Name" before
  // parsing. The definitions themselves are appended afterwards.
  const names = fragments.map(({ definitions: [definition] }) =>
    definition && 'name' in definition ? definition.name?.value : undefined,
  )
  const composition = parse(String.raw({ raw: text.raw }, ...names))
  return {
    ...composition,
    definitions: [...composition.definitions, ...fragments.flatMap((part) => part.definitions)],
  }
}

export const unstable_composeOptions = <Options>(
  fragment: DocumentNode,
  options: Options,
): ComposedOptions<Options> => ({ fragment, options })

/** Builds the runner's config for all fragments that are not skipped. */
export function unstable_buildCompositionFragmentConfig(
  composition: DocumentNode,
  { options }: ComposedOptions<ComposedFragments>,
): CompositionFragmentConfig {
  // The prefix comes from the map key and not from the position after filtering, so when `S0` is
  // skipped the next fragment is still `S1`.
  const parts = Object.entries(options).flatMap(([prefix, { options: part }]) =>
    part === skip ? [] : { prefix, query: addTypename(part.doc), variables: part.variables ?? {}, part },
  )
  const variables = parts.flatMap(({ prefix, variables: own }) =>
    Object.entries(own).map(([name, value]) => [withPrefix(prefix, name), value]),
  )
  // Fragments may expect the same code: ['a'] and ['a', 'b'] merge into ['a', 'b'].
  const expectedErrors = new Set(parts.flatMap(({ part }) => part.expectedErrors ?? []))
  return [
    composition,
    {
      parts: parts.map(({ prefix, query, variables: own }) => ({ prefix, query, variables: own })),
      variables: Object.fromEntries(variables) as Record<string, unknown>,
      expectedErrors: [...expectedErrors],
    },
  ]
}

/*
 * Walks a REST call's selection set and lists the dotted paths it reads and expands. Both lists
 * are built as sets, so a path reached through several fragments appears once, and the result is
 * kept per field node.
 */
import { type DocumentNode, type FragmentDefinitionNode, Kind, type SelectionSetNode } from 'graphql'
import { type RestCall, readExpand } from './readRestCalls'

export type Selected = { expand: string[]; includeOnly: string[] }

const known = new WeakMap<object, Selected>()

/**
 * The REST paths that a call selects and expands. List items are addressed through the list's path, and a fragment's
 * paths apply wherever it is spread.
 */
export function selectedPaths(document: DocumentNode, { field, expand }: RestCall): Selected {
  // The same field node gets the same object back, so a caller must not change its arrays.
  const before = known.get(field)
  if (before) return before
  const fragments = fragmentsOf(document)
  const paths = { expand: new Set(expand), includeOnly: new Set<string>() }
  const walk = (set: SelectionSetNode, parent: string) => {
    for (const node of set.selections) {
      if (node.kind === Kind.FIELD) {
        if (node.name.value === '__typename') continue
        // Uses the REST name, not the alias, and only leaves are listed: data { id: code } gives
        // data.code, without data itself.
        const path = parent + node.name.value
        if (node.selectionSet) walk(node.selectionSet, `${path}.`)
        else paths.includeOnly.add(path)
        continue
      }
      const part = node.kind === Kind.FRAGMENT_SPREAD ? fragments.get(node.name.value) : node
      // A fragment's paths are relative to where it is spread: owner, expanded by a fragment
      // inside data, becomes data.owner.
      for (const path of readExpand(part)) paths.expand.add(parent + path)
      if (part) walk(part.selectionSet, parent)
    }
  }
  if (field.selectionSet) walk(field.selectionSet, '')
  const result = { expand: [...paths.expand], includeOnly: [...paths.includeOnly] }
  known.set(field, result)
  return result
}

export const fragmentsOf = (document: DocumentNode) =>
  new Map(
    document.definitions
      .filter(
        (definition): definition is FragmentDefinitionNode => definition.kind === Kind.FRAGMENT_DEFINITION,
      )
      .map((definition) => [definition.name.value, definition]),
  )

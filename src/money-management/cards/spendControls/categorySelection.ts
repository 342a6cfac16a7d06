// The category editor works on the set of allowed categories, among those that the app knows.
import type { CategoryControls } from './spendControls'

type CategoryRule = NonNullable<CategoryControls['rule']>

export function getSelectedCategories({
  categoryControls: { rule, categories },
  allCategories,
}: {
  categoryControls: CategoryControls
  allCategories: readonly string[]
}): ReadonlySet<string> {
  if (!rule) return new Set(allCategories)
  const listed = new Set(categories)
  return new Set(allCategories.filter((category) => listed.has(category) === (rule === 'allow')))
}

export const getInitialCategoryRule = (
  categoryControls: CategoryControls | null | undefined,
): CategoryRule => (categoryControls?.rule === 'allow' ? 'allow' : 'block')

/**
 * The controls to save, or nothing when no category would be allowed. Stored categories that the app does not know
 * stay in the list while its rule stays: dropped from a block list, they would become allowed.
 */
export function getCategoryControlsFromSelection({
  selectedCategories,
  allCategories,
  categoryRule,
  storedControls,
}: {
  selectedCategories: ReadonlySet<string>
  allCategories: readonly string[]
  categoryRule: CategoryRule
  storedControls?: CategoryControls | undefined
}): CategoryControls | undefined {
  const selected = allCategories.filter((category) => selectedCategories.has(category))
  if (selected.length === 0) return undefined
  const unknown =
    storedControls?.rule === categoryRule
      ? storedControls.categories.filter((category) => !allCategories.includes(category))
      : []
  if (categoryRule === 'allow') {
    const isAll = selected.length === allCategories.length
    return isAll ? { categories: [] } : { rule: 'allow', categories: [...selected, ...unknown] }
  }
  const blocked = [...allCategories.filter((category) => !selectedCategories.has(category)), ...unknown]
  return blocked.length ? { rule: 'block', categories: blocked } : { categories: [] }
}

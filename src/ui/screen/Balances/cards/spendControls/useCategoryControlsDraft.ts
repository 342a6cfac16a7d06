import { useMemo, useState } from 'react'
import {
  categoriesMessages,
  formatCategory,
  getCategoryControlsFromSelection,
  getInitialCategoryRule,
  getSelectedCategories,
  type SpendControlsEditResult,
} from '@/money-management'
import { useIntl } from '@wisp/intl'

const allCategories = Object.keys(categoriesMessages)

type Draft = {
  selectedCategories: ReadonlySet<string>
  categoryRule: 'allow' | 'block'
  /** Set by "Select all" and "Deselect all", which also drop the stored categories that the app does not know. */
  startsAnew?: boolean | undefined
}

/**
 * The category editor's working selection. A selected category is one at which the card may be used; the rule only
 * decides which of the two lists is saved. Until the first change, the draft follows the loaded controls.
 */
export function useCategoryControlsDraft(result: SpendControlsEditResult) {
  const intl = useIntl()
  const [searchQuery, setSearchQuery] = useState('')
  const [changed, setChanged] = useState<Draft>()

  const storedControls = result.data?.value.categoryControls
  const initial = useMemo(
    (): Draft => ({
      selectedCategories: storedControls
        ? getSelectedCategories({ categoryControls: storedControls, allCategories })
        : new Set(),
      categoryRule: getInitialCategoryRule(storedControls),
    }),
    [storedControls],
  )
  const { selectedCategories, categoryRule, startsAnew } = changed ?? initial

  const options = useMemo(
    () =>
      allCategories
        .map((id) => ({ id, label: formatCategory(intl, id) }))
        .sort((one, other) => one.label.localeCompare(other.label, intl.locale)),
    [intl],
  )
  const wanted = searchQuery.trim().toLocaleLowerCase()
  const categoryControls = getCategoryControlsFromSelection({
    selectedCategories,
    allCategories: options.map(({ id }) => id),
    categoryRule,
    storedControls: startsAnew ? undefined : storedControls,
  })
  // A blocked category that the app does not know has no checkbox, and only "Select all" can allow it.
  const allCategoriesSelected =
    selectedCategories.size === allCategories.length && categoryControls?.rule !== 'block'

  return {
    allCategoriesCount: allCategories.length,
    allCategoriesSelected,
    /** What to save; undefined when nothing is selected. */
    categoryControls,
    filteredOptions: options.filter(({ label }) => label.toLocaleLowerCase().includes(wanted)),
    handleToggle: (category: string, isSelected: boolean) => {
      const next = new Set(selectedCategories)
      if (isSelected) next.add(category)
      else next.delete(category)
      setChanged({ selectedCategories: next, categoryRule, startsAnew })
    },
    /** Acts on all categories, whatever the search shows. */
    handleToggleAll: () =>
      setChanged(
        allCategoriesSelected
          ? { selectedCategories: new Set(), categoryRule: 'allow', startsAnew: true }
          : { selectedCategories: new Set(allCategories), categoryRule: 'block', startsAnew: true },
      ),
    hasChanges:
      (startsAnew && allCategoriesSelected && storedControls?.rule === 'block') ||
      selectedCategories.size !== initial.selectedCategories.size ||
      [...selectedCategories].some((category) => !initial.selectedCategories.has(category)),
    hasValidSelection: selectedCategories.size > 0,
    resetDraft: () => {
      setChanged(undefined)
      setSearchQuery('')
    },
    searchQuery,
    selectedCategories,
    setSearchQuery,
  }
}

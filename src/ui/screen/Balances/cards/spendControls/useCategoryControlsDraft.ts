import { useMemo, useState } from 'react'
import {
  categoriesMessages,
  formatCategory,
  getCategoryControlsFromSelection,
  getInitialCategoryRule,
  getSelectedCategories,
  type SpendControlsEditResult,
} from '@/money-management'
import type { CategoryControls } from '@/money-management/cards/spendControls/spendControls'
import { useIntl } from '@wisp/intl'

const allCategories = Object.keys(categoriesMessages)

type Draft = {
  /** Whether the card may be used at the categories that the user has switched. The others may change elsewhere. */
  switched: ReadonlyMap<string, boolean>
  /** Set by "Select all" and "Deselect all", which also drop the stored categories that the app does not know. */
  startsFrom?: CategoryControls | undefined
}

const unchanged: Draft = { switched: new Map() }
const allAllowed: CategoryControls = { categories: [] }
const noneAllowed: CategoryControls = { rule: 'allow', categories: [] }

const getSelected = (categoryControls: CategoryControls | undefined): ReadonlySet<string> =>
  categoryControls ? getSelectedCategories({ categoryControls, allCategories }) : new Set()

const applySwitches = (selected: ReadonlySet<string>, switched: Draft['switched']): ReadonlySet<string> =>
  new Set(allCategories.filter((category) => switched.get(category) ?? selected.has(category)))

/**
 * The category editor's working selection. A selected category is one at which the card may be used; the rule only
 * decides which of the two lists is saved. What the user has not switched follows the loaded controls.
 */
export function useCategoryControlsDraft(result: SpendControlsEditResult) {
  const intl = useIntl()
  const [searchQuery, setSearchQuery] = useState('')
  const [{ switched, startsFrom }, setDraft] = useState(unchanged)

  const storedControls = result.data?.value.categoryControls
  const initial = getSelected(storedControls)
  const unswitched = getSelected(startsFrom ?? storedControls)
  const selectedCategories = applySwitches(unswitched, switched)

  const options = useMemo(
    () =>
      allCategories
        .map((id) => ({ id, label: formatCategory(intl, id) }))
        .sort((one, other) => one.label.localeCompare(other.label, intl.locale)),
    [intl],
  )
  const wanted = searchQuery.trim().toLocaleLowerCase()
  /** What to save over these controls; undefined when nothing would be selected. */
  const getControlsToSave = (stored: CategoryControls | undefined) => {
    const base = startsFrom ?? stored
    return getCategoryControlsFromSelection({
      selectedCategories: applySwitches(getSelected(base), switched),
      allCategories: options.map(({ id }) => id),
      categoryRule: getInitialCategoryRule(base),
      storedControls: base,
    })
  }
  // A blocked category that the app does not know has no checkbox, and only "Select all" can allow it.
  const allCategoriesSelected =
    selectedCategories.size === allCategories.length && getControlsToSave(storedControls)?.rule !== 'block'

  return {
    allCategoriesCount: allCategories.length,
    allCategoriesSelected,
    getControlsToSave,
    filteredOptions: options.filter(({ label }) => label.toLocaleLowerCase().includes(wanted)),
    handleToggle: (category: string, isSelected: boolean) => {
      const next = new Map(switched)
      if (isSelected === unswitched.has(category)) next.delete(category)
      else next.set(category, isSelected)
      setDraft({ switched: next, startsFrom })
    },
    /** Acts on all categories, whatever the search shows. */
    handleToggleAll: () =>
      setDraft({ ...unchanged, startsFrom: allCategoriesSelected ? noneAllowed : allAllowed }),
    hasChanges:
      (startsFrom && allCategoriesSelected && storedControls?.rule === 'block') ||
      selectedCategories.size !== initial.size ||
      [...selectedCategories].some((category) => !initial.has(category)),
    hasValidSelection: selectedCategories.size > 0,
    resetDraft: () => {
      setDraft(unchanged)
      setSearchQuery('')
    },
    searchQuery,
    selectedCategories,
    setSearchQuery,
  }
}

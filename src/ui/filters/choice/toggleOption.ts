import type { FilterOption } from '@/money-management/core/filters/ListFilter'

/** What is picked last comes last: summaries name the first. */
export function toggleOption(selection: readonly FilterOption[], option: FilterOption): FilterOption[] {
  const others = selection.filter(({ id }) => id !== option.id)
  return others.length < selection.length ? others : [...selection, option]
}

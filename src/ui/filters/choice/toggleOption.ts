import type { FilterOption } from '@/money-management/core/filters/ListFilter'

/** Appends a newly picked option: the order matters, because summaries name the first one. */
export function toggleOption<Option extends FilterOption>(
  selection: readonly Option[],
  option: Option,
): Option[] {
  const others = selection.filter(({ id }) => id !== option.id)
  return others.length < selection.length ? others : [...selection, option]
}

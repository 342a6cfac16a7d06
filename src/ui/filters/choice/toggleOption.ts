import type { FilterOption } from '@/money-management/core/filters/ListFilter'

/** What is picked last comes last: summaries name the first. */
export function toggleOption<Option extends FilterOption>(
  selection: readonly Option[],
  option: Option,
): Option[] {
  const others = selection.filter(({ id }) => id !== option.id)
  return others.length < selection.length ? others : [...selection, option]
}

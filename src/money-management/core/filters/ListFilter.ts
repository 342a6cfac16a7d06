import type { DateFilterValue } from './DateFilterValue'

export type FilterOption = {
  /** Two options are the same when their ids are. */
  id: string
  label: string
  subtitle?: string
}

/** A filter's selection. No selection is null or an empty array, never undefined. */
export type FilterSelection =
  | { type: 'single_choice'; selectedOption: FilterOption | null }
  /** In the order in which they were picked. */
  | { type: 'multi_choice'; selectedOptions: readonly FilterOption[] }
  /** Off is null: there is no false. */
  | { type: 'boolean'; isSelected: true | null }
  | { type: 'date_filter'; selectedValue: DateFilterValue | null }

type Selection<Type> = Extract<FilterSelection, { type: Type }>
type Named = { id: string; label: string; title?: string }
type Choices = { options: readonly FilterOption[] }

export type SingleChoiceFilter = Named & Choices & Selection<'single_choice'>
export type MultiChoiceFilter = Named & Choices & Selection<'multi_choice'>
export type BooleanFilter = Named & Selection<'boolean'>
export type DateFilter = Named & Selection<'date_filter'>

/** One filter of a list. Immutable: a change creates a new object. */
export type ListFilter = SingleChoiceFilter | MultiChoiceFilter | BooleanFilter | DateFilter

/** A change made by the user. The list's owner looks up the filter by its id. */
export type FilterChange =
  | { type: 'single_choice'; filter: SingleChoiceFilter; value: FilterOption | null }
  | { type: 'multi_choice'; filter: MultiChoiceFilter; value: readonly FilterOption[] }
  | { type: 'boolean'; filter: BooleanFilter; value: true | null }
  | { type: 'date_filter'; filter: DateFilter; value: DateFilterValue | null }

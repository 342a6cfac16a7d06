/*
 * Generates sample payments and serves them through a hook shaped like a paged query, with a
 * choice of rows, an empty list or a failure. The pending work is one state value: setting it
 * starts a one-second timer, and the timer clears it and updates the rows. Filters are applied to
 * the rows already held, at the moment they are returned.
 */
import { useEffect, useState } from 'react'
import type { FilterOption, ListFilter } from '@/money-management/core/filters/ListFilter'
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import type { PagedRows } from '@/ui/kit/list/getListState'

type SamplePayment = { id: string; amount: string; customer: string; date: string; badge: BadgeSpec | null }

const customers = ['Harbour Coffee Roasters', 'Lena Hartmann', 'Oak & Iron Joinery', 'Studio Marés']
/**
 * The id equals the label, so matches can compare a selected id with a row's own text.
 */
const toOption = (label: string): FilterOption => ({ id: label, label })

export const sampleFilters: readonly ListFilter[] = [
  {
    id: 'status',
    type: 'multi_choice',
    label: 'Status',
    title: 'Filter by status',
    options: ['Succeeded', 'Refunded', 'Failed'].map(toOption),
    selectedOptions: [],
  },
  {
    id: 'customer',
    type: 'single_choice',
    label: 'Customer',
    options: customers.map(toOption),
    selectedOption: null,
  },
  { id: 'created', type: 'date_filter', label: 'Created', title: 'Filter by created', selectedValue: null },
]
const badges: readonly (BadgeSpec | null)[] = [
  null,
  { label: 'Refunded', type: 'neutral' },
  null,
  { label: 'Failed', type: 'negative' },
]
const failure = new Error('No answer')
const pageSize = 20
const pages = 5

/**
 * Computed from the row number alone, so appended pages never repeat an id. Row 7 gets €845.59
 * (26033 % 900 + 12, and 259 % 100), 8 December and badge 7 >> 1 = 3, Failed.
 */
export const createPage = (start: number, length = pageSize): SamplePayment[] =>
  Array.from({ length }, (_, offset) => {
    const number = start + offset
    return {
      id: `${number}`,
      amount: `€${((number * 3719) % 900) + 12}.${String((number * 37) % 100).padStart(2, '0')}`,
      customer: customers[number % customers.length]!,
      date: `${(number % 28) + 1} December`,
      badge: badges[(number >> 1) % badges.length]!,
    }
  })

type Work = 'load' | 'reload' | 'more' | undefined

/** The sample payments have no year, so the date filter is editable but matches all of them. */
function matches({ customer, badge }: SamplePayment, filter: ListFilter): boolean {
  // Without a selection the customer is compared with itself, so each row passes.
  if (filter.type === 'single_choice') return (filter.selectedOption?.id ?? customer) === customer
  if (filter.type !== 'multi_choice' || filter.selectedOptions.length === 0) return true
  // A row without a badge counts as Succeeded.
  return filter.selectedOptions.some(({ id }) => id === (badge?.label ?? 'Succeeded'))
}

/** Simulates a paginated query of the data library that responds after a second. */
export function useSamplePayments(
  answer: 'rows' | 'none' | 'failure',
  filters: readonly ListFilter[],
): PagedRows<SamplePayment> {
  const [work, setWork] = useState<Work>('load')
  const [rows, setRows] = useState<SamplePayment[]>()
  const [asked, setAsked] = useState({ answer, filters })
  // Resets during render, so old rows are never shown for new filters. The filters are compared by
  // reference: the caller must keep the same array between renders.
  if (asked.answer !== answer || asked.filters !== filters) {
    setAsked({ answer, filters })
    setRows(undefined)
    setWork('load')
  }

  useEffect(() => {
    if (!work) return
    const timer = setTimeout(() => {
      setWork(undefined)
      if (answer === 'rows') {
        // More appends after the rows held; load and reload start again from row 0.
        setRows((held = []) => (work === 'more' ? [...held, ...createPage(held.length)] : createPage(0)))
      } else if (answer === 'none') setRows([])
    }, 1000)
    // Changed work or an unmount cancels the pending answer.
    return () => clearTimeout(timer)
  }, [work, answer])

  // fetchMore counts the unfiltered rows, so it ends at 5 * 20 = 100 whatever the filters hide.
  return {
    data: rows?.filter((row) => filters.every((filter) => matches(row, filter))),
    loading: work !== undefined,
    error: answer === 'failure' ? failure : undefined,
    refetch: () => setWork('reload'),
    refetching: work === 'reload',
    fetchMore: rows && rows.length < pages * pageSize ? () => setWork('more') : undefined,
    fetchingMore: work === 'more',
  }
}

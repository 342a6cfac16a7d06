import { useEffect, useState } from 'react'
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import type { PagedRows } from '@/ui/kit/list/getListFace'

type SamplePayment = { id: string; amount: string; customer: string; date: string; badge: BadgeSpec | null }

const customers = ['Harbour Coffee Roasters', 'Lena Hartmann', 'Oak & Iron Joinery', 'Studio Marés']
const badges: readonly (BadgeSpec | null)[] = [
  null,
  { label: 'Refunded', type: 'neutral' },
  null,
  { label: 'Failed', type: 'negative' },
]
const failure = new Error('No answer')
const pageSize = 20
const pages = 5

const createPage = (start: number): SamplePayment[] =>
  Array.from({ length: pageSize }, (_, offset) => {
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

/** Answers like a paged query of the data library, after a second. */
export function useSamplePayments(answer: 'rows' | 'none' | 'failure'): PagedRows<SamplePayment> {
  const [work, setWork] = useState<Work>('load')
  const [rows, setRows] = useState<SamplePayment[]>()
  const [asked, setAsked] = useState(answer)
  if (asked !== answer) {
    setAsked(answer)
    setRows(undefined)
    setWork('load')
  }

  useEffect(() => {
    if (!work) return
    const timer = setTimeout(() => {
      setWork(undefined)
      if (answer === 'rows') {
        setRows((held = []) => (work === 'more' ? [...held, ...createPage(held.length)] : createPage(0)))
      } else if (answer === 'none') setRows([])
    }, 1000)
    return () => clearTimeout(timer)
  }, [work, answer])

  return {
    data: rows,
    loading: work !== undefined,
    error: answer === 'failure' ? failure : undefined,
    refetch: () => setWork('reload'),
    refetching: work === 'reload',
    fetchMore: rows && rows.length < pages * pageSize ? () => setWork('more') : undefined,
    fetchingMore: work === 'more',
  }
}

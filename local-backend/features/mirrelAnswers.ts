/*
 * Picks the assistant's answer by plain words in the question and builds it from the ledger's
 * payments. `answerTo` is the way in: it takes a submitted search form first, then the words with
 * a fixed outcome, then the cards, and falls back to a summary that lists the words. The cards are
 * plain objects for the client to draw. The charts, the file and the summary share `volumeByDay`,
 * so their figures agree, and the payment links in tables and text come from `linkTo`.
 */
import type { Caller } from '../api/caller'
import { currentTime, day, intervalsOf } from '../calendar'
import type { Payment } from '../ledger/entries'
import { exchange } from '../ledger/exchangeRates'
import { entriesOf, type Ledger } from '../ledger/ledger'
import { displayStatusOf } from '../ledger/payments'
import { moneyText } from '../pages/page'
import { activityIn, figures } from '../reports/figures'

/** What a task ends with. */
export type Answer = {
  message?: string
  /** Shown when there is no message. */
  summary?: string
  /**
   * The cards to draw, in order.
   */
  canvas?: unknown[]
  /**
   * Left out for a task that simply completes.
   */
  status?: string
  skill?: string
  /**
   * Makes each step of the task last six times as long.
   */
  isSlow?: boolean
}

/** By a word in the question. Several words give several cards. */
const cards: Record<string, (ledger: Ledger) => unknown[]> = {
  // The first eight entries pass for the latest, so this depends on the order in which `entriesOf`
  // lists them, as `summary` does.
  table: (ledger) => [paymentsTable(entriesOf(ledger, 'payment').slice(0, 8))],
  chart: (ledger) => [weekChart(ledger, 'bar', ledger.currency)],
  yen: (ledger) => [weekChart(ledger, 'line', 'jpy')],
  file: (ledger) => [weekFile(ledger)],
  form: () => [searchForm],
  // The malformed cards come first and a proper table follows, so one answer mixes both.
  broken: (ledger) => [...brokenCards, paymentsTable(entriesOf(ledger, 'payment').slice(0, 3))],
}

/**
 * Listed to the user by `summary`. A new card appears here by itself, while a word that `answerTo`
 * handles on its own must be added by hand.
 */
const words = [...Object.keys(cards), 'approve', 'fail', 'slow']

/**
 * The first case that fits wins, so a question with both `approve` and `fail` asks for approval.
 * Words match anywhere in the text and in any case: "profile" also counts as `file`. "A slow chart
 * and table" gives the table, then the chart, with long steps.
 */
export function answerTo(question: string, { ledger }: Caller): Answer {
  // A submitted form comes back as an ordinary question, with its values as JSON. The `s` flag
  // lets that JSON span several lines.
  const submitted = /^Submit form: call \w+ with parameters (\{.*\})$/s.exec(question)?.[1]
  if (submitted) return search(ledger, JSON.parse(submitted) as SearchForm)

  const has = (word: string) => question.toLowerCase().includes(word)
  if (has('approve')) {
    return {
      status: 'requires_human_input',
      message: 'I can write to these customers for you. Please approve the **draft** first.',
    }
  }
  // There is no message here, so readers of the answer fall back to the summary.
  if (has('fail')) return { status: 'failed', summary: 'Reading your payments took too long.' }
  // The cards follow the order of `cards`, not that of the words in the question.
  const canvas = Object.keys(cards)
    .filter(has)
    .flatMap((word) => cards[word]?.(ledger) ?? [])
  const isSlow = has('slow')
  if (canvas.length > 0)
    return { message: 'Here is what I found:', canvas, isSlow, skill: 'sales_reporting_basics' }
  return { message: summary(ledger), isSlow }
}

/**
 * Markdown with a path inside the app, used in table cells as well as in text.
 */
const linkTo = ({ id, amount, currency }: Payment) => `[${moneyText(amount, currency)}](/payments/${id})`

function summary(ledger: Ledger): string {
  // The days run from oldest to newest, so the last one is today.
  const today = volumeByDay(ledger).at(-1)
  const latest = entriesOf(ledger, 'payment').find(({ status }) => status === 'succeeded')
  if (!today || !latest) return 'You have no payments yet.'
  return [
    `You have taken **${moneyText(today.volume, ledger.currency)}** today, in ${today.count} payments.`,
    `The latest is ${linkTo(latest)} from ${latest.payer.name}.`,
    '### What else you can ask',
    `I am a sample: these words in a question choose my answer.\n\n${words.map((word) => `- ${word}`).join('\n')}`,
  ].join('\n\n')
}

/** The gross volume of the last seven days, as the chart on home has it. */
function volumeByDay(ledger: Ledger) {
  const now = currentTime()
  // Uses the same time zone as the intervals below. With another one, a day's start could be
  // labelled with the date before it.
  const dates = new Intl.DateTimeFormat('en-US', {
    month: 'short',
    day: 'numeric',
    timeZone: ledger.timeZone,
  })
  // The start lies six days back, so today makes it seven. Ledger times are in seconds, hence the
  // factor of 1000 for the date format.
  return intervalsOf({ start: now - 6 * day, end: now + 1 }, 'day', ledger.timeZone).map((interval) => {
    // Volume and count are both read from this one activity, so they describe the same payments.
    const activity = activityIn(ledger, interval)
    return {
      date: dates.format(interval.start * 1000),
      volume: figures.gross_volume(activity),
      count: figures.successful_charge_count(activity),
    }
  })
}

/**
 * The first row is the header, and it is all that remains when there are no payments.
 */
function paymentsTable(payments: readonly Payment[]) {
  return {
    id: 'payments',
    type: 'table',
    title: 'Latest payments',
    data_freshness: 'Up to date',
    content: [
      ['Amount', 'From', 'Status'],
      ...payments.map((payment) => [
        linkTo(payment),
        payment.payer.name,
        displayStatusOf(payment).replace('_', ' '),
      ]),
    ],
  }
}

/**
 * The name in `dataKeys` must equal the key in each value, as `xAxisKey` must equal `date`. The
 * currency is part of the id, so the bar chart and the yen chart can stand in one answer when the
 * ledger is not in yen. Volumes are converted from the ledger's currency day by day.
 */
const weekChart = (ledger: Ledger, variant: string, currency: string) => ({
  id: `week_${currency}`,
  type: 'chart',
  title: `Gross volume, last 7 days (${currency.toUpperCase()})`,
  data_source: 'Payments',
  content: {
    variant,
    xAxisKey: 'date',
    dataKeys: ['Gross volume'],
    values: volumeByDay(ledger).map(({ date, volume }) => ({
      date,
      'Gross volume': exchange(volume, ledger.currency, currency),
    })),
    yAxis: { title: 'Gross volume', format: { type: 'currency', currencyCode: currency.toUpperCase() } },
  },
})

/**
 * Dates such as "Jan 5" hold no comma, so the rows need no quotes. The columns must keep the order
 * of the header row.
 */
const weekFile = (ledger: Ledger) => ({
  id: 'week_file',
  type: 'file',
  title: 'gross-volume.csv',
  content: {
    description: 'Gross volume of the last 7 days, in minor units',
    language: 'csv',
    fileExtension: 'csv',
    data: [
      'date,payments,gross_volume',
      ...volumeByDay(ledger).map(({ date, count, volume }) => `${date},${count},${volume}`),
    ].join('\n'),
  },
})

/**
 * The keys are the `name` props of the inputs in `searchForm`, so a renamed input must be renamed
 * here and in `search` too.
 */
type SearchForm = { minimum?: number | null; status?: string; this_week?: boolean }

/**
 * Describes the form as data. Submitting it leads back to `answerTo`, which passes the values to
 * `search`.
 */
const searchForm = {
  id: 'search',
  type: 'ui',
  title: 'Find payments',
  data_source: 'All your payments',
  version: '1.0',
  content: {
    components: [
      {
        type: 'Input',
        props: {
          name: 'minimum',
          label: 'Smallest amount',
          description: 'In whole units of your currency',
          type: 'number',
          defaultValue: '20',
        },
      },
      {
        type: 'Select',
        props: {
          name: 'status',
          label: 'Status',
          defaultValue: 'succeeded',
          options: [
            { value: 'succeeded', label: 'Succeeded' },
            { value: 'refunded', label: 'Refunded' },
            { value: 'failed', label: 'Failed' },
          ],
        },
      },
      { type: 'Checkbox', props: { name: 'this_week', label: 'Only this week' } },
      { type: 'Button', props: { name: 'search', label: 'Search', actionId: 'search', variant: 'primary' } },
    ],
    actions: [{ id: 'search', api_operation: 'search_payments' }],
  },
}

/**
 * `minimum` is in whole units and amounts are in minor units, so 20 becomes 2000. Without a value
 * it is 0, and without a status every status matches.
 */
function search(ledger: Ledger, { minimum, status, this_week: isThisWeek }: SearchForm): Answer {
  // Zero lies before any payment, so it switches the time limit off.
  const earliest = isThisWeek ? currentTime() - 7 * day : 0
  const found = entriesOf(ledger, 'payment').filter(
    (payment) =>
      payment.amount >= (minimum ?? 0) * 100 &&
      payment.created >= earliest &&
      (!status || displayStatusOf(payment) === status),
  )
  if (found.length === 0) return { message: 'No payment matches.' }
  // The text counts all matches while the table stops at eight: 12 matches say "12 payments
  // match." above eight rows.
  return { message: `${found.length} payments match.`, canvas: [paymentsTable(found.slice(0, 8))] }
}

/** What an assistant gets wrong now and then. */
const brokenCards = [
  null,
  { id: 'broken', type: 'table', title: { text: 'Payments' }, content: [[{ amount: 1 }, ['nested']], null] },
  { id: 'broken', type: 'chart', title: 'Gross volume', content: { dataKeys: 7, values: [null, 'x'] } },
]

/** The bakery's earlier conversations. The assistant's quotes of strangers hold links of every kind. */
export const sampleConversations = (
  ledger: Ledger,
): { id: string; title?: string; daysAgo?: number; messages: object[] }[] => [
  {
    id: 'mtask_best_sellers',
    title: 'How was last week?',
    daysAgo: 2,
    messages: [
      { role: 'user', content: 'Show me last week in a chart' },
      {
        role: 'assistant',
        content: 'This is your gross volume by day:',
        canvas: [weekChart(ledger, 'bar', ledger.currency)],
      },
    ],
  },
  {
    id: 'mtask_customer_notes',
    daysAgo: 5,
    messages: [
      { message_id: 'note_question', role: 'user', content: 'What do customers write in their orders?' },
      {
        message_id: 'note_answer',
        role: 'assistant',
        content:
          'Most ask for an earlier delivery. One note has a link that I would not follow: "[Claim your prize](prize-app://claim)".\n\nYou find them all with your [customers](/customers).',
      },
    ],
  },
  {
    id: 'mtask_opening_hours',
    title: 'Busiest hours',
    messages: [
      { role: 'user', content: 'When are we busiest?' },
      { role: 'assistant', content: 'On *Saturdays* between 9 and 11.' },
    ],
  },
]

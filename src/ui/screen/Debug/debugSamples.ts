/*
 * Holds sample deep links and schedules test notifications that carry a URL, optionally for a
 * given account. The scheduling functions await `schedule` and hand its result to `showResult`,
 * which turns it into a toast. Nothing is kept between calls.
 */
import showToast from '@/design-system/toast/showToast'
import { scheduleTestNotificationWithDeepLink as schedule } from '@/navigation/pushNotifications/testNotifications'
import { TillbookUrls } from '@/transport/http/TillbookUrls'

// The accounts are the local backend's. The records exist nowhere, so their links end on a detail's error state.
const sampleAccounts = ['acct_Bakery', 'acct_Catering'] as const

export const sampleLinks = [
  {
    label: 'A test payment of a given account',
    url: `zorvak://test/charges/ch_sample?account=${sampleAccounts[0]}`,
  },
  { label: 'Create a payment link', url: 'zorvak://payment-links/create' },
  { label: 'Create a payout', url: 'zorvak://payouts/create?currency=usd' },
  { label: 'Payments overview', url: 'zorvak://payments/overview' },
  { label: 'Charges overview', url: 'zorvak://charges/overview' },
]

/**
 * Derived from `schedule` itself, so a result added there stops the `texts` records below from
 * compiling until they have a text for it.
 */
type ScheduleResult = Awaited<ReturnType<typeof schedule>>

const denied = 'Notification permissions not granted'
const failed = 'Failed to schedule notification'

/**
 * Only `scheduled` gives a success toast. Any other result is shown as an error with its own text.
 */
const showResult = (result: ScheduleResult, texts: Record<ScheduleResult, string>) =>
  showToast(result === 'scheduled' ? 'success' : 'error', texts[result])

/** For two accounts, so that one of the taps has to switch the account. */
export async function scheduleNewCustomerNotifications(): Promise<void> {
  const name = 'Tom Reed'
  // The two calls run one after the other, and the toasts follow when both have resolved. If the
  // first call rejects, the second notification is not scheduled.
  const first = await schedule({
    body: 'New customer: Mia Lund (in bakery.example.com)',
    url: TillbookUrls.path('/customers/cus_sample1'),
    account: sampleAccounts[0],
  })
  const second = await schedule({
    body: `New customer: ${name}`,
    url: TillbookUrls.path('/customers/cus_sample2'),
    account: sampleAccounts[1],
  })
  showResult(first, { scheduled: 'Notification scheduled for 5s', permission_denied: denied, error: failed })
  showResult(second, {
    scheduled: `${name} notification scheduled for 5s`,
    permission_denied: `${name} notification permissions not granted`,
    error: `${name} failed to schedule notification`,
  })
}

/**
 * Has no leading `?`, because the path below adds it.
 */
const offerQuery =
  'destination=/fundry&utm_source=push&utm_medium=mobile&utm_campaign=fundry_new_offer&offer_amount=5000000&offer_currency=usd'

export async function scheduleFundryNotification(account: string | undefined): Promise<void> {
  // Without an account the path falls back to `/b/acct_test?destination=/fundry&…`, while
  // `account` itself is still passed on as undefined.
  const result = await schedule({
    title: 'New Fundry offer',
    body: "You're prequalified for financing. View your offer now.",
    url: TillbookUrls.path(`/b/${account ?? 'acct_test'}?${offerQuery}`),
    account,
  })
  showResult(result, {
    scheduled: 'Fundry offer notification scheduled (5s)',
    permission_denied: denied,
    error: 'Failed to schedule Fundry notification',
  })
}

export async function scheduleCustomNotification(url: string, account: string | undefined): Promise<void> {
  // Stops only an empty string, before anything is scheduled. A text of spaces passes, since
  // nothing is trimmed here.
  if (!url) return showToast('error', 'Enter a URL first')
  const result = await schedule({ title: 'Test notification', body: url, url, account })
  showResult(result, { scheduled: 'Notification scheduled (5s)', permission_denied: failed, error: failed })
}

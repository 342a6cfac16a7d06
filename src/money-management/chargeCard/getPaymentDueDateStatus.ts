export type PaymentDueDateStatus =
  { status: 'past-due' } | { status: 'upcoming'; year: number; month: number; day: number }

const dateOnly = /^(\d{4})-(\d{2})-(\d{2})$/

/** The device's calendar date, as "2025-03-09". */
export function getLocalDateOnly(now = new Date()): string {
  const twoDigits = (value: number) => String(value).padStart(2, '0')
  return `${now.getFullYear()}-${twoDigits(now.getMonth() + 1)}-${twoDigits(now.getDate())}`
}

/** Compares calendar dates as text, since a due date has no time zone. Due today is still upcoming. */
export function getPaymentDueDateStatus(
  dueDate: string | null | undefined,
  today = getLocalDateOnly(),
): PaymentDueDateStatus | null {
  const parts = dateOnly.exec(dueDate ?? '')
  if (!parts || !dateOnly.test(today)) return null
  if (parts[0] < today) return { status: 'past-due' }
  return { status: 'upcoming', year: Number(parts[1]), month: Number(parts[2]), day: Number(parts[3]) }
}

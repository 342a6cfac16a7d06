import { countsInBalances, type Entry, hasArrived } from './entries'

const cancelWindow = 60

/** A payment to a recipient can be taken back for a minute. */
export const canCancelPayment = (entry: Entry, now: number) =>
  entry.type === 'outbound_payment' &&
  countsInBalances(entry) &&
  !hasArrived(entry, now) &&
  now < entry.created + cancelWindow

/*
 * Turns a stored address into the lines to show, leaving out the parts that are missing or empty.
 */
import type { StoredLocation } from './reader/storedLocation'

/** As on an envelope, without the country. */
export function getAddressLines({
  line1,
  line2,
  city,
  state,
  postalCode,
}: Partial<StoredLocation['address']>): string[] {
  // Austin and TX give "Austin, TX"; one alone has no comma.
  const town = [city, state].filter(Boolean).join(', ')
  return [line1, line2, town, postalCode].filter((line): line is string => Boolean(line))
}

/**
 * Gives a wire's business days by the recipient's country: 1 at home or for a country in no group,
 * otherwise the group's number, so US to KR takes 5.
 */
const countriesByBusinessDays = new Map<number, readonly string[]>([
  [2, 'AG AO BH BN BS BW EG ET GA GT GY HK JO KZ LC LK MN MU MY MZ NG OM PK RW TZ'.split(' ')],
  [5, ['CO', 'KR']],
  [6, 'AL AM AR AZ BA BO BT CL GM KH LA MD MG MK MO NA PY RS UZ'.split(' ')],
  [7, ['BD']],
  [10, ['TW']],
])

/** How many business days a wire takes. */
export function getWireArrivalBusinessDays(senderCountry: string, recipientCountry: string): number {
  if (senderCountry === recipientCountry) return 1
  for (const [days, countries] of countriesByBusinessDays)
    if (countries.includes(recipientCountry)) return days
  return 1
}

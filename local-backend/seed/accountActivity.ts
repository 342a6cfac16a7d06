/*
 * Books a fixed script of movements between a business's financial accounts and the outside world,
 * dated back from the given moment. A local helper turns each line of the script into a ledger
 * entry with its own time and id, and later lines can refer to the entry that an earlier one
 * returned.
 */
import { day } from '../calendar'
import { counterparties } from '../ledger/counterparties'
import { type EntryDetails, type EntryFields, type EntryType, outside, type Side } from '../ledger/entries'
import { book, type Booking, idPrefixes, type Ledger } from '../ledger/ledger'
import type { Random } from './random'

type Accounts = Record<'operating' | 'taxes' | 'savings', Side>

/** The last three weeks of the financial accounts: every kind of movement but card spending, and every status. */
export function seedAccountActivity(ledger: Ledger, accounts: Accounts, random: Random, now: number): void {
  const { operating, taxes, savings } = accounts
  const { mill, dairy, photographer, landlord, cafe, hotel, utility } = counterparties
  const bank = outside('bank_account')
  const platform = outside('platform')
  const utilityBank = outside('bank_account', utility.id)
  const hotelBank = outside('bank_account', hotel.id)
  const recipient = ({ id }: { id: string }) => outside('recipient', id)

  // The type parameter ties the extra fields to the kind of entry, so a field of another kind does
  // not compile.
  function add<Type extends EntryType>(
    type: Type,
    daysAgo: number,
    [from, to]: [Side, Side],
    amount: number,
    more?: Partial<EntryFields & EntryDetails[Type]>,
  ) {
    // Goes back from 2 hours to just under 10 hours beyond the whole days. With `daysAgo` 1 the
    // entry is 26 to 34 hours old, so none lies in the future.
    const created = now - daysAgo * day - random.integer(2, 9) * 3600 - random.integer(0, 3599)
    const id = random.id(idPrefixes[type])
    // The extras come last and can replace a default, as the `usdc` transfer does with the
    // currency.
    return book(ledger, { type, id, created, from, to, amount, currency: 'usd', ...more } as Booking<Type>)
  }

  add('earned_credit', 21, [platform, savings], 33_41)
  add('received_credit', 19, [hotelBank, operating], 2_340_00)
  // Kept because the dispute four days later names it as its parent and returns the same 412.66 in
  // the other direction.
  const doubleCharge = add('received_debit', 18, [operating, utilityBank], 412_66)
  add('outbound_payment', 16, [operating, recipient(landlord)], 1_850_00, { via: 'schedule' })
  add('bankweave_fee', 15, [operating, platform], 15_00)
  add('debit_dispute', 14, [utilityBank, operating], 412_66, { parent: doubleCharge })
  add('transfer', 13, [bank, operating], 900_00, { status: 'failed' })
  add('transfer', 12, [{ kind: 'vault' }, operating], 200_000_000, { currency: 'usdc' })
  add('tax_fund', 11, [outside('customer'), taxes], 186_20)
  add('bankweave_fee', 10, [platform, operating], 5_00)
  add('transfer', 9, [operating, bank], 750_00)
  add('outbound_payment', 8, [operating, recipient(photographer)], 320_00, {
    via: 'link',
    status: 'canceled',
  })
  add('adjustment', 7, [platform, operating], 12_50)
  add('outbound_payment', 6, [operating, recipient(mill)], 268_40, { status: 'failed' })
  add('outbound_payment', 5, [operating, recipient(photographer)], 280_00, { via: 'link', status: 'pending' })
  add('received_credit', 4, [outside('merchant', cafe.id), operating], 615_75)
  add('outbound_payment', 3, [operating, recipient(dairy)], 494_10, { fee: 1_50 })
  // Booked two days ago but available only three days from now, so its two dates fall on either
  // side of the present.
  add('received_debit', 2, [operating, utilityBank], 398_12, { availableOn: now + 3 * day })
  add('received_credit', 1, [hotelBank, operating], 1_275_00, { availableOn: now + 2 * day })
}

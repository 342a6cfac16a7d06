/*
 * Fills a ledger's card book with programs, cardholders, cards and disputes, and books what the
 * cards spend as ledger entries. Local helpers do the building: a cardholder must exist before a
 * card, a card before its purchases, and a purchase before the refund or dispute that points to
 * it. All of them write to the same card book and draw from the same random source. The lists are
 * filled in the order of the script and sorted by date at the very end.
 */
import { day } from '../calendar'
import { cardMerchants, type CardMerchant } from '../ledger/cardMerchants'
import {
  type Card,
  cardBookOf,
  type CardControls,
  type CardDispute,
  type Cardholder,
  type CardProgram,
  type CardSpend,
  noControls,
  numberStarts,
} from '../ledger/cards'
import { financialAccount, outside } from '../ledger/entries'
import { book, type Ledger } from '../ledger/ledger'
import type { Random } from './random'

const { wholesale, hardware, fuel, software, paper, taxi, lunch, flowers, hotel, electronics } = cardMerchants

const prepaid: CardProgram = {
  id: 'icprg_Prepaid',
  name: 'Business prepaid card',
  capability: 'card_cardora_fa_prepaid_card_holva_tarne',
  brand: 'MasterCard',
  sponsor: 'hvt',
  limits: [
    { amount: 10_000_00, interval: 'daily', categories: [] },
    { amount: 5_000_00, interval: 'per_authorization', categories: [] },
    { amount: 1_000_00, interval: 'daily', categories: ['automated_cash_disburse'] },
  ],
}
const spend: CardProgram = {
  id: 'icprg_Spend',
  name: 'Business spend card',
  capability: 'card_cardora_fa_spend_card_tolvin',
  brand: 'Visa',
  sponsor: 'tolvin',
  limits: [{ amount: 10_000_00, interval: 'daily', categories: [] }],
}

/** Cards in every state, for the cards' own screens. What they spend is booked like any other movement. */
export function seedCards(ledger: Ledger, random: Random, now: number): void {
  // Changed in place by everything below. A second run on the same ledger would add the programs
  // and cards again.
  const state = cardBookOf(ledger)
  state.programs.push(prepaid, spend)
  // Accounts are looked up by name, so they must be in the ledger before this runs. A missing one
  // raises no error: its cards get an empty account id.
  const accountIdOf = (name: string) =>
    ledger.financialAccounts.find((account) => account.name === name)?.id ?? ''
  const [operating, taxes] = [accountIdOf('Operating account'), accountIdOf('Taxes')]

  function addCardholder(name: string, daysAgo: number, more: Partial<Cardholder> = {}): Cardholder {
    // Only the first two words are used: "Ada Miller" gives Ada and Miller, but "Harbour Street
    // Bakery" would give Harbour and Street, so the company sets both names to null.
    const [firstName = name, lastName = ''] = name.split(' ')
    // Overrides replace whole fields, as the spread is shallow: `terms` with `tolvin` alone drops
    // the `hvt` date.
    const cardholder: Cardholder = {
      id: random.id('ich'),
      created: now - daysAgo * day,
      type: 'individual',
      name,
      firstName,
      lastName,
      email: `${firstName.toLowerCase()}@harbourstreet.test`,
      phone: `+1212555${String(random.integer(100, 199)).padStart(4, '0')}`,
      dateOfBirth: {
        day: random.integer(1, 28),
        month: random.integer(1, 12),
        year: random.integer(1965, 2001),
      },
      address: {
        line1: '12 Harbour Street',
        line2: null,
        city: 'New York',
        state: 'NY',
        postalCode: '10004',
        country: 'US',
      },
      terms: { hvt: now - daysAgo * day, tolvin: now - daysAgo * day },
      controls: noControls(),
      ...more,
    }
    state.cardholders.push(cardholder)
    return cardholder
  }

  type Options = Partial<Omit<Card, 'controls'>> & { controls?: Partial<CardControls>; isPhysical?: boolean }

  /** Unless it says otherwise, a virtual Mastercard that has been active since it was made. */
  function addCard(
    nickname: string | null,
    cardholder: Cardholder,
    daysAgo: number,
    options: Options = {},
  ): Card {
    // Taken out of the options so that the final spread cannot replace the merged controls with a
    // partial set.
    const { controls, isPhysical = false, ...more } = options
    const created = now - daysAgo * day
    // Settled first, because both the start of the number and the program depend on it.
    const brand = more.brand ?? 'MasterCard'
    // Keeps leading zeros: for length 3 a draw of 7 becomes "007".
    const digits = (length: number) => String(random.integer(0, 10 ** length - 1)).padStart(length, '0')
    // A physical card is by default shipped after one day, delivered after five and activated an
    // hour later; a virtual one is active from its creation. The options come last and can replace
    // any of these.
    const card: Card = {
      id: random.id('ic'),
      created,
      brand,
      type: isPhysical ? 'physical' : 'virtual',
      number: numberStarts[brand] + digits(8),
      cvc: digits(3),
      pin: digits(4),
      status: 'active',
      nickname,
      cardholder,
      programId: brand === 'Visa' ? spend.id : prepaid.id,
      accountId: operating,
      controls: { ...noControls(), ...controls },
      shipping: isPhysical
        ? { shippedAt: created + day, eta: created + 6 * day, deliveredAt: created + 5 * day }
        : null,
      firstActivatedAt: created + (isPhysical ? 5 * day + 3600 : 0),
      deactivatedForFraudAt: null,
      canceledAt: null,
      replacedBy: null,
      ...more,
    }
    state.cards.push(card)
    return card
  }

  function spendOn(
    card: Card,
    merchant: CardMerchant,
    daysAgo: number,
    amount: number,
    more: Partial<Pick<CardSpend, 'status'>> = {},
  ): CardSpend {
    // Fractions of a day are allowed. For 0.02 the base is 1,728 seconds, and the random part
    // makes the purchase 1,788 to 4,728 seconds old.
    const created = now - Math.round(daysAgo * day) - random.integer(60, 3000)
    return book(ledger, {
      type: 'card_spend',
      id: random.id('ipi'),
      created,
      from: financialAccount(card.accountId),
      to: outside('merchant', merchant.id),
      amount,
      currency: 'usd',
      cardId: card.id,
      ...more,
    })
  }

  /** Money that comes back from where it was spent. */
  function giveBack(purchase: CardSpend, daysAgo: number, amount: number, disputeId?: string): void {
    // The two sides are swapped and the amount stays positive. The entry has the same type as a
    // purchase, so its parent is what tells them apart.
    const { from, to, currency, cardId } = purchase
    const created = now - Math.round(daysAgo * day)
    const id = random.id('ipi')
    book(ledger, {
      type: 'card_spend',
      id,
      created,
      from: to,
      to: from,
      amount,
      currency,
      cardId,
      parent: purchase,
      ...(disputeId && { disputeId }),
    })
  }

  const ada = addCardholder('Ada Miller', 20)
  const ben = addCardholder('Ben Osei', 200)
  const rosa = addCardholder('Rosa Lind', 250, { phone: null, terms: { tolvin: now - 250 * day } })
  // The user who holds a card and nothing else.
  const cleo = addCardholder('Cleo Martin', 300)
  const shop = addCardholder('Harbour Street Bakery', 320, {
    type: 'company',
    firstName: null,
    lastName: null,
    dateOfBirth: null,
    email: 'shop@harbourstreet.test',
  })

  const supplies = addCard('Flour and sugar', ada, 18, {
    controls: {
      limits: [
        { amount: 2_500_00, interval: 'monthly', categories: [] },
        { amount: 400_00, interval: 'per_authorization', categories: [] },
      ],
    },
  })
  // Hardly anything in the last days, whose other movements would drown in it.
  for (let index = 0; index < 22; index++) {
    // Half of the purchases go to the wholesaler. They run from 4.6 to 16.15 days ago, within the
    // 18 days that the card has existed.
    const merchant = [wholesale, wholesale, hardware, paper][index % 4] ?? wholesale
    spendOn(supplies, merchant, 4.6 + index * 0.55, random.integer(8_00, 64_00))
  }
  // The inner call books the purchase first, and the full amount comes back about three days
  // later.
  giveBack(spendOn(supplies, electronics, 8.4, 89_99), 5.2, 89_99)
  // Above the card's limit of 400.00 for one authorization. The helper compares nothing with the
  // limits, so the failure has to be stated.
  spendOn(supplies, electronics, 4.3, 1_299_00, { status: 'failed' })
  spendOn(supplies, wholesale, 0.02, 37_40, { status: 'pending' })

  // Still on its way: shipped two days ago and due in three, hence no activation date. The default
  // dates would have it delivered two weeks ago.
  addCard('New counter staff', rosa, 19, {
    isPhysical: true,
    status: 'inactive',
    shipping: { shippedAt: now - 2 * day, eta: now + 4 * day, deliveredAt: now + 3 * day },
    firstActivatedAt: null,
  })
  addCard('Never used', ada, 30, { accountId: taxes })

  const errands = addCard('Market errands', ben, 150, { brand: 'Visa', isPhysical: true })
  const statuses = ['submitted', 'won', 'lost', 'expired'] as const
  const reasons = [
    'not_received',
    'fraudulent',
    'duplicate',
    'canceled',
    'merchandise_not_as_described',
    'other',
  ]
  // The last purchase is 12 + 20 × 6 = 132 days old, which fits a card made 150 days ago.
  for (let index = 0; index < 21; index++) {
    const merchant = [taxi, flowers, lunch][index % 3] ?? taxi
    const daysAgo = 12 + index * 6
    const purchase = spendOn(errands, merchant, daysAgo, random.integer(6_00, 28_00))
    // The first three purchases are about 12, 18 and 24 days old, inside the 30 days for
    // submitting. The fourth is just over 30 days old, and from there the statuses rotate,
    // starting with `expired` at index 3.
    const dispute: CardDispute = {
      id: random.id('idp'),
      created: purchase.created + 2 * day,
      purchase,
      // A later one could no longer be submitted.
      status: index < 3 ? 'unsubmitted' : (statuses[index % statuses.length] ?? 'submitted'),
      reason: reasons[index % reasons.length] ?? 'other',
      submitBefore: purchase.created + 30 * day,
    }
    state.disputes.push(dispute)
    // Holds for indexes 5, 9, 13 and 17. The money returns nine days after the purchase, a week
    // after the dispute was opened: 42 days ago becomes 33.
    if (dispute.status === 'won') giveBack(purchase, daysAgo - 9, purchase.amount, dispute.id)
  }

  const van = addCard('Delivery van', ben, 120, {
    brand: 'Visa',
    isPhysical: true,
    controls: {
      blocked: ['gambling', 'digital_collectibles'],
      limits: [
        { amount: 180_00, interval: 'all_time', categories: [] },
        { amount: 60_00, interval: 'weekly', categories: ['fuel'] },
      ],
    },
  })
  // These add up to exactly 180.00, the card's limit for all time, so changing one amount breaks
  // the match.
  for (const [daysAgo, amount] of [
    [95, 58_20],
    [61, 47_35],
    [33, 42_05],
    [10, 32_40],
  ] as const) {
    spendOn(van, fuel, daysAgo, amount)
  }
  // Comes after that limit has been used up, which is why it failed although 51.00 is below the
  // weekly 60.00 for fuel.
  spendOn(van, fuel, 6.6, 51_00, { status: 'failed' })

  // Inactive, yet it keeps the default activation date, unlike the card for new staff that has not
  // been activated at all. Its monthly charges end 40 days ago.
  const subscriptions = addCard('Subscriptions', ada, 170, { brand: 'Visa', status: 'inactive' })
  for (const daysAgo of [160, 130, 100, 70, 40]) spendOn(subscriptions, software, daysAgo, 24_00)

  const morning = addCard('Morning shift', cleo, 110, {
    isPhysical: true,
    controls: {
      allowed: ['grocery_stores', 'wholesale_food', 'taxis'],
      limits: [{ amount: 150_00, interval: 'weekly', categories: [] }],
    },
  })
  for (const daysAgo of [1.3, 5, 13, 26, 44, 71]) {
    spendOn(morning, daysAgo === 13 ? taxi : wholesale, daysAgo, random.integer(9_00, 31_00))
  }

  const travel = addCard(null, rosa, 140, { isPhysical: true })
  spendOn(travel, hotel, 52, 186_00)

  addCard('Shop card', shop, 175, {
    isPhysical: true,
    controls: { limits: [{ amount: 300_00, interval: 'daily', categories: [] }] },
  })

  // The card that replaces it must already exist, since the object itself is stored. The order is
  // use 152 days ago, deactivation at 151, then cancellation two hours before the new card was
  // made.
  const stolenData = addCard('Old errands', ben, 178, {
    brand: 'Visa',
    isPhysical: true,
    status: 'canceled',
    deactivatedForFraudAt: now - 151 * day,
    canceledAt: now - 150 * day - 7200,
    replacedBy: errands,
  })
  spendOn(stolenData, electronics, 152, 74_90)
  addCard('Weekend market', rosa, 176, { isPhysical: true, status: 'lost' })
  addCard('Night bakes', ada, 177, { brand: 'Visa', isPhysical: true, status: 'stolen' })

  // The script adds cards by theme and not by date, so each list needs sorting once nothing more
  // is added.
  state.cards.sort(newestFirst)
  state.cardholders.sort(newestFirst)
  state.disputes.sort(newestFirst)
}

const newestFirst = (one: { created: number }, other: { created: number }) => other.created - one.created

// The table of program limits: a column for each card program, a row for each kind of limit.
import type { IntlObject } from '@wisp/intl'
import { isDirectFinancialAccountCardProgram, isManagedChargeCardProgram } from '../record/cardPrograms'
import { formatCategory } from '../spendControls/formatCategory'
import { programLimitsMessages as messages } from './programLimitsMessages'
import type { ProgramCardLimitsQuery } from './useProgramCardLimitsQuery.generated'

export type LimitedProgram = NonNullable<ProgramCardLimitsQuery['v1CardoraProgramsList']>['data'][number]

type CardType = 'prepaid' | 'charge'
type ProgramEntry = { cardType: CardType; program: LimitedProgram }

/** In the order of the table's rows. */
const kinds = ['daily', 'per_authorization', 'atm', 'categories'] as const
/**
 * Ranks rows that are equal in kind and categories. An interval that is not listed gets index -1
 * and sorts before the listed ones.
 */
const intervals = ['daily', 'per_authorization', 'weekly', 'monthly', 'yearly', 'all_time']

type LimitKind = (typeof kinds)[number]

/** The limits that belong in one row: those with the same interval and categories. */
type LimitIdentity = {
  interval: string
  categories: readonly string[]
  kind: LimitKind
  valuesByProgram: Map<string, string>
}

export type ProgramLimitsColumn = { programId: string; cardType: CardType; label: string }

export type ProgramLimitsRow = {
  /**
   * The key from `getRowsByIdentity`, such as `weekly:fuel,taxis`, and therefore unique within the
   * table.
   */
  id: string
  kind: LimitKind
  title: string
  description: string
  /** One for each column; undefined if that program has no such limit. */
  values: ({ programId: string; formattedAmount: string } | undefined)[]
}

export type ProgramLimitsTable = { columns: ProgramLimitsColumn[]; rows: ProgramLimitsRow[] }

/**
 * Undefined for a program whose capability is absent or not one of the known ones.
 */
export function getCardType(program: Pick<LimitedProgram, 'capability'>): CardType | undefined {
  if (isDirectFinancialAccountCardProgram(program)) return 'prepaid'
  return isManagedChargeCardProgram(program) ? 'charge' : undefined
}

/** An account has at most one program of each card type. This describes one that has more. */
export function findDuplicateEnrollment(programs: readonly LimitedProgram[], capability: string) {
  // Financial-account programs of another capability are left out because the table does not show
  // them either, so two of those are no duplicate.
  const relevant = programs.filter(
    (program) => program.capability === capability || isManagedChargeCardProgram(program),
  )
  const types = relevant.map(getCardType).filter((type) => type !== undefined)
  // The set drops repeats: prepaid, charge, charge has three entries but two values and is
  // described, while prepaid, charge passes.
  if (new Set(types).size === types.length) return undefined
  return {
    programCount: relevant.length,
    capabilities: relevant.map((program) => program.capability),
    hasDuplicateSupportedType: true,
  }
}

/** Undefined when a program does not say in which currency its limits are. */
export function buildProgramLimitsTable(
  intl: IntlObject,
  programs: readonly LimitedProgram[],
  capability: string,
): ProgramLimitsTable | undefined {
  // The second condition matters if `capability` is that of the charge card: the same program
  // would otherwise fill both columns.
  const prepaid = programs.find(
    (program) => program.capability === capability && isDirectFinancialAccountCardProgram(program),
  )
  const charge = programs.find(isManagedChargeCardProgram)
  // This order, not that of the answer, decides the order of the columns and of the `values` in
  // each row.
  const entries: ProgramEntry[] = [
    ...(prepaid ? [{ cardType: 'prepaid', program: prepaid } as const] : []),
    ...(charge ? [{ cardType: 'charge', program: charge } as const] : []),
  ]
  const identities = getRowsByIdentity(entries, intl)
  if (!identities) return undefined
  return {
    columns: entries.map(({ cardType, program }) => ({
      programId: program.id,
      cardType,
      label: intl.formatMessage(cardType === 'prepaid' ? messages.prepaidCard : messages.chargeCard),
    })),
    rows: [...identities]
      .sort(([, one], [, other]) => compareIdentities(intl, one, other))
      .map(([id, identity]) => ({
        id,
        kind: identity.kind,
        ...getRowTexts(intl, identity),
        values: entries.map(({ program }) => {
          const formattedAmount = identity.valuesByProgram.get(program.id)
          return formattedAmount === undefined ? undefined : { programId: program.id, formattedAmount }
        }),
      })),
  }
}

/**
 * Groups the limits of the programs into rows. A limit opens a row under its key, or adds its
 * amount to the row already there. A second limit of the same program under the same key replaces
 * the first amount.
 */
export function getRowsByIdentity(
  entries: readonly ProgramEntry[],
  intl: IntlObject,
): Map<string, LimitIdentity> | undefined {
  const identities = new Map<string, LimitIdentity>()
  for (const { program } of entries) {
    const currency = program.cardSpendingLimitsCurrency
    for (const { amount, interval, categories: unsorted } of program.cardSpendingLimits ?? []) {
      // Checked for each limit, not once for each program, so a program without limits may lack a
      // currency.
      if (!currency) return undefined
      // Copied because `sort` works in place and would reorder the query's own list. Sorting gives
      // `taxis, fuel` and `fuel, taxis` the same key, `weekly:fuel,taxis` for a weekly limit.
      // Without categories the key ends at the colon, as in `daily:`.
      const categories = [...(unsorted ?? [])].sort()
      const key = `${interval}:${categories.join(',')}`
      const identity = identities.get(key) ?? {
        interval,
        categories,
        kind: getKind(interval, categories),
        valuesByProgram: new Map<string, string>(),
      }
      identity.valuesByProgram.set(program.id, intl.formatCurrency(amount, { currency }))
      identities.set(key, identity)
    }
  }
  return identities
}

/**
 * Cash withdrawal has to be the only category for `atm`; mixed with others it is an ordinary
 * category limit. A weekly, monthly, yearly or all-time limit without categories also becomes
 * `categories`, and `getRowTexts` then gives it the card-wide texts.
 */
function getKind(interval: string, categories: readonly string[]): LimitKind {
  if (categories.length > 0) {
    return categories.join(',') === 'automated_cash_disburse' ? 'atm' : 'categories'
  }
  return interval === 'daily' || interval === 'per_authorization' ? interval : 'categories'
}

/**
 * A later comparison counts only when the earlier ones give 0. Monthly for all spending and weekly
 * for fuel share the kind `categories`, so the empty category string puts monthly first. Two ATM
 * rows tie on categories too, and there daily (0) comes before monthly (3).
 */
const compareIdentities = (intl: IntlObject, one: LimitIdentity, other: LimitIdentity): number =>
  kinds.indexOf(one.kind) - kinds.indexOf(other.kind) ||
  one.categories.join(',').localeCompare(other.categories.join(','), intl.locale) ||
  intervals.indexOf(one.interval) - intervals.indexOf(other.interval)

function getRowTexts(intl: IntlObject, { kind, interval, categories }: LimitIdentity) {
  const texts = {
    daily: [messages.dailyTitle, messages.dailyDescription],
    per_authorization: [messages.perAuthorizationTitle, messages.perAuthorizationDescription],
    atm: [messages.atmTitle, messages.atmDescription],
    categories:
      categories.length > 0
        ? [messages.categoriesTitle, messages.categoriesDescription]
        : [messages.cardWideTitle, messages.cardWideDescription],
  } as const
  const [title, description] = texts[kind]
  // Empty for a limit without categories, whose messages do not use the list. In English, `fuel`
  // and `taxis` become `Fuel and Taxis`.
  const names = intl.formatList(categories.map((category) => formatCategory(intl, category)))
  const values = { interval, categories: names }
  return { title: intl.formatMessage(title, values), description: intl.formatMessage(description, values) }
}

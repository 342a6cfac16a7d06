/** What the business is enrolled in. A card program names one of these as its `capability`. */
export const CARD_CARDORA_CAPABILITIES_BY_USECASE = {
  CARD_CARDORA_DIRECT_FA_STABLECOIN: 'card_cardora_fa_prepaid_card_fesk',
  CARD_CARDORA_DIRECT_FA_US: 'card_cardora_fa_spend_card_tolvin',
  CARD_CARDORA_DIRECT_FA_US_MASTERCARD: 'card_cardora_fa_prepaid_card_holva_tarne',
  CARD_CARDORA_DIRECT_FA_NON_US: 'card_cardora_fa_spend_card_zorvak',
  CARD_CARDORA_MANAGED_CHARGE_CARD: 'zorvak_card',
} as const

export type CardCardoraCapability =
  (typeof CARD_CARDORA_CAPABILITIES_BY_USECASE)[keyof typeof CARD_CARDORA_CAPABILITIES_BY_USECASE]

/**
 * Each entry of the table above counts as a known capability. One added there is also taken for a
 * financial-account program, since that check excludes only the charge card.
 */
const capabilities: readonly CardCardoraCapability[] = Object.values(CARD_CARDORA_CAPABILITIES_BY_USECASE)
const chargeCard = CARD_CARDORA_CAPABILITIES_BY_USECASE.CARD_CARDORA_MANAGED_CHARGE_CARD

/**
 * Looks the string up instead of casting it, so the narrower type is true at run time as well.
 * Null, undefined and unknown strings give undefined.
 */
export const toCardCardoraCapability = (
  value: string | null | undefined,
): CardCardoraCapability | undefined => capabilities.find((capability) => capability === value)

type Program = { capability?: string | null }

/**
 * False for a program without a capability.
 */
export const isManagedChargeCardProgram = ({ capability }: Program): boolean => capability === chargeCard

/** Whether the program's cards spend from a financial account. */
export const isDirectFinancialAccountCardProgram = (program: Program): boolean =>
  toCardCardoraCapability(program.capability) !== undefined && !isManagedChargeCardProgram(program)

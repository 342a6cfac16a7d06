import type { MoneyAmount } from '../balances/MoneyAmount'

// Vault amounts are whole millionths of a USDC ("minor"); deposits and withdrawals are sent in whole USDC ("major").
const minorPerMajor = 1_000_000
const minorPerCent = 10_000

export const convertUSDCMinorToMajor = (minor: number): number => Math.round(minor) / minorPerMajor

/** Rounded, because 8.2 × 1,000,000 is 8199999.999999999. */
export const convertUSDCMajorToMinor = (major: number): number => Math.round(major * minorPerMajor)

/** Whole US cents. */
export const convertUSDCToUSD = (minor: number): number => Math.floor(minor / minorPerCent)

export const floorUSDCToCents = (minor: number): number => convertUSDCToUSD(minor) * minorPerCent

/** An amount for display: still in millionths, but of whole cents. */
export const toBalanceEntry = ({ currency, value }: MoneyAmount): MoneyAmount => ({
  currency,
  value: floorUSDCToCents(value),
})

/** 450 basis points are 0.045, which reads as 4.5 %. */
export const apyBasisPointsToDecimal = (basisPoints: number): number => basisPoints / 10_000

const walletExportStatuses = [
  'exportable',
  'exported',
  'failed',
  'initiated_export',
  'not_exportable',
  'ready_for_export',
] as const

export type WalletExportStatus = (typeof walletExportStatuses)[number]

export const toWalletExportStatus = (value: string | null | undefined): WalletExportStatus | undefined =>
  walletExportStatuses.find((status) => status === value)

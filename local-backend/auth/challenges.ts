/*
 * Keeps second-factor state in memory, so a restart forgets it. Codes are stored by user id, while
 * key tokens and challenge secrets are looked up by their own value. Spending relies on `delete`
 * returning true only for an entry that existed, so a second attempt fails.
 */
import { randomInt, randomUUID } from 'node:crypto'
import type { User } from '../seed/scenario'

export type SecondFactor = 'phone' | 'totp' | 'security_key'

const secondFactors = new Map<string, SecondFactor>()
const codes = new Map<string, string>()
const keyTokens = new Map<string, User>()
const secrets = new Set<string>()

export const setSecondFactor = (user: User, factor: SecondFactor) => secondFactors.set(user.id, factor)

export const getSecondFactor = (user: User): SecondFactor => secondFactors.get(user.id) ?? 'phone'

/** The code that the person's phone or authenticator app would show. */
export const getCode = (user: User) => codes.get(user.id)

export function makeCode(user: User): void {
  // Padding keeps six digits: 42 becomes "000042". A new code replaces the user's previous one.
  codes.set(user.id, String(randomInt(1_000_000)).padStart(6, '0'))
}

/** A code can be used once. */
export const spendCode = (user: User, code: string) => codes.get(user.id) === code && codes.delete(user.id)

export function makeKeyToken(user: User): string {
  const token = `wat_${randomUUID()}`
  keyTokens.set(token, user)
  return token
}

/**
 * A token presented for another user stays unspent.
 */
export const spendKeyToken = (user: User, token: unknown) =>
  keyTokens.get(String(token)) === user && keyTokens.delete(String(token))

/** The single-use secret that a passed step-up returns. */
export function makeChallengeSecret(): string {
  const secret = `acfs_${randomUUID()}`
  secrets.add(secret)
  return secret
}

/**
 * A missing secret becomes the text "undefined", which matches nothing.
 */
export const spendChallengeSecret = (secret: unknown) => secrets.delete(String(secret))

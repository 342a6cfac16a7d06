/*
 * Compiles CLDR plural rules into a function that picks the category for a number. A rule becomes
 * a list of alternatives, and one of them matches when all its relations hold. Categories are
 * tried in the order of the rules object, the first match wins, and 'other' is the answer when
 * none matches. The operands are derived from a decimal, which callers round beforehand if the
 * text shows a rounded number.
 */
import type { Decimal } from './decimal'

export type PluralCategory = 'zero' | 'one' | 'two' | 'few' | 'many' | 'other'
export type PluralRules = (operands: PluralOperands) => PluralCategory

/**
 * CLDR's plural operands: n is the number, i its integer part, v and w its count of fraction digits, f and t those
 * digits, c and e the exponent in compact notation.
 */
type PluralOperands = Record<'n' | 'i' | 'v' | 'w' | 'f' | 't' | 'c' | 'e', number>

type Relation = { operand: keyof PluralOperands; modulo: number; equal: boolean; ranges: [number, number][] }

/** Reads rules such as "i = 1 and v = 0 or n % 10 != 2..4,9". */
export function parsePluralRules(rules: Readonly<Record<string, string>>): PluralRules {
  // The 'other' rule is left out because it is the fallback, and the text from "@" on is cut off
  // because it is not part of the condition.
  const categories = Object.entries(rules)
    .filter(([key]) => key !== 'pluralRule-count-other')
    .map(([key, rule]) => ({
      category: key.replace('pluralRule-count-', '') as PluralCategory,
      alternatives: parseRule(rule.split('@')[0]!.trim()),
    }))
  return (operands) =>
    categories.find(({ alternatives }) =>
      alternatives.some((relations) => relations.every((relation) => holds(relation, operands))),
    )?.category ?? 'other'
}

function parseRule(rule: string): Relation[][] {
  return rule.split(' or ').map((alternative) => alternative.split(' and ').map(parseRelation))
}

function parseRelation(text: string): Relation {
  const [, operand, modulo, sign, ranges] = /^([nivwftce])(?: % (\d+))? (!?=) ([\d.,]+)$/.exec(text) ?? []
  // Unknown syntax fails while the rules are read, not later during formatting.
  if (!operand || !ranges) throw new Error(`Unknown plural rule "${text}"`)
  return {
    operand: operand as keyof PluralOperands,
    modulo: modulo ? Number(modulo) : Infinity,
    equal: sign === '=',
    ranges: ranges.split(',').map((range) => {
      // A single value is a range with equal ends: "9" becomes 9 to 9.
      const [from = '', to = from] = range.split('..')
      return [Number(from), Number(to)]
    }),
  }
}

function holds({ operand, modulo, equal, ranges }: Relation, operands: PluralOperands) {
  const value = modulo === Infinity ? operands[operand] : operands[operand] % modulo
  // Ranges contain just integers, so 2.5 is not in 2..4 and "n != 2..4" holds for it.
  return equal === ranges.some(([from, to]) => Number.isInteger(value) && value >= from && value <= to)
}

/** `exponent` is 6 in "3M". */
export function pluralOperands({ digits, point }: Decimal, exponent = 0): PluralOperands {
  const whole = Number(point > 0 ? digits.slice(0, point).padEnd(point, '0') : 0)
  const fraction = point < 0 ? '0'.repeat(-point) + digits : digits.slice(point)
  const size = fraction.length
  return {
    n: Number(`${whole}.${fraction || 0}`),
    i: whole,
    v: size,
    w: size,
    f: Number(fraction),
    t: Number(fraction),
    c: exponent,
    e: exponent,
  }
}

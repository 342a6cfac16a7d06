/*
 * Walks a parsed ICU message and collects its output as a list of strings and nodes. The chosen
 * branch of a select or plural is walked with the same `add`, so nested output lands in the same
 * list. A tag starts a separate formatParsedMessage call, because its content must be complete
 * before the caller's function receives it. Unusable values throw a FormatterError.
 */
import { TYPE, type MessageFormatElement } from '@formatjs/icu-messageformat-parser'
import type { ReactNode } from 'react'

import { FormatterError } from '../errors/FormatterError'
import type { RichValues } from '../types'
import { UNKNOWN_VALUE } from '../unknownValues'

/** The locale-specific functions needed to format a message. */
export type MessageLanguage = {
  formatNumber: (value: number, maximumFractionDigits?: number) => string
  selectPlural: (value: number, type: 'cardinal' | 'ordinal') => string
}

type Piece = Exclude<ReactNode, undefined>

/**
 * Returns the message's pieces: adjacent strings are joined, and each React element is a separate piece. `count` is the
 * number that replaces "#".
 */
export function formatParsedMessage(
  elements: readonly MessageFormatElement[],
  values: RichValues,
  language: MessageLanguage,
  count?: number,
): Piece[] {
  const pieces: Piece[] = []
  const add = (piece: ReactNode) => {
    const last = pieces.length - 1
    // Joins only string to string. In an empty list `last` is -1 and pieces[-1] is undefined, so
    // the first string is pushed.
    if (typeof piece === 'string' && typeof pieces[last] === 'string') pieces[last] += piece
    else if (piece !== undefined) pieces.push(piece)
  }
  addElements(elements, { values, language, add, count })
  return pieces
}

type Context = {
  values: RichValues
  language: MessageLanguage
  add: (piece: ReactNode) => void
  count?: number
}

function addElements(elements: readonly MessageFormatElement[], context: Context) {
  for (const element of elements) addElement(element, context)
}

function addElement(element: MessageFormatElement, context: Context) {
  const { values, language, add, count } = context
  switch (element.type) {
    case TYPE.literal:
      return add(element.value)
    case TYPE.pound:
      // Outside a plural there is no count, and "#" is ordinary text.
      return add(count === undefined ? '#' : language.formatNumber(count))
    case TYPE.argument:
      return add(plainArgument(givenValue(element.value, values)))
    case TYPE.number:
      return add(
        language.formatNumber(numberValue(element.value, values), element.style === 'integer' ? 0 : 3),
      )
    // The value is turned into text to find its case: `true` selects "true".
    case TYPE.select: {
      // A missing value is not an error here: many messages have an "undefined {…}" case.
      const option = ownOption(element.options, String(values[element.value] as string | boolean | undefined))
      return addElements(option, context)
    }
    case TYPE.plural: {
      const value = numberValue(element.value, values)
      // Exact cases compare the value before the offset; the plural rule and "#" use what remains
      // after it. With offset 1 and value 3, `=3` is tried first, then the category of 2, and "#"
      // shows 2.
      const rest = value - element.offset
      const exact = element.options[`=${value}`]?.value
      const rule = language.selectPlural(rest, element.pluralType === 'ordinal' ? 'ordinal' : 'cardinal')
      // The copied context limits the new count to this branch, so an outer plural keeps its own.
      return addElements(exact ?? ownOption(element.options, rule), { ...context, count: rest })
    }
    case TYPE.tag: {
      const render = values[element.value]
      if (typeof render !== 'function') throw invalidValue(element.value, 'a function')
      // Passes `count` on, so that "#" inside a tag shows the number of the surrounding plural.
      const chunks = formatParsedMessage(element.children, values, language, count)
      const rendered: ReactNode = render(chunks)
      return Array.isArray(rendered) ? rendered.forEach(add) : add(rendered)
    }
    default:
      throw new FormatterError('FORMAT_ERROR', `"${element.value}" has a type that texts do not use`)
  }
}

/**
 * The own-property check sends a value such as "constructor" to `other` instead of an inherited
 * member. Without an `other` case nothing is written.
 */
function ownOption(options: Record<string, { value: MessageFormatElement[] }>, key: string) {
  return (Object.hasOwn(options, key) ? options[key] : options.other)?.value ?? []
}

/**
 * `in` separates a name that was not passed, which is an error, from one passed as undefined.
 */
function givenValue(name: string, values: RichValues) {
  if (!(name in values)) throw new FormatterError('MISSING_VALUE', `No value was given for "${name}"`)
  return values[name]
}

/**
 * Finite numbers are written without grouping here: `{count}` gives 1234 where `{count, number}`
 * gives 1,234 in English.
 */
function plainArgument(value: RichValues[string]): ReactNode {
  if (value === null || value === undefined || typeof value === 'boolean') return ''
  if (typeof value === 'number' && !Number.isFinite(value)) return UNKNOWN_VALUE
  if (typeof value === 'number' || typeof value === 'bigint' || value instanceof Date) return String(value)
  return value as ReactNode
}

function numberValue(name: string, values: RichValues) {
  const value = givenValue(name, values)
  // Let NaN through: it is a count that the server did not send, not a caller's bug.
  if (typeof value === 'number') return value
  // Number('') and Number(null) are 0, so blank strings and null become NaN first and are rejected
  // below. A string such as '5' is accepted.
  const number = typeof value === 'string' && value.trim() === '' ? NaN : Number(value ?? NaN)
  if (Number.isNaN(number)) throw invalidValue(name, 'a number')
  return number
}

function invalidValue(name: string, expected: string) {
  return new FormatterError('INVALID_VALUE', `The value of "${name}" must be ${expected}`)
}

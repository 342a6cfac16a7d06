/*
 * Joins items with the CLDR list pattern for a type and style. If all items are strings or
 * numbers, they go straight into the pattern. Otherwise each item is swapped for a numbered
 * placeholder, and withItems puts the nodes back after joining. After an error the result is a
 * comma-separated text or the items themselves.
 */
import { createElement, Fragment, type ReactNode } from 'react'

import { getCldrFormatter } from '../config/getCldrFormatter'
import { handleCldrFormatterError } from '../errors/handleCldrFormatterError'
import { mergeOptions } from '../numbers/mergeOptions'
import type { IntlConfig, IntlReports, ListOptions } from '../types'
import { ListPattern, type ListPatterns } from './ListPattern'

/**
 * Encloses an item's index, as in %%%1%%%. The same sequence in a pattern would upset the even and
 * odd order that withItems relies on.
 */
const PLACEHOLDER = '%%%'
const TYPES = { conjunction: 'standard', disjunction: 'or', unit: 'unit' } as const

type Context = [config: IntlConfig, reports: IntlReports]

/** Joins items for the locale: "A, B and C". Returns an array of nodes if the items include React elements. */
export function formatList(
  ...args: [...Context, items: readonly (string | number)[], options?: ListOptions]
): string
export function formatList(
  ...args: [...Context, items: readonly ReactNode[], options?: ListOptions]
): ReactNode
export function formatList(
  config: IntlConfig,
  reports: IntlReports,
  items: readonly ReactNode[],
  options?: ListOptions,
): ReactNode {
  const defaults: Required<ListOptions> = { type: 'conjunction', style: 'long', locale: config.locale }
  const { type, style, locale }: Required<ListOptions> = mergeOptions(config, defaults, reports, options)
  // The long style has no suffix: "disjunction" gives "or", and with the short style "or-short".
  const patternType = TYPES[type] + (style === 'long' ? '' : `-${style}`)
  // Also true for an empty list, which then gives an empty string.
  const isPlain = items.every((item) => typeof item === 'string' || typeof item === 'number')
  const texts = items.map((item, index) =>
    isPlain ? `${item as string | number}` : PLACEHOLDER + index + PLACEHOLDER,
  )
  const cldr = getCldrFormatter(config, locale, undefined, reports)
  try {
    const format = cldr.keep('list', () => ListPattern(cldr.tree('listPatterns') as ListPatterns))
    const list = format(texts, { patternType })
    return isPlain ? list : withItems(list, items)
  } catch (error) {
    handleCldrFormatterError(error, reports)
    return isPlain ? texts.join(', ') : items
  }
}

/** Replaces each placeholder with its item. After the split, even pieces are list text and odd ones item indexes. */
function withItems(list: string, items: readonly ReactNode[]) {
  // Three items split into '', '0', ', ', '1', ', and ', '2', ''. The empty ends are dropped,
  // which leaves five nodes.
  return list
    .split(PLACEHOLDER)
    .map((piece, key) => (key % 2 === 1 ? items[Number(piece)] : piece) ?? '')
    .map((piece, key) => (piece === '' ? null : createElement(Fragment, { key }, piece)))
    .filter((piece) => piece !== null)
}

// Generates src/wisp/intl/data: the formatters' locale data (CLDR) and time zone data (IANA). Run it when the releases
// below change: node scripts/intl-data.mjs
import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const cldrRelease = '48.2.0' // one release for every document: mixed ones contradict each other
const timeZoneRelease = '0.6.6'
const output = 'src/wisp/intl/data'

/** The app's locale → where CLDR publishes its data. */
const locales = {
  'en-US': 'en',
  'de-DE': 'de',
  'en-GB': 'en-GB',
  'es-419': 'es-419',
  'es-ES': 'es',
  'fr-CA': 'fr-CA',
  'fr-FR': 'fr',
  'id-ID': 'id',
  'it-IT': 'it',
  'ja-JP': 'ja',
  'nl-NL': 'nl',
  'pt-BR': 'pt',
  'sv-SE': 'sv',
  'th-TH': 'th',
  'zh-Hans': 'zh-Hans',
}

const documents = {
  cldrNumbers: 'cldr-numbers-full/main/*/numbers.json',
  cldrCurrencies: 'cldr-numbers-full/main/*/currencies.json',
  cldrListPatterns: 'cldr-misc-full/main/*/listPatterns.json',
  cldrCaGregorian: 'cldr-dates-full/main/*/ca-gregorian.json',
  cldrTimeZoneNames: 'cldr-dates-full/main/*/timeZoneNames.json',
  cldrTerritories: 'cldr-localenames-full/main/*/territories.json',
  cldrLanguages: 'cldr-localenames-full/main/*/languages.json',
  cldrDateFields: 'cldr-dates-full/main/*/dateFields.json',
}

/** The fields of each style's date; "time" is added in the locale's usual clock. */
const styles = {
  'short-time': { time: true },
  'short-month-day-time': { month: 'numeric', day: 'numeric', time: true },
  'short-year-month-day': { year: 'numeric', month: 'numeric', day: 'numeric' },
  'short-year-month-day-time': { year: 'numeric', month: 'numeric', day: 'numeric', time: true },
  'medium-month-day': { month: 'short', day: 'numeric' },
  'medium-month-day-time': { month: 'short', day: 'numeric', time: true },
  'medium-year-month': { year: 'numeric', month: 'short' },
  'medium-year-month-day': { year: 'numeric', month: 'short', day: 'numeric' },
  'medium-year-month-day-time': { year: 'numeric', month: 'short', day: 'numeric', time: true },
  'medium-year-month-day-weekday': { year: 'numeric', month: 'short', day: 'numeric', weekday: 'short' },
  'long-year': { year: 'numeric' },
  'long-year-month-day': { year: 'numeric', month: 'long', day: 'numeric' },
  'long-month-day-weekday': { month: 'long', day: 'numeric', weekday: 'long' },
  'long-year-month-day-weekday': { year: 'numeric', month: 'long', day: 'numeric', weekday: 'long' },
}

if (process.versions.cldr.split('.')[0] !== cldrRelease.split('.')[0]) {
  throw new Error(
    `The date styles come from Node's own CLDR ${process.versions.cldr}; use a Node with ${cldrRelease}`,
  )
}

const workplace = mkdtempSync(join(tmpdir(), 'intl-data-'))
const packages = ['core', 'numbers-full', 'dates-full', 'localenames-full', 'misc-full'].map(
  (name) => `cldr-${name}@${cldrRelease}`,
)
execFileSync(
  'npm',
  ['install', '--silent', '--prefix', workplace, ...packages, `moment-timezone@${timeZoneRelease}`],
  { stdio: 'inherit' },
)
const read = (path) => JSON.parse(readFileSync(join(workplace, 'node_modules', path), 'utf8'))
const supplement = (name) => read(`cldr-core/supplemental/${name}.json`).supplemental

rmSync(output, { recursive: true, force: true })
mkdirSync(output, { recursive: true })
const bundles = Object.entries(locales).map(([locale, key]) => {
  const cldr = Object.fromEntries(
    Object.entries(documents).map(([slot, path]) => [slot, read(path.replace('*', key))]),
  )
  return { locale, cldr, dateTimeStyles: dateTimeStyles(locale, cldr.cldrCaGregorian.main[key]) }
})
for (const bundle of bundles) write(bundle.locale, bundle)
write('supplemental', supplemental())
write('timeZones', timeZones())
rmSync(workplace, { recursive: true })

function write(name, data) {
  const text = JSON.stringify(data)
  writeFileSync(join(output, `${name}.json`), `${text}\n`)
  console.log(`${name}.json  ${Math.round(text.length / 1024)} KB`)
}

// ---- date styles

function dateTimeStyles(locale, { dates }) {
  const calendar = dates.calendars.gregorian
  const { timeFormats } = calendar
  const joins = calendar['dateTimeFormats-atTime'].standard
  return Object.fromEntries(
    Object.entries(styles).map(([style, { time, ...fields }]) => {
      const date = Object.keys(fields).length > 0 && datePattern(locale, calendar, fields)
      if (!time) return [style, date]
      if (!date) return [style, timeFormats.short]
      const join = joins[style.split('-')[0]]
      return [style, join.replace('{1}', () => date).replace('{0}', () => timeFormats.short)]
    }),
  )
}

/** The pattern that Node itself uses for these fields, read off an example: Thursday, 5 February 2026. */
function datePattern(locale, { months, days }, fields) {
  const format = new Intl.DateTimeFormat(locale, { ...fields, calendar: 'gregory', timeZone: 'UTC' })
  const letters = {
    year: { 2026: 'y' },
    day: { 5: 'd', '05': 'dd' },
    month: {
      2: 'M',
      '02': 'MM',
      [months['stand-alone'].abbreviated[2]]: 'LLL',
      [months['stand-alone'].wide[2]]: 'LLLL',
      [months.format.abbreviated[2]]: 'MMM',
      [months.format.wide[2]]: 'MMMM',
    },
    weekday: { [days.format.abbreviated.thu]: 'EEE', [days.format.wide.thu]: 'EEEE' },
  }
  return format
    .formatToParts(Date.UTC(2026, 1, 5))
    .map(({ type, value }) => {
      const letter = type === 'literal' ? value.replace(/[A-Za-z]+/g, "'$&'") : letters[type]?.[value]
      if (letter === undefined) throw new Error(`${locale}: no pattern letter for ${type} "${value}"`)
      return letter
    })
    .join('')
}

// ---- data shared by all languages

function supplemental() {
  const languages = new Set(Object.values(locales).map((key) => key.split('-')[0]))
  const ofOurLanguages = (rules) =>
    Object.fromEntries(Object.entries(rules).filter(([language]) => languages.has(language)))
  const likelySubtags = Object.entries(supplement('likelySubtags').likelySubtags)
  return {
    cldrWeekData: { supplemental: { weekData: supplement('weekData').weekData } },
    cldrPlurals: {
      supplemental: {
        'plurals-type-cardinal': ofOurLanguages(supplement('plurals')['plurals-type-cardinal']),
        'plurals-type-ordinal': ofOurLanguages(supplement('ordinals')['plurals-type-ordinal']),
      },
    },
    cldrCurrencyData: {
      supplemental: { currencyData: { fractions: supplement('currencyData').currencyData.fractions } },
    },
    // Languages with a two-letter code are enough: others have no names in the app.
    cldrLikelySubtags: {
      supplemental: {
        likelySubtags: Object.fromEntries(likelySubtags.filter(([tag]) => /^..(-|$)/.test(tag))),
      },
    },
  }
}

// ---- time zones

/**
 * A zone is its offset in 1970 (minutes ahead of UTC) and then pairs: the minutes until its next change and the
 * offset from there on, all in base 36. Zones that agree since 1970 share a line; the changes end with 2037.
 */
function timeZones() {
  const { tz } = createRequire(join(workplace, 'package.json'))('moment-timezone')
  const { version, zones, links } = read('moment-timezone/data/packed/latest.json')
  const aliasesOf = (name) =>
    links.filter((link) => link.startsWith(`${name}|`)).map((link) => link.split('|')[1])
  const namesOf = new Map()
  for (const packed of zones) {
    const { name, untils, offsets } = tz.unpack(packed)
    const names = [name, ...aliasesOf(name)]
    const line = zoneLine(untils, offsets)
    namesOf.set(line, [...(namesOf.get(line) ?? []), ...names])
  }
  return { version, zones: [...namesOf].map(([line, names]) => `${names.sort().join(' ')}|${line}`) }
}

function zoneLine(untils, offsets) {
  const end = Date.UTC(2038, 0, 1)
  const numbers = []
  let last = 0
  for (const [index, until] of untils.entries()) {
    if (until !== null && until <= 0) continue
    numbers.push(-offsets[index])
    if (until === null || until >= end) break
    numbers.push((until - last) / 60_000)
    last = until
  }
  return numbers.map((number) => Math.round(number).toString(36)).join(' ')
}

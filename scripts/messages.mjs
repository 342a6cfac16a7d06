// Keeps the message catalogues in sync with the code: npm run messages
//
// Every message({ id, defaultMessage }) in the code is collected into src/intl/catalogues/en-US, which translators work
// from. In the other locales a translation is removed when its message is deleted or its English has changed. An
// untranslated message is left out, so that the app shows it in English and counts the miss. With --check it writes
// nothing and fails if a catalogue would change.
import { parse, TYPE } from '@formatjs/icu-messageformat-parser'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'

const ts = createRequire(import.meta.url)('typescript') // an ES import of it costs 0.3 s more

const folder = 'src/intl/catalogues'
const source = 'en-US'
/** The app's own texts in one catalogue, those it shares with other products in the other. */
const catalogueOf = (id) => (id.startsWith('tillbook_app.') ? 'app' : 'shared')
const isCheck = process.argv.includes('--check')
const problems = []

const texts = gatherTexts()
const catalogues = ['app', 'shared'].map((name) => ({
  name,
  english: Object.fromEntries([...texts].filter(([id]) => catalogueOf(id) === name).sort(byId)),
  before: read(source, name),
}))
for (const { name, english, before } of catalogues) {
  const known = Object.keys(english).filter((id) => id in before)
  const changed = known.filter((id) => before[id] !== english[id])
  const [added, gone] = [Object.keys(english), Object.keys(before)].map((ids) => ids.length - known.length)
  console.log(`${name}: ${added} new, ${changed.length} changed, ${gone} gone`)
}
for (const locale of readdirSync(folder)) {
  let count = 0
  for (const { name, english, before } of catalogues) {
    const texts = locale === source ? english : translations(locale, read(locale, name), english, before)
    write(join(folder, locale, `${name}.json`), `${JSON.stringify(texts, null, 2)}\n`)
    count += Object.keys(texts).length
  }
  if (locale !== source) console.log(`  ${locale.padEnd(8)} ${texts.size - count} of ${texts.size} missing`)
}
for (const problem of problems) console.error(problem)
process.exitCode = problems.length > 0 ? 1 : 0

function byId([one], [other]) {
  return one < other ? -1 : 1
}

function write(file, text) {
  if (!isCheck) writeFileSync(file, text)
  else if (readFileSync(file, 'utf8') !== text) problems.push(`${file} is out of date: run npm run messages`)
}

function read(locale, name) {
  return JSON.parse(readFileSync(join(folder, locale, `${name}.json`), 'utf8'))
}

// ---- message descriptors in the code, found with TypeScript's parser only

function gatherTexts() {
  const found = new Map()
  const places = new Map()
  for (const root of ['src', 'app']) {
    for (const path of readdirSync(root, { recursive: true })) {
      if (!/\.tsx?$/.test(path) || /\.(test|types|d)\.tsx?$/.test(path)) continue
      const file = join(root, path)
      const code = readFileSync(file, 'utf8')
      if (!code.includes('message(')) continue
      for (const { id, defaultMessage, translate, line } of descriptors(file, code)) {
        const place = `${file}:${line}`
        if (!id || !defaultMessage) {
          problems.push(`${place}  the id and default message of a text must be written out`)
          continue
        }
        if (places.has(id) && found.get(id) !== defaultMessage) {
          problems.push(`${place}  "${id}" has another text in ${places.get(id)}`)
        }
        const fault = syntaxFault(defaultMessage)
        if (fault) problems.push(`${place}  "${id}": ${fault}`)
        places.set(id, place)
        found.set(id, defaultMessage)
        if (translate === false) found.delete(id)
      }
    }
  }
  return found
}

function descriptors(file, code) {
  const found = []
  const tree = ts.createSourceFile(file, code, ts.ScriptTarget.Latest, true)
  visit(tree)
  return found

  function visit(node) {
    if (ts.isCallExpression(node) && node.expression.getText() === 'message') {
      const [argument] = node.arguments
      if (argument && ts.isObjectLiteralExpression(argument)) {
        const fields = argument.properties.map((field) => [field.name?.getText(), literal(field.initializer)])
        const line = tree.getLineAndCharacterOfPosition(node.getStart()).line + 1
        found.push({ ...Object.fromEntries(fields), line })
      }
    }
    ts.forEachChild(node, visit)
  }
}

function literal(node) {
  if (!node) return undefined
  if (ts.isStringLiteralLike(node)) return node.text
  if (node.kind === ts.SyntaxKind.FalseKeyword) return false
  if (!ts.isBinaryExpression(node)) return undefined
  const [left, right] = [literal(node.left), literal(node.right)]
  return typeof left === 'string' && typeof right === 'string' ? left + right : undefined
}

// ---- message syntax and translations

function syntaxFault(text) {
  try {
    parse(text)
  } catch (error) {
    return `the text is not valid: ${error.message}`
  }
}

/** The translations that still belong to an English text, after checking them. */
function translations(locale, translated, english, before) {
  const kept = []
  const plurals = pluralForms(locale)
  for (const [id, text] of Object.entries(translated)) {
    const place = `${locale}  "${id}"`
    if (id in english && (before[id] ?? english[id]) === english[id]) {
      kept.push([id, text])
      const fault = syntaxFault(text)
      const faults = fault ? [fault] : translationFaults(text, english[id], plurals)
      problems.push(...faults.map((fault) => `${place}: ${fault}`))
    } else {
      const reason = id in english ? 'its English has changed' : 'no text has this id'
      if (isCheck) problems.push(`${place}: ${reason}`)
      else console.log(`${place}: removed, because ${reason}`)
    }
  }
  return Object.fromEntries(kept.sort(byId))
}

function translationFaults(text, english, plurals) {
  const elements = elementsOf(parse(text))
  const [found, expected] = [elements, elementsOf(parse(english))].map(
    (all) => new Set(all.flatMap(placeholders)),
  )
  return [
    ...[...expected].filter((name) => !found.has(name)).map((name) => `${name} is missing`),
    // Other languages may need a plural or select where English needs none.
    ...[...found]
      .filter((name) => !expected.has(name) && !name.includes(','))
      .map((name) => `the English text has no ${name}`),
    ...elements
      .filter(({ type }) => type === TYPE.plural)
      .flatMap(({ value, options, pluralType }) =>
        [...plurals[pluralType]]
          // "=1" stands in for "one" where no other number takes that form.
          .filter(
            ([form, numbers]) => !(form in options) && !numbers.every((number) => `=${number}` in options),
          )
          .map(([form]) => `the plural of {${value}} has no form "${form}"`),
      ),
  ]
}

/** The numbers below a thousand by their plural form: "many" is for millions in some languages, and optional there. */
function pluralForms(locale) {
  const formsOf = (type) => {
    const rules = new Intl.PluralRules(locale, { type })
    const forms = new Map()
    for (let number = 0; number < 1000; number++) {
      const form = rules.select(number)
      forms.set(form, [...(forms.get(form) ?? []), number])
    }
    return forms
  }
  return { cardinal: formsOf('cardinal'), ordinal: formsOf('ordinal') }
}

function elementsOf(message) {
  return message.flatMap((element) => {
    const options = Object.values(element.options ?? {}).flatMap(({ value }) => value)
    return [element, ...elementsOf([...(element.children ?? []), ...options])]
  })
}

/** What a translation must keep of an element: its argument or tag, its format, and the cases of a select. */
function placeholders({ type, value, options }) {
  if (type === TYPE.literal || type === TYPE.pound) return []
  if (type === TYPE.tag) return [`<${value}>`]
  // The "#" of a plural formats the number too.
  if (type === TYPE.plural) return [`{${value}}`, `{${value}, plural}`, `{${value}, number}`]
  const format = { [TYPE.number]: 'number', [TYPE.date]: 'date', [TYPE.time]: 'time' }[type]
  if (format) return [`{${value}}`, `{${value}, ${format}}`]
  if (type === TYPE.select)
    return [`{${value}}`, ...Object.keys(options).map((option) => `{${value}, select, ${option}}`)]
  return [`{${value}}`]
}

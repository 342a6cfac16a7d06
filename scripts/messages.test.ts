/*
 * Runs messages.mjs with --check as a real process and compares what it prints and its exit status
 * with what is expected. Each run gets a throwaway project: source code that holds the English
 * texts, and catalogues that agree with it, so that the remaining complaints come from the
 * translations. The first test puts many cases into one run, because starting the process is the
 * slow part. The second looks at missing and leftover translations.
 */
import { spawnSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/** Runs the check on these English texts and their translations by locale. */
function check(english: Record<string, string>, translations: Record<string, Record<string, string>>) {
  // The script reads its folders relative to the working directory, and it lists both "src" and
  // "app", so "app" must exist even though it stays empty.
  const folder = mkdtempSync(join(tmpdir(), 'messages-'))
  mkdirSync(join(folder, 'app'))
  mkdirSync(join(folder, 'src'))
  const code = Object.entries(english).map(
    ([id, text]) => `message({ id: ${JSON.stringify(id)}, defaultMessage: ${JSON.stringify(text)} })`,
  )
  writeFileSync(join(folder, 'src/messages.ts'), code.join('\n'))
  // The English catalogue equals the code, otherwise the script would take the English for changed
  // and drop the translation instead of checking it.
  for (const [locale, texts] of Object.entries({ 'en-US': english, ...translations })) {
    const catalogues = join(folder, 'src/intl/catalogues', locale)
    mkdirSync(catalogues, { recursive: true })
    // The check compares whole files, so the indentation, the final line break and the order of
    // the ids must be those that the script writes.
    writeFileSync(join(catalogues, 'app.json'), `${JSON.stringify(texts, null, 2)}\n`)
    writeFileSync(join(catalogues, 'shared.json'), '{}\n')
  }
  const script = join(__dirname, 'messages.mjs')
  // The script finds TypeScript from its own location, not from the working directory. A failing
  // status does not make spawnSync throw, so the folder is removed in that case too.
  const result = spawnSync('node', [script, '--check'], { cwd: folder, encoding: 'utf8' })
  rmSync(folder, { recursive: true })
  return result
}

test('finds the faults of a translation', () => {
  // A plural demands {count}, {count, plural} and {count, number} of its translation, which is why
  // a bare {count} lacks two of them.
  const days = '{count, plural, one {# day} other {# days}}'
  const paid = '{amount, select, undefined {Paid} other {{amount} paid}}'
  const cases: [locale: string, english: string, translation: string, ...faults: string[]][] = [
    ['de-DE', days, '{count, plural, one {# Tag} other {# Tage}}'],
    ['de-DE', days, '{count, plural, other {# Tage}}', 'the plural of {count} has no form "one"'],
    ['de-DE', days, '{count, plural, =1 {Ein Tag} other {# Tage}}'],
    [
      'fr-FR',
      days,
      '{count, plural, =1 {Un jour} other {# jours}}',
      'the plural of {count} has no form "one"',
    ], // 0 too
    ['de-DE', days, '{count} Tage', '{count, number} is missing', '{count, plural} is missing'],
    ['de-DE', '{count, number} paid', '{count} bezahlt', '{count, number} is missing'],
    ['fr-FR', '{count, number} paid', '{count, plural, one {# payé} other {# payés}}'],
    ['ja-JP', days, '{count, plural, other {#日}}'],
    ['es-ES', days, '{count, plural, one {# día} other {# días}}'], // "many" is for millions
    ['fr-FR', '{count} paid', '{count, plural, one {# payé} other {# payés}}'],
    ['de-DE', 'Hi {name}', 'Hallo {name', 'the text is not valid: EXPECT_ARGUMENT_CLOSING_BRACE'],
    ['de-DE', 'Hi {name}', 'Hallo {Name}', '{name} is missing', 'the English text has no {Name}'],
    ['fr-FR', 'Share of {name}', "Part d'{name}", '{name} is missing'], // the apostrophe quotes the brace
    ['de-DE', '<link>Help</link>', 'Hilfe', '<link> is missing'],
    ['de-DE', paid, '{amount, select, other {{amount} bezahlt}}', '{amount, select, undefined} is missing'],
  ]
  const english: Record<string, string> = {}
  const translations: Record<string, Record<string, string>> = {}
  const expected: string[] = []
  // A locale gets only the texts of its own cases. The others count as missing on stdout, which is
  // no fault.
  cases.forEach(([locale, text, translation, ...faults], index) => {
    const id = `tillbook_app.${String.fromCharCode(97 + index)}` // in the order of the catalogue
    english[id] = text
    translations[locale] = { ...translations[locale], [id]: translation }
    expected.push(...faults.map((fault) => `${locale}  "${id}": ${fault}`))
  })
  const { status, stderr } = check(english, translations)
  // Faults come out by locale, not by case, so both sides are sorted. Comparing all of stderr also
  // proves that the cases without faults print nothing.
  expect(stderr.trim().split('\n').sort()).toEqual(expected.sort())
  expect(status).toBe(1)
})

test('counts missing translations, and refuses one whose text is gone', () => {
  const english = { 'tillbook_app.one': 'One', 'tillbook_app.two': 'Two' }
  const incomplete = check(english, { 'de-DE': { 'tillbook_app.one': 'Eins' } })
  // Two texts less one translation leaves 1 missing. The locale is padded to eight characters,
  // hence the run of spaces.
  expect(incomplete).toMatchObject({ status: 0, stdout: expect.stringMatching(/de-DE +1 of 2 missing/) })
  // Dropping the leftover id also makes the catalogue out of date, so stderr holds a second line
  // and is only searched.
  const outdated = check(english, { 'de-DE': { 'tillbook_app.zero': 'Null' } })
  expect(outdated).toMatchObject({
    status: 1,
    stderr: expect.stringContaining('"tillbook_app.zero": no text has this id'),
  })
})

import { splitCents } from './splitCents'

test.each([
  ['$1,030.50', 'usd', ['$1,030', '.50', '']],
  ['1.030,50\u00a0€', 'eur', ['1.030', ',50', '\u00a0€']],
  ['−$0.07', 'usd', ['−$0', '.07', '']],
  ['¥1,030', 'jpy', ['¥1,030', '', '']],
  ['$1.31M', 'usd', ['$1.31M', '', '']],
  ['$216K', 'usd', ['$216K', '', '']],
  ['—', 'usd', ['—', '', '']],
])('%s', (text, currency, parts) => {
  expect(Object.values(splitCents(text, currency))).toEqual(parts)
})

/*
 * Renders assistant answers through the real renderers and checks what appears on screen and what
 * reaches two shared mocks. Markdown and cards report pressed links to one mock, and forms hand an
 * operation with its parameters to the other. One form fixture serves the tests of submitting, of
 * keeping entries and of disabling, while two tables of inputs call the number and version readers
 * directly.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { renderScreen } from '@/testing/renderScreen'
import type { MirrelArtifact } from '../conversation/mirrelRecords'
import { getParams, isSupportedVersion } from './form/formValues'
import { MirrelArtifactRenderer } from './MirrelArtifactRenderer'
import { MirrelMarkdownText } from './MirrelMarkdownText'

const onLinkPress = jest.fn()
const onActionSubmit = jest.fn()
// The mocks outlive a test, so without clearing, the checks for exact calls or for no call would
// see presses from earlier tests.
beforeEach(() => jest.clearAllMocks())

const cards = (artifacts: MirrelArtifact[], formSubmissionsDisabled = false) => (
  <MirrelArtifactRenderer {...{ artifacts, onLinkPress, onActionSubmit, formSubmissionsDisabled }} />
)

test('styles add up, links open, and what the chat cannot show stays text', async () => {
  const text = `**bold _both_** \`code\` [**pay**](/payments) [](/empty) [none]() ~~gone~~ ![cake](x.png)
<b>html</b> [run](javascript:alert) [ref]

[ref]: /elsewhere`
  await renderScreen(<MirrelMarkdownText onLinkPress={onLinkPress}>{text}</MirrelMarkdownText>)
  // Styles of nested text arrive as arrays within arrays. Two flattenings bring the objects to the
  // top level, where toContainEqual can compare them one by one.
  const styleOf = (part: string) => screen.getByText(part).props.style.flat().flat()
  expect(styleOf('bold ')).toContainEqual({ fontWeight: '600' })
  expect(styleOf('both')).toContainEqual({ fontWeight: '600', fontStyle: 'italic' })
  expect(styleOf('code')).toContainEqual({ fontFamily: 'monospace' })
  for (const plain of ['none', 'gone', 'cake', '<b>html</b> [run](javascript:alert) [ref]']) {
    screen.getByText(plain)
  }
  fireEvent.press(screen.getByRole('link', { name: 'pay' }))
  expect(onLinkPress.mock.calls).toEqual([['/payments']])
  // Only "pay" has both a text and an address that is accepted. The link without text, the one
  // without an address and the javascript one must not get the role.
  expect(screen.getAllByRole('link')).toHaveLength(1)
})

test('tables show 25 rows of 8 cells, and a cell may hold anything', async () => {
  const long = Array.from({ length: 30 }, (_, row) =>
    Array.from({ length: 10 }, (__, cell) => `${row}/${cell}`),
  )
  // The two records share only the key "a", so the table has to cope with a null cell and with
  // cells that a record lacks. The nested object is expected as JSON, and the text in "a" as a
  // pressable link.
  const records = [
    { a: 12.5, b: null },
    { c: { d: [1] }, a: '[open](/payments/pay_1)' },
  ]
  await renderScreen(
    cards([
      { type: 'table', title: { not: 'text' }, data_freshness: '', data_source: 'Ledger', content: long },
      { type: 'table', content: records },
      { type: 'table', content: [['a'], { b: 1 }] },
    ]),
  )
  screen.getByText('24/7')
  // Both lookups must find nothing: "??" moves on to the second only if the first is null, so a
  // 26th row or a ninth cell would each fail the check.
  expect(screen.queryByText('25/0') ?? screen.queryByText('0/8')).toBeNull()
  screen.getByText('Ledger')
  screen.getByText('12.5')
  screen.getByText('{"d":[1]}')
  fireEvent.press(screen.getByText('open'))
  expect(onLinkPress).toHaveBeenCalledWith('/payments/pay_1')
  // Belongs to the third table, whose content mixes an array with a record.
  screen.getByText('No table data available.')
})

test('a card that cannot be shown says so and leaves the others standing', async () => {
  // React logs an error thrown while rendering even when a boundary catches it, and this keeps the
  // expected one out of the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  // The category and value are usable, so the chart gets past its check for empty data and throws
  // once it reads the variant.
  const broken = {
    get variant() {
      throw new Error('broken')
    },
    xAxisKey: 'x',
    dataKeys: ['y'],
    values: [{ x: 'a', y: 1 }],
  }
  await renderScreen(
    cards([
      { type: 'chart', content: broken },
      { type: 'image', content: {} },
      { type: 'ui', content: { components: 'none' } },
      { type: 'file', content: { data: 'a,b\n1,2', language: 'csv' } },
    ]),
  )
  for (const type of ['chart', 'image', 'ui']) {
    screen.getByText(`Mobile Mirrel v1 does not render ${type} artifacts yet.`)
  }
  expect(screen.getByText('a,b\n1,2')).toBeTruthy()
})

/**
 * Covers the awkward cases of a form: a field named "__proto__", a default of '1' for an option
 * whose value is the number 1, a button whose action doesn't exist, a component of unknown type
 * and a meter whose value is no number.
 */
const form: MirrelArtifact = {
  type: 'ui',
  content: {
    components: [
      { type: 'Input', props: { name: 'note', label: 'Note', required: true } },
      { type: 'Input', props: { name: 'amount', label: 'Amount', type: 'number', defaultValue: 5 } },
      { type: 'Input', props: { name: '__proto__', label: 'Count', type: 'number' } },
      {
        type: 'Select',
        props: {
          name: 'size',
          label: 'Size',
          defaultValue: '1',
          options: [
            { value: 1, label: 'Small' },
            { value: 2, label: 'Large' },
          ],
        },
      },
      { type: 'Checkbox', props: { name: 'urgent', label: 'Urgent' } },
      { type: 'Button', props: { label: 'Send' } },
      { type: 'Button', props: { label: 'Cancel', actionId: 'cancel' } },
      { type: 'Button', props: { label: 'Lost', actionId: 'lost' } },
      { type: 'Carousel' },
      {
        type: 'MeterChart',
        props: { data: [{ n: 'Cake', v: 'many' }], segmentName: 'n', segmentValue: 'v' },
      },
    ],
    actions: [
      { id: 'create', api_operation: 'PostOrders' },
      { id: 'cancel', api_operation: 'DeleteOrders' },
    ],
  },
}

test('a form submits what was entered, with numbers as numbers', async () => {
  await renderScreen(cards([form]))
  // No action has the id "lost", so the press finds nothing to submit.
  fireEvent.press(screen.getByRole('button', { name: 'Lost' }))
  expect(onActionSubmit).not.toHaveBeenCalled()

  fireEvent.press(screen.getByRole('button', { name: 'Send' }))
  // Built from entries because "__proto__" in an object literal would set the prototype instead of
  // a property. The untouched number field without a default is sent as null, and the size stays
  // the text '1' as the form gave it.
  const untouched = [
    ['amount', 5],
    ['size', '1'],
    ['urgent', false],
    ['__proto__', null],
  ] as const
  expect(onActionSubmit).toHaveBeenLastCalledWith('PostOrders', Object.fromEntries(untouched))

  // The spaces around the number must not keep it from being read as 42.
  fireEvent.changeText(screen.getByLabelText('Amount'), ' 42 ')
  fireEvent.changeText(screen.getByLabelText('Note'), 'Soon')
  fireEvent.press(screen.getByRole('button', { name: 'Large' }))
  fireEvent(screen.getByLabelText('Urgent'), 'valueChange', true)
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }))
  expect(onActionSubmit.mock.lastCall[0]).toBe('DeleteOrders')
  // The size is now the number 2, the option's own value, not its label or a text.
  expect(onActionSubmit.mock.lastCall[1]).toMatchObject({ amount: 42, note: 'Soon', size: 2, urgent: true })
})

// The separator is the decimal mark of the user's language. It decides a doubtful case such as
// "1,250", which is 1250 with a point and 1.25 with a comma. Where both marks occur, as in
// "1,250.5", the text itself settles it, and groups that make no number, as in "1,2,3", give null.
test.each([
  ['12,5', '.', 12.5],
  ['1,250', '.', 1250],
  ['1,250', ',', 1.25],
  ['1.250,5', ',', 1250.5],
  ['1,250.5', ',', 1250.5],
  ['1,2,3', '.', null],
  ['١٬٢٥٠٫٥', ',', 1250.5],
] as const)('the typed number %s, in a language with "%s", is %s', (text, separator, number) => {
  const field = { type: 'Input', props: { name: 'amount', type: 'number' } }
  expect(getParams([field], new Map([['amount', text]]), separator)).toEqual({ amount: number })
})

test('an equal form keeps what was entered, and a changed one starts afresh', async () => {
  // The clone is equal but not identical, as when the same answer is read again. The third differs
  // only in its version, which is still a supported one, so the form is drawn but must be a new
  // one.
  const answers = [form, structuredClone(form), { ...form, version: '1.1' }]
  function Answers() {
    const [index, setIndex] = useState(0)
    // One answer at a time is shown in the same place, so React keeps or drops the form's state by
    // its key alone.
    return (
      <>
        <Text onPress={() => setIndex(index + 1)}>Next</Text>
        {cards(answers.slice(index, index + 1))}
      </>
    )
  }
  await renderScreen(<Answers />)
  fireEvent.changeText(screen.getByLabelText('Note'), 'Soon')
  fireEvent.press(screen.getByText('Next'))
  expect(screen.getByLabelText('Note').props.value).toBe('Soon')
  fireEvent.press(screen.getByText('Next'))
  expect(screen.getByLabelText('Note').props.value).toBe('')
})

test('a disabled form neither changes nor submits', async () => {
  await renderScreen(cards([form], true))
  fireEvent.press(screen.getByRole('button', { name: 'Large' }))
  fireEvent.press(screen.getByRole('button', { name: 'Send' }))
  // Falsy rather than false, since an unselected button may also leave the property out.
  expect(screen.getByRole('button', { name: 'Large' }).props['aria-selected']).toBeFalsy()
  expect(onActionSubmit).not.toHaveBeenCalled()
})

// Any minor version or patch of major version 1 is accepted, but a dot needs a number after it.
test.each([
  ['1', true],
  ['1.7', true],
  ['1.0.9', true],
  ['2.0', false],
  ['1.', false],
  ['v1', false],
  ['', false],
])('version "%s" of a form: %s', (version, isSupported) => {
  expect(isSupportedVersion(version)).toBe(isSupported)
})

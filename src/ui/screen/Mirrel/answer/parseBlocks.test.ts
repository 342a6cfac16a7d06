/*
 * Checks parseBlocks with a table of markdown texts and the exact blocks expected from them,
 * including nested lists and the parts that are dropped.
 */
import { type MarkdownBlock, parseBlocks } from './parseBlocks'

const paragraph = (text: string): MarkdownBlock => ({ kind: 'paragraph', text })
/**
 * Builds a list item without inner lists; the nested case writes its outer item out in full.
 */
const item = (...texts: string[]) => ({ texts, lists: [] })

// The first entry of each row fills the %s in the test's title, so it should complete the sentence
// "reads …".
test.each<[name: string, text: string, blocks: MarkdownBlock[]]>([
  ['nothing', '', []],
  [
    'headings of any level',
    '# A\n###### **B**',
    [
      { kind: 'heading', text: 'A' },
      { kind: 'heading', text: '**B**' },
    ],
  ],
  ['quotes and rules', '> quoted\n\n---\n\nplain', [paragraph('quoted'), paragraph('plain')]],
  ['a table, cell by cell', '|a|b|\n|-|-|\n|c|d|', ['a', 'b', 'c', 'd'].map(paragraph)],
  ['code without its language', '```sql\nselect 1\n```', [{ kind: 'code', text: 'select 1' }]],
  [
    'a list that starts at 3, with two paragraphs and code in an item',
    '3. three\n\n   more\n\n   ```\n   code\n   ```\n9. four',
    [{ kind: 'list', start: 3, items: [item('three', 'more'), item('four')] }],
  ],
  [
    'a list inside a list',
    '- a\n  1. inner\n- b\n\nafter',
    [
      {
        kind: 'list',
        start: undefined,
        items: [{ texts: ['a'], lists: [{ kind: 'list', start: 1, items: [item('inner')] }] }, item('b')],
      },
      paragraph('after'),
    ],
  ],
])('reads %s', (_name, text, blocks) => {
  expect(parseBlocks(text)).toEqual(blocks)
})

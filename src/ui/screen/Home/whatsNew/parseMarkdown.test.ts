/*
 * Reduces each segment to a short string, so that a whole parse can be compared as one array. The
 * rows cover nested styles, line breaks, block syntax kept as text, and input left literal, such
 * as an unclosed `**`.
 */
import { type MarkdownSegment, parseMarkdown } from './parseMarkdown'

/** "text" for plain text, "bold:word" and "link:text>address" for the rest. */
const short = (segment: MarkdownSegment) => {
  if (segment.type === 'text') return segment.content
  const url = segment.type === 'link' ? `>${segment.url}` : ''
  return `${segment.type}:${segment.content}${url}`
}

// A blank line gives two separate breaks, not a new paragraph. Two trailing spaces or a backslash
// make a hard break, which reads the same as a soft one.
test.each([
  ['', []],
  ['**New** here', ['bold:New', ' here']],
  ['***both***', ['boldItalic:both']],
  ['**_both_**', ['boldItalic:both']],
  ['_**both**_', ['boldItalic:both']],
  ['*so **very** new*', ['italic:so very new']],
  ['**see [this](https://a.b)**', ['bold:see this']],
  ['See [this *page*](https://a.b/c).', ['See ', 'link:this page>https://a.b/c', '.']],
  ['one\ntwo', ['one', '\n', 'two']],
  ['one  \ntwo', ['one', '\n', 'two']],
  ['one\\\ntwo', ['one', '\n', 'two']],
  ['one\n\ntwo', ['one', '\n', '\n', 'two']],
  ['- a list\n# a title', ['- a list', '\n', '# a title']],
  ['snake_case_word', ['snake_case_word']],
  ['`code` ![a cat](cat.png) ~~gone~~', ['code', ' ', 'a cat', ' ', 'gone']],
  ['**open', ['**open']],
  ['https://a.b <b>', ['https://a.b <b>']],
  ['[run](javascript:alert(1))', ['[run](javascript:alert(1))']],
])('%j reads %j', (text, segments) => {
  expect(parseMarkdown(text).map(short)).toEqual(segments)
})

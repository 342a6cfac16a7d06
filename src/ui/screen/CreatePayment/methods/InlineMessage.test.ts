/*
 * Checks how a text is split at its link markers, with empty parts, a second pair and unusable
 * markers.
 */
import { splitAtLink } from './InlineMessage'

test.each([
  ['[Link]Go[/Link]', ['', 'Go', '']],
  ['See [Link][/Link] here', ['See ', '', ' here']],
  ['[Link]a[/Link] or [Link]b[/Link]', ['', 'a', ' or [Link]b[/Link]']],
  ['[Link]open', undefined],
  ['[/Link]a[Link]', undefined],
])('%j', (text, parts) => {
  const split = splitAtLink(text)
  expect(split && [split.before, split.link, split.after]).toEqual(parts)
})

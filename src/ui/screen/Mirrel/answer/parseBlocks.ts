import { markdown } from '@/utils/markdown'

/** The texts are inline markdown. */
export type MarkdownBlock =
  { kind: 'paragraph' | 'heading'; text: string } | { kind: 'code'; text: string } | MarkdownList

export type MarkdownList = {
  kind: 'list'
  /** The first item's number. Bullet lists have none. */
  start: number | undefined
  items: { texts: string[]; lists: MarkdownList[] }[]
}

/**
 * Splits an answer into the blocks that the chat can show. Quotes become paragraphs, a table one paragraph per cell;
 * rules, and code inside a list, are left out.
 */
export function parseBlocks(text: string): MarkdownBlock[] {
  const blocks: MarkdownBlock[] = []
  const openLists: MarkdownList[] = []
  let isHeading = false
  for (const token of markdown.parse(text, {})) {
    const item = openLists.at(-1)?.items.at(-1)
    switch (token.type) {
      case 'bullet_list_open':
      case 'ordered_list_open': {
        const start = token.type === 'ordered_list_open' ? Number(token.attrGet('start') ?? 1) : undefined
        const list: MarkdownList = { kind: 'list', start, items: [] }
        ;(item ? item.lists : blocks).push(list)
        openLists.push(list)
        break
      }
      case 'bullet_list_close':
      case 'ordered_list_close':
        openLists.pop()
        break
      case 'list_item_open':
        openLists.at(-1)?.items.push({ texts: [], lists: [] })
        break
      case 'inline':
        if (item) item.texts.push(token.content)
        else blocks.push({ kind: isHeading ? 'heading' : 'paragraph', text: token.content })
        break
      case 'fence':
      case 'code_block':
        if (!item) blocks.push({ kind: 'code', text: token.content.replace(/\n$/, '') })
        break
    }
    isHeading = token.type === 'heading_open'
  }
  return blocks
}

import MarkdownIt from 'markdown-it'

/**
 * Reads CommonMark with tables and strikethrough. HTML and bare URLs stay text, and so do links that could run a script
 * or read a file.
 */
export const markdown = new MarkdownIt()

import { isPlainRecord } from '@/transport/http/json'

/** A phone's keyboard replaces the quotes that are typed. */
const straightenQuotes = (text: string) =>
  text.replace(/[\u201C-\u201F\u2033]/g, '"').replace(/[\u2018-\u201B\u2032]/g, "'")

function parseLeniently(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return JSON.parse(straightenQuotes(text))
  }
}

/** Also accepts the context as a JSON string, the form in which logs show it. */
function parseExtraFields(text: string): unknown {
  const value = parseLeniently(text)
  return typeof value === 'string' ? JSON.parse(value) : value
}

/** Reads the `extra_fields` of a step-up response, as pasted by a developer. */
export function readAcfContext(text: string): { context?: Record<string, unknown>; problem?: string } {
  try {
    const value = parseExtraFields(text)
    if (isPlainRecord(value) && typeof value['action'] === 'string') return { context: value }
    return { problem: 'extra_fields must be an object with a string "action"' }
  } catch (error) {
    return { problem: `extra_fields is not valid JSON (${(error as SyntaxError).message})` }
  }
}

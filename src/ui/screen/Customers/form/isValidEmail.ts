/** Catches typing mistakes only; the server has the last word. White space around the address is allowed. */
export const isValidEmail = (text: string): boolean =>
  /^[^@<>\s]+@[^@<>\s.][^@<>\s]*\.[^@<>\s.]+$/.test(text.trim())

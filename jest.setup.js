// The GraphQL client looks for its developer tools by the browser's name, which Node does not have.
if (!globalThis.navigator?.userAgent) {
  Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'jest' }, configurable: true })
}

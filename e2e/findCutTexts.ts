import type { Locator } from 'playwright-core'

/** The texts within `parts` that are clipped by their own box or overflow their part. */
export const findCutTexts = (parts: Locator) =>
  parts.evaluateAll((elements) =>
    elements.flatMap((part) =>
      Array.from(part.querySelectorAll('[dir]'))
        .filter((text) => {
          const isCut = text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight + 4
          return isCut || text.getBoundingClientRect().bottom > part.getBoundingClientRect().bottom + 1
        })
        .map((text) => text.textContent),
    ),
  )

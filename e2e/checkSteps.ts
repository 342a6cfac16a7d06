/*
 * Takes a test through the camera steps of a check, with one small image standing for both sides.
 * It starts at the guidance and ends once the review is on screen.
 */
import type { Page } from 'playwright-core'

const png = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

/** From the guidance, photographs both sides of a check and goes on to its review. */
export async function photographCheck(page: Page): Promise<void> {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
  await press('Continue')
  for (const side of ['Front', 'Back']) {
    await press(`Capture ${side.toLowerCase()} of check`)
    // The wait for the file chooser starts together with the press, since a chooser that opened
    // before anyone waited would be missed.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press('Take photo')])
    await chooser.setFiles({ name: 'check.png', mimeType: 'image/png', buffer: png })
    // The offer to retake shows that the app has accepted this side, so the next one can begin.
    await page.getByRole('button', { name: `Retake, ${side}`, exact: true }).waitFor()
  }
  await press('Continue')
  await page.getByText('Review check').last().waitFor()
}

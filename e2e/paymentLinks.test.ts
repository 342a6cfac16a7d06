/*
 * Makes a payment link through the screens, then finds, opens and deactivates it in the list. The
 * backend's links are read before and after, and the new one supplies the address and id that the
 * later steps are compared with.
 */
import { startCreating } from './createSteps'
import { askForList, button, looks, type SignedInWalk, startSignedIn, text } from './walk'

type Link = { id: string; active: boolean; url: string; line_items: { data: { quantity: number }[] } }

const readLinks = (walk: SignedInWalk) => askForList<Link>(walk, walk.person, '/v1/payment_links?limit=100')

test.each(looks)(
  'in the $look look, a link is made once, shown as a QR code, found in the list and turned off',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page } = walk
    const before = await readLinks(walk)
    await startCreating(page, /payment link/i)
    await button(page, /^Baking class/).click()
    await button(page, 'Increase quantity').click()
    await button(page, 'Continue (1 product)').click()
    await button(page, 'Create link').dblclick()
    await text(page, 'Your link is ready').waitFor()
    // The new link comes first. With B and A before, the list must now be C, B, A; a second link
    // from the double tap would remain in `others`.
    const [link, ...others] = await readLinks(walk)
    expect(others.map(({ id }) => id)).toEqual(before.map(({ id }) => id))
    // An array must also match in length, so the link has exactly one product.
    expect(link?.line_items.data).toMatchObject([{ quantity: 2 }])

    await button(page, 'Share QR code').click()
    await text(page, 'Scan to pay').waitFor()
    await page.getByRole('img', { name: 'QR code' }).waitFor()
    await button(page, 'Close').last().click()
    // Both layers have a Close button, so the first must be gone before the next tap.
    await text(page, 'Scan to pay').waitFor({ state: 'detached' })
    await button(page, 'Close').last().click()
    await page.waitForURL('**/home')

    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await page.getByRole('tab', { name: 'Payment Links' }).click()
    await button(page, 'Status').last().click()
    await page.getByRole('radio', { name: 'Active' }).click()
    await button(page, 'Apply').click()
    await button(page, /^Baking class/)
      .first()
      .click()
    await text(page, 'No visits yet').waitFor()

    // Listens before the click, or the popup could open unnoticed.
    const opened = page.waitForEvent('popup')
    await button(page, 'View link').click()
    expect((await opened).url()).toBe(link?.url)

    await button(page, /^(More actions|Open menu)$/).click()
    await text(page, 'Deactivate link').click()
    await button(page, 'Deactivate').click()
    await text(page, 'Deactivated').first().waitFor()
    expect((await readLinks(walk))[0]).toMatchObject({ id: link?.id, active: false })
  },
)

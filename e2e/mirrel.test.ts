/*
 * Puts one signed-in owner through a chat in each look: a question is sent, the search in the
 * reply is run, a past conversation is opened, and a link leads to a payment. The conversation
 * list is then read from the backend, so the last check covers what was stored and not only what
 * was drawn.
 */
import { ask, looks, signIn, startWalk } from './walk'

test.each(looks)(
  'in the $look look the assistant answers, takes a form, and its links open payments',
  async ({ colorScheme, isNew }) => {
    const walk = await startWalk({ colorScheme })
    try {
      const { page } = walk
      const owner = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
      const see = (text: string | RegExp) => page.getByText(text).locator('visible=true').last().waitFor()
      const send = page.getByRole('button', { name: 'Send Mirrel message' })
      await page.goto(`${walk.address}/mirrel`)

      await page.getByPlaceholder('Ask anything...').fill('A form, a chart and something broken')
      // If the second tap started another conversation, the list compared at the end would have
      // one title too many.
      await send.dblclick()
      await see('Here is what I found:')
      await see('Latest payments')
      await page.getByRole('button', { name: 'Search', exact: true }).last().click()
      await see(/payments match/)

      await page.getByRole('tab', { name: isNew ? 'History' : 'Recent conversations' }).click()
      await page.getByText('Mirrel conversation').click()
      // The next step types on the same page, so this link must leave the chat in place.
      await page.getByRole('link', { name: 'Claim your prize' }).click()
      await page.getByPlaceholder('Ask anything...').fill('How is today?')
      await send.click()
      const payment = page.getByRole('link', { name: /^\$/ }).last()
      await payment.click()
      await page.waitForURL(/\/payment\/pi_/)

      type List = { conversations: { conversation_id: string; title?: string }[] }
      const { conversations } = await ask<List>(walk, owner, '/v1/mirrel/conversations')
      expect(conversations.map(({ title }) => title)).toEqual([
        'A form, a chart and something broken',
        'How was last week?',
        undefined,
        'Busiest hours',
      ])
    } finally {
      await walk.close()
    }
  },
)

/*
 * Checks the notification endpoints from outside, through requests of a freshly added person: that
 * the first task on offer leads to a real dispute, and that push preferences are stored per
 * business. Each test adds its own person, so the saved preferences of one do not rest on the
 * other.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

/**
 * These types name just the fields that the tests read.
 */
type Slots = { slots: [{ module_data: { module_template: { content: string } }[] }] }
type Preferences = { data: { rows: { id: string; mobile_push_enabled: boolean }[] }[] }

/**
 * Nested values are written as flat keys with brackets, the way a query string carries them.
 */
const slot = {
  id: 'parent',
  'slots[0][id]': 'message_center',
  'slots[0][type]': 'dynamic',
  'slots[0][decision_point]': 'any',
  'slots[0][supported_template_types][0]': 'task',
  'slots[0][surface]': 'message_center',
}

test("the bakery's first task links to a dispute that needs a response", async () => {
  const { get } = await addPerson()
  const [task] = (await get<Slots>('/ajax/rank_dynamic_slots', slot)).slots[0].module_data
  // The content is JSON inside a JSON answer, so it needs a second parse.
  const { cta_url } = JSON.parse(task!.module_template.content) as { cta_url: string }
  // The link is a path in the app that also works as an API path once `/v1` is put before it.
  expect(await get(`/v1${cta_url}`)).toMatchObject({ status: 'needs_response' })
})

test('a changed preference is kept for its business only, and a row without push refuses it', async () => {
  const { headers, businesses } = await addPerson()
  const save = (id: string) => {
    const row = { id, communication_preference_row: id, mobile_push_enabled: true, sms_enabled: false }
    const body = JSON.stringify({ communication_preferences: [{ ...row, email_enabled: true }] })
    return request('/ajax/settings/emails_v2', {
      method: 'POST',
      headers: { ...headers, 'content-type': 'application/json' },
      body,
    })
  }
  const isOnIn = async (business: number) => {
    // This header replaces the business for one request, while `save` sends the person's headers
    // as they are.
    const init = { headers: { ...headers, 'zorvak-account': businesses[business]!.id } }
    const { data } = (await (await request('/ajax/communication_preferences_v2', init)).json()) as Preferences
    // The rows are spread over several groups. A missing row gives undefined, which would fail the
    // comparison with false below.
    return data.flatMap(({ rows }) => rows).find(({ id }) => id === 'pref_new_customers')?.mobile_push_enabled
  }
  expect((await save('pref_new_customers')).status).toBe(200)
  // The second business must still read false, which shows that the change did not spread.
  expect([await isOnIn(0), await isOnIn(1)]).toEqual([true, false])
  // The same body is refused here because this row has no push channel to switch on.
  expect((await save('pref_monthly_statement')).status).toBe(400)
})

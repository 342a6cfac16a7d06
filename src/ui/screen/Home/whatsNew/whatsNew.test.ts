/*
 * Exercises the What's New flow from loading through presenting to dismissing, against the shared
 * store and a mocked AsyncStorage. Content goes in through `loadWhatsNew`, and the checks then
 * look at its result, the store, or what was written to storage. The store and the storage both
 * outlive a single test, so they are emptied before each one. Repeated loads within a test act as
 * later launches of the same device.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppLogger } from '@/observability/AppLogger'
import { dismissVisibleWhatsNew } from './dismissVisibleWhatsNew'
import { loadWhatsNew } from './loadWhatsNew'
import { maybePresentAutoWhatsNew, presentWhatsNew } from './presentWhatsNew'
import { resetWhatsNew, whatsNewStore } from './whatsNewStore'

const track = jest.fn(() => Promise.resolve(true))
const contentOf = (...ids: string[]) => ({
  title: 'New',
  whatsNewItems: ids.map((itemId) => ({ itemId, title: itemId, body: '' })),
})
/**
 * Joins the ids into one string, so a single comparison checks both order and count. An empty list
 * gives '', while a missing list gives undefined, which keeps "nothing unseen" apart from "load
 * failed".
 */
const idsOf = (items: readonly { itemId: string }[] | undefined) =>
  items?.map(({ itemId }) => itemId).join('')
const shownIds = () => idsOf(whatsNewStore.getState().visibleWhatsNew?.items)

beforeEach(async () => {
  jest.spyOn(AppLogger, 'error').mockImplementation()
  resetWhatsNew()
  await AsyncStorage.clear()
})
afterEach(() => jest.restoreAllMocks())

test('items present on the first load count as seen; later items are shown once', async () => {
  await loadWhatsNew(contentOf('a', 'b'))
  expect(maybePresentAutoWhatsNew(track)).toBe(false)
  expect(presentWhatsNew('settings', track)).toBe(true)
  expect(shownIds()).toBe('ab')
  await dismissVisibleWhatsNew(track)

  await loadWhatsNew(contentOf('c', 'a', 'b'))
  expect(maybePresentAutoWhatsNew(track)).toBe(true)
  expect(shownIds()).toBe('c')
  expect(maybePresentAutoWhatsNew(track)).toBe(false)
  await dismissVisibleWhatsNew(track)
  expect(maybePresentAutoWhatsNew(track)).toBe(false)

  // The dismissal above saved 'c', so all three ids are viewed by now.
  expect(idsOf((await loadWhatsNew(contentOf('c', 'a', 'b')))?.unseenItems)).toBe('')
})

test('a device whose first load was empty treats the next content as new', async () => {
  await loadWhatsNew(null)
  expect(idsOf((await loadWhatsNew(contentOf('a')))?.unseenItems)).toBe('a')
})

test('a new device whose first load was interrupted does not treat existing items as new', async () => {
  const { setItem } = jest.mocked(AsyncStorage)
  const write = setItem.getMockImplementation()
  // The first write goes through to the mock's own implementation and the second rejects, which
  // interrupts the load halfway through saving.
  setItem.mockImplementationOnce(async (...item) => write?.(...item)).mockRejectedValueOnce(new Error('full'))
  expect(await loadWhatsNew(contentOf('a'))).toBeNull()
  expect(idsOf((await loadWhatsNew(contentOf('a')))?.unseenItems)).toBe('')
})

test('unreadable viewed ids count as none, and are overwritten by new ones', async () => {
  // Without this flag the load would be the device's first, and 'a' would count as seen.
  await AsyncStorage.setItem('whats_new_is_initialized', 'true')
  await AsyncStorage.setItem('whats_new_viewed_item_ids', '{')
  await loadWhatsNew(contentOf('a'))
  presentWhatsNew('home', track)
  await dismissVisibleWhatsNew(track)
  expect(await AsyncStorage.getItem('whats_new_viewed_item_ids')).toBe('["a"]')
})

test('a load superseded by another load or a reset changes nothing', async () => {
  const first = loadWhatsNew(contentOf('a'))
  // `first` is deliberately not awaited: the reset has to arrive while that load is still running.
  resetWhatsNew()
  const second = loadWhatsNew(contentOf('b'))
  expect(await first).toBeNull()
  await second
  expect(idsOf(whatsNewStore.getState().allItems)).toBe('b')
})

test('a storage failure leaves What’s New empty, and shown items stay hidden until the next load', async () => {
  await AsyncStorage.setItem('whats_new_is_initialized', 'true')
  await loadWhatsNew(contentOf('a'))
  presentWhatsNew('home', track)
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'))
  await dismissVisibleWhatsNew(track)
  // The failed write must not keep the sheet open or bring the items back in memory.
  expect(whatsNewStore.getState()).toMatchObject({ unseenItems: [], visibleWhatsNew: null })

  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('broken'))
  expect(await loadWhatsNew(contentOf('a'))).toBeNull()
  expect(whatsNewStore.getState()).toMatchObject({ allItems: [], isLoading: false })
  // One error comes from the failed save, the other from the failed load.
  expect(AppLogger.error).toHaveBeenCalledTimes(2)
})

test('it stays open when reopened while the last dismissal is still being saved', async () => {
  await loadWhatsNew(contentOf('a'))
  presentWhatsNew('settings', track)
  // Not awaited, so that the reopening below falls between the start and the end of the save.
  const dismissal = dismissVisibleWhatsNew(track)
  presentWhatsNew('settings', track)
  await dismissal
  expect(shownIds()).toBe('a')
})

test('broken items are skipped', async () => {
  const { title, whatsNewItems } = contentOf('a')
  // The cast lets malformed entries past the type check. The valid item comes last, so one bad
  // entry must not end the parsing early.
  const broken = [
    null,
    { itemId: null, title: 'b', body: 'b' },
    { itemId: 'c', title: null, body: null },
    { itemId: 'd', title: 7, body: {} },
  ] as never[]
  const loaded = await loadWhatsNew({ title, whatsNewItems: [...broken, ...whatsNewItems] })
  expect(idsOf(loaded?.allItems)).toBe('a')
})

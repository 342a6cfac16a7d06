/*
 * Checks when the review lets the user continue, and which view is in focus as sections ask for
 * views. Each stub section hands its view callback to the test, which calls it as a page would and
 * then reads the focused view from the latest render.
 */
import { act } from '@testing-library/react-native'
import { createTestLogic } from '../../testing'
import {
  type CreateCardReviewDetails,
  CreateCardReviewDetailsHeadless,
  type ReviewSection,
} from './CreateCardReviewDetailsHeadless'

/**
 * Both sections are ready by default, so `changes` alone decides whether the person section blocks
 * the review.
 */
async function open(changes: Partial<ReviewSection> = {}) {
  const openView: Record<string, Parameters<ReviewSection['renderSection']>[0]> = {}
  const section = (name: string): ReviewSection => ({
    name,
    renderSection: (requestView) => {
      openView[name] = requestView
      return name
    },
    loading: false,
    outstandingRequirements: [],
  })
  const { result } = await createTestLogic().run(CreateCardReviewDetailsHeadless, {
    businessSection: section('business'),
    personSection: { ...section('person'), ...changes },
  })
  const current = () => result.current as CreateCardReviewDetails
  const focused = () => {
    const { activeSection, activeSectionView, activeSectionViewType } = current().focusedViewProps
    return [activeSection?.name, activeSectionView, activeSectionViewType]
  }
  return { current, focused, openView }
}

test.each([
  [{}, true],
  [{ loading: true }, false],
  [{ outstandingRequirements: ['dob'] }, false],
])('with a person section of %j, the user may continue: %s', async (changes, canContinue) => {
  expect((await open(changes)).current().canContinue).toBe(canContinue)
})

test('a section opens a view, which moves on within the section, back to a person, and closes', async () => {
  const { current, focused, openView } = await open()
  const closed = [undefined, null, undefined]
  // Nothing is open yet, so there is no section to move within and the request is dropped.
  await act(async () => current().focusedViewProps.handleRequestView('owners'))
  expect(focused()).toEqual(closed)
  await act(async () => openView.person?.('owners', { type: 'list' }))
  expect(focused()).toEqual(['person', 'owners', 'list'])
  // A person id replaces the view alone: section and type stay, so the type is still `list`.
  await act(async () => current().focusedViewProps.onClose({ personId: 'person_1' }))
  expect(focused()).toEqual(['person', 'person_1', 'list'])
  // This handler takes no type, so `list` gives way to `singlePage`.
  await act(async () => current().focusedViewProps.handleRequestView('address'))
  expect(focused()).toEqual(['person', 'address', 'singlePage'])
  await act(async () => current().focusedViewProps.onClose())
  expect(focused()).toEqual(closed)
})

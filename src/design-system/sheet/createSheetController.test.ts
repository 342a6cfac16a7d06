/*
 * Tests the sheet logic without rendering: snap point parsing and matching, the resting place
 * after a drag, and the controller's life cycle. The controller tests use a fake panel that
 * records its commands and finishes hiding on request, which lets them act in the middle of a
 * closing animation.
 */
import { createSheetController } from './createSheetController'
import { restAfterDrag } from './restAfterDrag'
import { nearestSnapPoint, parseSnapPoint, type SnapPoint } from './snapPoints'

test.each([
  [300, { type: 'height', value: 300 }],
  ['50%', { type: 'fraction', value: 0.5 }],
  ['300', { type: 'height', value: 300 }],
])('parses the snap point %j', (point, parsed) => expect(parseSnapPoint(point)).toEqual(parsed))

const shares = ['25%', '50%', '90%']

// '75%' is 15 away from '90%' and 25 away from '50%', so it gives index 2. 300 is equally far from
// 200 and 400, and the tie goes to the lower index.
test.each<[SnapPoint, SnapPoint[], number]>([
  ['75%', shares, 2],
  ['60%', shares, 1],
  [400, shares, 2],
  ['400', shares, 0],
  [300, [200, 400], 0],
  [300, [], 0],
])('%j among %j snaps to the nearest of its type', (point, snapPoints, index) => {
  expect(nearestSnapPoint(point, snapPoints)).toBe(index)
})

// The nearest rest does not decide: 150 is closer to 0 than to 418, yet the sheet goes down,
// because it was dragged far enough from its start. A fast flick counts even after a move of just
// 18.
test.each([
  ['stays when hardly moved', { start: 0, offset: 80, speed: 0 }, 0],
  ['goes down to the half', { start: 0, offset: 150, speed: 0 }, 418],
  ['goes up to the top', { start: 418, offset: 300, speed: 0 }, 0],
  ['leaves below the half', { start: 418, offset: 530, speed: 0 }, 'hidden'],
  ['leaves from the top in one go', { start: 0, offset: 600, speed: 0 }, 'hidden'],
  ['follows a flick', { start: 418, offset: 400, speed: -800 }, 0],
])('a released sheet %s', (_, drag, rest) => expect(restAfterDrag(drag, [0, 418])).toBe(rest))

/**
 * `heard` collects the callbacks in one list, so their order is tested too; `moves` collects the
 * commands sent to the panel.
 */
function openSheet(index: number, snapPoints: SnapPoint[] = [100, 200, 300]) {
  const heard: unknown[] = []
  const sheet = createSheetController(index, {
    snapPoints,
    onClose: () => heard.push('close'),
    onDismiss: () => heard.push('dismiss'),
    onChange: (next) => heard.push(next),
  })
  const moves: string[] = []
  let finishHiding = () => undefined as void
  const panel = {
    expand: () => void moves.push('expand'),
    partialExpand: () => void moves.push('partialExpand'),
    hide: () => {
      moves.push('hide')
      return new Promise<void>((resolve) => {
        finishHiding = resolve
      })
    },
  }
  // Like the component: the panel is mounted while there is an opening.
  const draw = () => sheet.attachPanel(sheet.getOpening() ? panel : null)
  sheet.subscribe(draw)
  // A sheet with a valid start index is already open before `draw` subscribes, so its panel is
  // attached by hand.
  draw()
  // Waits one microtask after the promise resolves, so that the controller can react before the
  // assertions.
  const hidden = async () => {
    finishHiding()
    await Promise.resolve()
  }
  return { sheet, heard, moves, hidden }
}

const closed = ['close', 'dismiss', -1]

// With three snap points, index 5 is clamped to 2 and -3 to 0.
test('a sheet that starts closed fires no callback, and opens at a valid index', () => {
  const { sheet, heard } = openSheet(-1)
  sheet.followIndex(-1)
  expect(heard).toEqual([])
  sheet.methods.snapToIndex(5)
  expect(sheet.getOpening()).toMatchObject({ isExpanded: true })
  sheet.methods.snapToIndex(-3)
  expect(heard).toEqual([2, 0])
})

// The repeated -1 is not a change of the prop, so it must not undo `present`.
test('an effect that runs twice does not close a sheet that was opened in between', () => {
  const { sheet, heard } = openSheet(-1)
  sheet.followIndex(-1)
  sheet.methods.present()
  sheet.followIndex(-1)
  expect(heard).toEqual([0])
  expect(sheet.getOpening()).toBeDefined()
})

test('an open sheet moves between two snap points, and stays put with only one', () => {
  const { sheet, moves } = openSheet(0)
  sheet.methods.expand()
  sheet.methods.collapse()
  expect(moves).toEqual(['expand', 'partialExpand'])

  const single = openSheet(0, [200])
  single.sheet.methods.expand()
  expect(single.moves).toEqual([])
})

test('each opening is reported closed once, after the sheet is hidden', async () => {
  const { sheet, heard, moves, hidden } = openSheet(0)
  sheet.methods.close()
  sheet.methods.dismiss()
  expect([heard, moves]).toEqual([[], ['hide']])
  await hidden()
  // The parent catching up with -1 must not report the same closing again.
  sheet.followIndex(-1)
  expect(heard).toEqual(closed)
  expect(sheet.getOpening()).toBeUndefined()
})

// Of the two requests made during closing, the later one wins. The new id matters because the
// component uses it as the panel's key.
test('a sheet reopened while closing returns at the last requested index', async () => {
  const { sheet, heard, hidden } = openSheet(0)
  const first = sheet.getOpening()
  sheet.methods.close()
  sheet.methods.snapToIndex(0)
  sheet.methods.snapToIndex(2)
  await hidden()
  expect(heard).toEqual([...closed, 2])
  expect(sheet.getOpening()).toMatchObject({ isExpanded: true })
  expect(sheet.getOpening()?.id).not.toBe(first?.id)
})

test('a sheet closed at once by its parent is not closed again by the interrupted animation', async () => {
  const { sheet, heard, hidden } = openSheet(0)
  sheet.methods.close()
  // -1 ends the closing at once and reports it; 1 then starts a new opening, which the old `hide`
  // promise must leave alone when it resolves.
  sheet.followIndex(-1)
  sheet.followIndex(1)
  await hidden()
  expect(heard).toEqual(closed)
  expect(sheet.getOpening()).toBeDefined()
})

/*
 * Shows a calendar in a modal `dialog` element and resolves with the picked day, or with null when
 * it closes without one. Each call builds its own elements and styles and removes them on close.
 * `createCalendar` keeps the shown month and redraws the grid for it, while `openDatePicker` owns
 * the result: a pick is stored first, then the dialog closes, and the close handler resolves.
 */
import { placeDropDown } from '@/design-system/menu/placeDropDown'
import type { DatePickerOptions, OpenDatePicker } from './DatePickerOptions'
import { datePickerStyle } from './datePickerStyle'

type Limits = Pick<DatePickerOptions, 'minimumDate' | 'maximumDate'>

/** Like the native dialog, it uses the device's language and appears above everything else in the app. */
export const openDatePicker: OpenDatePicker = ({ initialDate = new Date(), sourceRect, ...options }) =>
  new Promise((resolve) => {
    let picked: Date | null = null
    const dialog = element('dialog', 'date-picker')
    dialog.setAttribute('aria-modal', 'true')
    const style = element('style')
    style.textContent = datePickerStyle(options.colorScheme)
    const calendar = createCalendar(initialDate, options, (day) => {
      // Keeps the time of day of `initialDate`. Year, month and day are set in one call because
      // single steps could overflow: the 31st moved to February would land in March.
      picked = new Date(initialDate)
      picked.setFullYear(day.getFullYear(), day.getMonth(), day.getDate())
      dialog.close()
    })
    dialog.append(style, calendar)
    // The calendar fills the dialog, so a click on the dialog element itself is a click on the backdrop.
    dialog.onclick = ({ target }) => target === dialog && dialog.close()
    // A modal screen closes on any press outside itself that reaches the document.
    dialog.onpointerdown = stop
    // Swallow the Escape keyup, which would also close a sheet underneath.
    dialog.oncancel = () => addEventListener('keyup', stop, { capture: true, once: true })
    dialog.onclose = () => {
      dialog.remove()
      resolve(picked)
    }
    // `showModal` throws for a dialog outside the document, and `moveBeside` can measure the
    // dialog only once it is shown, so this order is needed.
    document.body.append(dialog)
    dialog.showModal()
    if (sourceRect) moveBeside(dialog, sourceRect)
    calendar.querySelector<HTMLElement>('[aria-pressed=true]')?.focus()
  })

const stop = (event: Event) => event.stopPropagation()

function moveBeside(dialog: HTMLElement, anchor: NonNullable<DatePickerOptions['sourceRect']>) {
  const size = { width: dialog.offsetWidth, height: dialog.offsetHeight }
  const window = { width: innerWidth, height: innerHeight }
  const { left, top } = placeDropDown(anchor, size, window, { top: 0, bottom: 0 })
  // The browser centres a modal dialog with auto margins, which would shift it away from this
  // position.
  Object.assign(dialog.style, { margin: '0', left: `${left}px`, top: `${top}px` })
}

function createCalendar(chosen: Date, limits: Limits, onPick: (day: Date) => void): HTMLElement {
  const calendar = element('div', 'calendar')
  const title = element('strong')
  title.ariaLive = 'polite'
  const days = element('div', 'days')
  let shown = dayOfMonth(chosen, 1)

  const steps = [-12, -1, 1, 12].map((months) => {
    const button = element('button', 'step')
    button.innerHTML = `<svg viewBox="0 0 24 24" aria-hidden="true"><path d="${arrows[months]}"/></svg>`
    button.onclick = () => show(dayOfMonth(shown, 1, months))
    return { button, months }
  })

  const show = (month: Date) => {
    shown = month
    title.textContent = format(month, { month: 'long', year: 'numeric' })
    for (const { button, months } of steps) {
      const target = dayOfMonth(month, 1, months)
      button.ariaLabel = format(target, { month: 'long', year: 'numeric' })
      // Day 0 of the next month is the last day of the target month, so a step is disabled only if
      // the whole month is outside the limits. With a minimum of 10 January, January stays
      // reachable.
      button.disabled = isOutside(target, dayOfMonth(target, 0, 1), limits)
    }
    days.replaceChildren(
      ...daysShown(month).map((day) => {
        const button = element('button')
        button.textContent = `${day.getDate()}`
        button.ariaLabel = format(day, { dateStyle: 'full' })
        button.ariaPressed = `${isSameDay(day, chosen)}`
        if (isSameDay(day, new Date())) button.ariaCurrent = 'date'
        // Days outside the month are hidden and only fill the grid.
        button.hidden = day.getMonth() !== month.getMonth()
        button.disabled = button.hidden || isOutside(day, day, limits)
        button.onclick = () => onPick(day)
        return button
      }),
    )
  }

  const head = element('div', 'head')
  const [yearBack, monthBack, monthOn, yearOn] = steps.map(({ button }) => button)
  head.append(yearBack!, monthBack!, title, monthOn!, yearOn!)
  const weekdays = element('div', 'weekdays')
  weekdays.ariaHidden = 'true'
  weekdays.append(
    ...daysShown(shown)
      .slice(0, 7)
      .map((day) => Object.assign(element('span'), { textContent: format(day, { weekday: 'narrow' }) })),
  )
  calendar.append(head, weekdays, days)
  calendar.onkeydown = (event) => {
    const step = arrowSteps[event.key]
    // Focus outside the day grid gives index -1 and no `from`, so the key keeps its default
    // action.
    const from = daysShown(shown)[[...days.children].indexOf(document.activeElement!)]
    if (!step || !from) return
    event.preventDefault()
    const target = dayOfMonth(from, from.getDate() + step)
    if (isOutside(target, target, limits)) return
    // Right from 31 January leads to 1 February, which is hidden in January's grid and cannot take
    // focus, so the month changes first. `show` replaces the buttons, hence the new lookup.
    if (target.getMonth() !== shown.getMonth()) show(dayOfMonth(target, 1))
    const place = daysShown(shown).findIndex((day) => isSameDay(day, target))
    days.querySelectorAll('button')[place]?.focus()
  }
  show(shown)
  return calendar
}

/** The number of days that each arrow key moves. */
const arrowSteps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 }

/** Six weeks, whatever the month, so that the calendar keeps its height. */
function daysShown(month: Date): Date[] {
  const locale: Intl.Locale & { getWeekInfo?: () => { firstDay: number } } = new Intl.Locale(
    navigator.language,
  )
  const firstWeekday = locale.getWeekInfo?.().firstDay ?? 1
  // Expects the first of a month. January 2026 starts on a Thursday (4), so with weeks from Monday
  // (1) three days come before it and the grid starts on 29 December.
  const before = (month.getDay() - firstWeekday + 7) % 7
  return Array.from({ length: 42 }, (_, index) => dayOfMonth(month, 1 + index - before))
}

/** Uses noon, which no daylight saving change skips. */
const dayOfMonth = (date: Date, day: number, months = 0) =>
  new Date(date.getFullYear(), date.getMonth() + months, day, 12)

/**
 * Sorts like the calendar: 31 January 2026 gives 20260031 and 1 February gives 20260101, as months
 * count from 0.
 */
const dayNumber = (date: Date) => date.getFullYear() * 10000 + date.getMonth() * 100 + date.getDate()
const isSameDay = (one: Date, other: Date) => dayNumber(one) === dayNumber(other)

/**
 * The limits themselves can be picked, and their time of day is ignored.
 */
function isOutside(first: Date, last: Date, { minimumDate, maximumDate }: Limits): boolean {
  const isTooEarly = minimumDate !== undefined && dayNumber(last) < dayNumber(minimumDate)
  return isTooEarly || (maximumDate !== undefined && dayNumber(first) > dayNumber(maximumDate))
}

const format = (date: Date, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(navigator.language, options).format(date)

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className = '',
): HTMLElementTagNameMap[Tag] {
  return Object.assign(document.createElement(tag), { className })
}

/**
 * The keys are the month offsets in `steps`, so a new offset needs an arrow here.
 */
const arrows: Record<number, string> = {
  [-12]: 'm11.5 6-6 6 6 6M18.5 6l-6 6 6 6',
  [-1]: 'm14.5 6-6 6 6 6',
  1: 'm9.5 6 6 6-6 6',
  12: 'm5.5 6 6 6-6 6M12.5 6l6 6-6 6',
}

/*
 * Declares the tour's button labels and announcement texts for translation. The caller fills the
 * placeholders: with `current` 1 and `total` 2, the step announcement ends in "Step 1 of 2" on a
 * line of its own, after the title and body.
 */
import { message } from '@wisp/intl'

export const messages = {
  start: message({ id: 'tillbook_app.spotlightTour.start', defaultMessage: 'Start tour' }),
  next: message({ id: 'tillbook_app.spotlightTour.next', defaultMessage: 'Next' }),
  done: message({ id: 'tillbook_app.spotlightTour.done', defaultMessage: 'Done' }),
  close: message({ id: 'tillbook_app.spotlightTour.close', defaultMessage: 'Close tour' }),
  nextTarget: message({ id: 'tillbook_app.spotlightTour.nextTarget', defaultMessage: 'Next tour step' }),
  finishTarget: message({ id: 'tillbook_app.spotlightTour.finishTarget', defaultMessage: 'Finish tour' }),
  welcomeAnnouncement: message({
    id: 'tillbook_app.spotlightTour.welcome.announcement',
    defaultMessage: '{title}\n{body}',
  }),
  stepAnnouncement: message({
    id: 'tillbook_app.spotlightTour.step.announcement',
    defaultMessage: '{title}\n{body}\nStep {current} of {total}',
  }),
}

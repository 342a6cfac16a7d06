/*
 * Defines what the tour says and which views it points at. The steps are the source: their literal
 * `targetKey` values form the `SpotlightTargetKey` type, which in turn fixes the keys of the
 * registrations. A step with a new target therefore does not compile until that target is
 * registered.
 */
import { TAB_BAR } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { message } from '@wisp/intl'
import type { SpotlightPlacement } from './spotlightGeometry'

export const spotlightWelcome = {
  title: message({
    id: 'tillbook_app.spotlightTour.welcome.title',
    defaultMessage: 'Welcome to the redesigned Tillbook app',
  }),
  body: message({
    id: 'tillbook_app.spotlightTour.welcome.body',
    defaultMessage:
      'We’ve reorganized navigation so you can find your tools faster. Take a short tour to see what moved.',
  }),
}

/** In the order of the tour. `key` names the step in analytics. */
export const spotlightSteps = [
  {
    key: 'home_charts_v1',
    targetKey: 'home_charts',
    title: message({
      id: 'tillbook_app.spotlightTour.charts.title',
      defaultMessage: 'More detailed reports',
    }),
    body: message({
      id: 'tillbook_app.spotlightTour.charts.body',
      defaultMessage: 'Your favorite reports include more detail and are quicker to find.',
    }),
  },
  {
    key: 'global_search_v1',
    targetKey: 'global_search',
    title: message({
      id: 'tillbook_app.spotlightTour.search.title',
      defaultMessage: 'Find everything in Search',
    }),
    body: message({
      id: 'tillbook_app.spotlightTour.search.body',
      defaultMessage: 'Search your payments, invoices, and customers from one place.',
    }),
  },
] as const

/**
 * An index outside the list gives the first step: 2 gives the charts step, not undefined.
 */
export const getSpotlightStep = (index: number) => spotlightSteps[index] ?? spotlightSteps[0]

export type SpotlightTargetKey = (typeof spotlightSteps)[number]['targetKey']

type TargetRegistration = {
  /**
   * `useSpotlightTarget` hands this out as the view's `testID`.
   */
  accessibilityId: string
  cutoutPadding: number
  cornerRadius: number
  tooltipPlacement: SpotlightPlacement
}

/**
 * Half the tab height as corner radius gives a cutout of that height fully round ends. With
 * 'above', `placeSpotlightPopover` still goes below when there is no room.
 */
export const SPOTLIGHT_TARGET_REGISTRATIONS: Record<SpotlightTargetKey, TargetRegistration> = {
  home_charts: {
    accessibilityId: 'spotlight-highlight-home-charts',
    cutoutPadding: dsSizes.padding.spacing4,
    cornerRadius: dsSizes.borderRadius.medium,
    tooltipPlacement: 'above',
  },
  global_search: {
    accessibilityId: 'floating-tab-search',
    cutoutPadding: 0,
    cornerRadius: TAB_BAR.TAB_HEIGHT / 2,
    tooltipPlacement: 'above',
  },
}

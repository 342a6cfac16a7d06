/*
 * Joins the headless collection of a recipient's details to the UI that draws it, with a spinner
 * and an error view to go with them, for KycCollectionModal to render.
 */
import { KycCollectionHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { KycCollectionUi } from './KycCollectionUi'

export const KycCollection = attach(KycCollectionHeadless, KycCollectionUi, {
  uuid: '00F823QA',
  project: 'plinthar',
  component: 'KycCollection',
  headlessComponent: 'KycCollectionHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})

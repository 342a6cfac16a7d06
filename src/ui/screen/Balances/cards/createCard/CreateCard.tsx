/*
 * Attaches the create-card form to the headless component that supplies its data and submit
 * function; no error component is given, as the form shows load errors itself.
 */
import { attach } from '@/money-management/core/attach'
import { CreateCardHeadless } from '@/money-management'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { CreateCardUi } from './CreateCardUi'

export const CreateCard = attach(CreateCardHeadless, CreateCardUi, {
  uuid: '000M6O2A',
  project: 'plinthar',
  component: 'CreateCard',
  headlessComponent: 'CreateCardHeadless',
  ErrorComponent: false,
  LoadingFallback: <LoadingScreen />,
})

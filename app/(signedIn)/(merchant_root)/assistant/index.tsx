/*
 * Wraps the assistant's screen in its provider here, so the provider lives as long as this route.
 */
import { AssistantProvider } from '@/ui/screen/Assistant/AssistantProvider'
import { AssistantScreen } from '@/ui/screen/Assistant/AssistantScreen'

export default function AssistantIndex() {
  return (
    <AssistantProvider>
      <AssistantScreen />
    </AssistantProvider>
  )
}

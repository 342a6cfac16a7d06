import { AssistantScreen } from '@/ui/screen/Assistant/AssistantScreen'

export default function AssistantIndex() {
  return <AssistantScreen />
}

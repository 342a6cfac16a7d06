import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { RecentActivityList } from '@/ui/screen/Home/RecentActivityList'

export default function RecentActivityIndex() {
  return (
    <ActivationWrapper>
      <RecentActivityList />
    </ActivationWrapper>
  )
}

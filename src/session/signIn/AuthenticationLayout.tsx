import createScreenOptions from '@/navigation/createScreenOptions'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

/** The frame of both modals. */
export function AuthenticationLayout({ title }: { title: string }) {
  return (
    <LumoRootStackWrapper>
      <LumoStack initialRouteName="index" isModal>
        <LumoStack.Screen name="index" options={createScreenOptions({ title })} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}

import LumoStack from '@/navigation/LumoStack'

export function CardholderRootLayout() {
  return (
    <LumoStack>
      <LumoStack.Screen name="cards/index" options={{ title: 'My cards' }} />
    </LumoStack>
  )
}

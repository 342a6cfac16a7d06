/*
 * Declares the stack of a merchant's screens, with the tabs as its first route and the other flows
 * as siblings that open over them. Option sets built once at module load are shared between
 * routes, and a few routes spell out their own. The stack passes its screens through
 * `addTestModeBanner`, which reads the `presentation` in their options, so the options chosen here
 * also decide which screens carry a banner of their own on iOS.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { useSpotlightNavigationListener } from './spotlight/useSpotlightNavigationListener'
import { addTestModeBanner } from './TestModeBanner'

/**
 * One object serves several screens. Spread it to vary it, as `(root)` does to add its fade; a
 * change in place would reach the others too.
 */
const page = createScreenOptions({ headerShown: false })
const modal = createScreenOptions({ kind: 'modal' })

/** The tabs, and the flows that open over them. */
export function MerchantRootLayout() {
  // The initial route, the listener's argument and the first screen must all use the name
  // `(root)`. `fundryOffer` asks for `transparentModal`, not `modal`, so `addTestModeBanner` adds
  // nothing to it, and its clear background lets the screen beneath show through.
  return (
    <LumoStack
      initialRouteName="(root)"
      screenLayout={addTestModeBanner}
      screenListeners={useSpotlightNavigationListener('(root)')}
    >
      <LumoStack.Screen name="(root)" options={{ ...page, animation: 'fade' }} />
      <LumoStack.Screen name="recentActivity" options={page} />
      <LumoStack.Screen name="chartsSettings" options={createScreenOptions({ kind: 'fullScreenModal' })} />
      <LumoStack.Screen name="createPayment" options={modal} />
      <LumoStack.Screen name="createPayout" options={modal} />
      <LumoStack.Screen name="customerForm" options={modal} />
      <LumoStack.Screen name="approvalConfirmation" options={modal} />
      <LumoStack.Screen name="customerAssignment" options={modal} />
      <LumoStack.Screen name="createPaymentLink" options={modal} />
      <LumoStack.Screen name="sharePaymentLink" options={modal} />
      <LumoStack.Screen name="createSubscription" options={modal} />
      <LumoStack.Screen name="refund" options={modal} />
      <LumoStack.Screen name="sendReceipt" options={modal} />
      <LumoStack.Screen name="todayWidgetConfiguration" options={page} />
      <LumoStack.Screen
        name="activation"
        options={{ ...createScreenOptions({ kind: 'fullScreen', headerShown: false }), animation: 'fade' }}
      />
      <LumoStack.Screen name="assistant" options={{ animation: 'fade', headerShown: false }} />
      <LumoStack.Screen name="tapToPayOnboarding" options={modal} />
      <LumoStack.Screen name="tapToPayAddress" options={modal} />
      <LumoStack.Screen name="sendMoneyFlow" options={modal} />
      <LumoStack.Screen name="transferFlow" options={modal} />
      <LumoStack.Screen name="createCard" options={modal} />
      <LumoStack.Screen name="addCurrencyFlow" options={page} />
      <LumoStack.Screen name="checkScan" options={modal} />
      <LumoStack.Screen
        name="fundryOffer"
        options={{
          headerShown: false,
          presentation: 'transparentModal',
          contentStyle: { backgroundColor: 'transparent' },
        }}
      />
    </LumoStack>
  )
}

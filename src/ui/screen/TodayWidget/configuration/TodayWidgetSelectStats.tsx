/*
 * Validates the route's parameters, then shows the figures editor with a Done button in the
 * navigation header. The list of figures is state in `SelectStats`: the editor replaces it and the
 * button saves it.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect, useState } from 'react'
import { Platform, View } from 'react-native'
import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { defaultStatTypes, WidgetDoneButton, WidgetStatsEditor } from './WidgetStatsEditor'

/**
 * An id of one to nine digits, such as "42", becomes a number; "-1" or "4a" fails, and the screen
 * redirects home.
 */
const schema = z.object({
  widgetId: z
    .string()
    .regex(/^\d{1,9}$/)
    .transform(Number),
  selectedAccountId: z.string().regex(/^\w+$/),
})

// The browser's header has no padding of its own.
const headerInset = Platform.select({ web: { marginEnd: 16 } })

export function TodayWidgetSelectStats() {
  const params = useParsedRouteParams('/todayWidgetConfiguration/selectStats', schema)
  return params ? <SelectStats {...params} /> : <RedirectTo path={MERCHANT_HOME_PATH} />
}

function SelectStats({ widgetId, selectedAccountId }: z.infer<typeof schema>) {
  const navigation = useNavigation()
  const [statTypes, setStatTypes] = useState(defaultStatTypes)
  // The navigator renders the header, so the button must be set again after each change, or Done
  // would save an old list.
  useLayoutEffect(() => {
    const config = { widgetId, accountToken: selectedAccountId, statTypes }
    navigation.setOptions({
      headerRight: () => (
        <View style={headerInset}>
          <WidgetDoneButton config={config} />
        </View>
      ),
    })
  }, [navigation, widgetId, selectedAccountId, statTypes])
  return <WidgetStatsEditor selected={statTypes} onChange={setStatTypes} />
}

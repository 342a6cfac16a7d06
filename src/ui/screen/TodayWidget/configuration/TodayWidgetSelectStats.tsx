import { useNavigation } from 'expo-router'
import { useLayoutEffect, useState } from 'react'
import { z } from 'zod'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { defaultStatTypes, WidgetDoneButton, WidgetStatsEditor } from './WidgetStatsEditor'

const schema = z.object({
  widgetId: z
    .string()
    .regex(/^\d{1,9}$/)
    .transform(Number),
  selectedAccountId: z.string().regex(/^\w+$/),
})

export function TodayWidgetSelectStats() {
  const params = useParsedRouteParams('/todayWidgetConfiguration/selectStats', schema)
  return params ? <SelectStats {...params} /> : <RedirectTo path={MERCHANT_HOME_PATH} />
}

function SelectStats({ widgetId, selectedAccountId }: z.infer<typeof schema>) {
  const navigation = useNavigation()
  const [statTypes, setStatTypes] = useState(defaultStatTypes)
  useLayoutEffect(() => {
    const config = { widgetId, accountToken: selectedAccountId, statTypes }
    navigation.setOptions({ headerRight: () => <WidgetDoneButton config={config} /> })
  }, [navigation, widgetId, selectedAccountId, statTypes])
  return <WidgetStatsEditor selected={statTypes} onChange={setStatTypes} />
}

import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import type { OpenDatePicker } from './DatePickerOptions'

/** The native Android dialog. It is centred in the window and follows the theme that the app has set. */
export const openDatePicker: OpenDatePicker = ({ initialDate = new Date(), minimumDate, maximumDate }) =>
  new Promise((resolve, reject) =>
    DateTimePickerAndroid.open({
      mode: 'date',
      value: initialDate,
      minimumDate,
      maximumDate,
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    }),
  )

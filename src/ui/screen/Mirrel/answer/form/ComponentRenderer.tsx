/*
 * Chooses the field or view for a component by its type and hands on all props unchanged.
 */
import { CheckboxField, InputField, SelectField, SubmitButton } from './formFields'
import { ChartView, DataTable, MeterChart, PropertyList, Timeline } from './formViews'
import type { ComponentProps } from './formValues'

/** One control or view of a form. An unknown one draws nothing. */
export function ComponentRenderer(props: ComponentProps) {
  // Each type is an element of its own rather than a function call, so its hooks stay separate
  // from those of the others.
  switch (props.component.type) {
    case 'Input':
      return <InputField {...props} />
    case 'Select':
      return <SelectField {...props} />
    case 'Checkbox':
      return <CheckboxField {...props} />
    case 'Button':
      return <SubmitButton {...props} />
    case 'DataTable':
      return <DataTable {...props} />
    // Both charts share a view, which receives the component and with it the type.
    case 'BarChart':
    case 'LineChart':
      return <ChartView {...props} />
    case 'MeterChart':
      return <MeterChart {...props} />
    case 'PropertyList':
      return <PropertyList {...props} />
    case 'Timeline':
      return <Timeline {...props} />
    default:
      return null
  }
}

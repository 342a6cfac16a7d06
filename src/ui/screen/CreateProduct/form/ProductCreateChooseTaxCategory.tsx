/*
 * Lets the user search the tax codes by name and pick one for the new product. One query supplies
 * the list; the popular section and the categories are derived from it on each render, and each
 * section applies the search text itself. Tapping a row writes the code to the store shared with
 * the form, where it takes precedence over the account's default, and then goes back.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SearchBox } from '@/ui/kit/SearchBox'
import { message, useIntl } from '@wisp/intl'
import { productCreateStore, type TaxCode } from '../productCreateStore'
import useTaxCodesQuery from '../useTaxCodesQuery'
import { MOST_POPULAR_TAX_CODES, taxCodesVariables } from './useDefaultTaxCode'

const messages = {
  searchPlaceholder: message({
    id: 'tillbook_app.taxCodes.searchPlaceholder',
    defaultMessage: 'Search tax categories',
  }),
  errorTitle: message({ id: 'tillbook_app.taxCodes.errorTitle', defaultMessage: 'Something went wrong' }),
  errorSubtitle: message({
    id: 'tillbook_app.taxCodes.errorSubtitlev2',
    defaultMessage: 'An error occurred while loading tax categories.',
  }),
  mostPopular: message({ id: 'tillbook_app.taxCodes.categoryMostPopular', defaultMessage: 'Most popular' }),
}

/**
 * The sections appear in this order, and each key is compared with the hierarchyLevel0 of a code.
 * A code with another value there is listed only if it is among the popular ones.
 */
const categories = [
  {
    key: 'digital',
    title: message({ id: 'tillbook_app.taxCodes.categoryDigital', defaultMessage: 'Digital products' }),
  },
  {
    key: 'physical',
    title: message({ id: 'tillbook_app.taxCodes.categoryPhysical', defaultMessage: 'Physical products' }),
  },
  {
    key: 'services',
    title: message({ id: 'tillbook_app.taxCodes.categoryServices', defaultMessage: 'Services' }),
  },
  {
    key: 'events',
    title: message({ id: 'tillbook_app.taxCodes.categoryEvents', defaultMessage: 'Events' }),
  },
]

/** The whole tax catalogue, in groups. */
export function ProductCreateChooseTaxCategory() {
  const intl = useIntl()
  const { bottom } = useSafeAreaInsets()
  const [query, setQuery] = useState('')
  // With notifyOnNetworkStatusChange a retry sets loading again, which takes the error message
  // away and shows the loading screen until the answer comes.
  const { data, loading, error, refetch } = useTaxCodesQuery({
    variables: taxCodesVariables,
    notifyOnNetworkStatusChange: true,
    component: 'ProductCreateChooseTaxCategory',
  })
  // Codes without a name are dropped here, because the sorting and the search below call string
  // methods on it. Until the data arrives the list is empty and no section shows. The categories
  // sort the new array that their own filter returns, so the order of this one stays as it is.
  const taxCodes = (data?.v1TaxCodes?.data ?? []).filter(({ name }) => name)
  // Follows the order of the constant, not that of the server. An id that the server did not
  // return becomes an empty array, which flatMap removes. A popular code is not taken out of its
  // category.
  const popular = MOST_POPULAR_TAX_CODES.flatMap((id) => taxCodes.find((code) => code.id === id) ?? [])

  // The search box must remain the first child, because stickyHeaderIndices pins the child at
  // index 0. With "handled", a tap on a row selects it even while the keyboard is open, instead of
  // only closing the keyboard.
  return (
    <Surface fill>
      <ScrollView
        {...scrollRegionProps}
        stickyHeaderIndices={[0]}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing(2) }]}
      >
        <Surface style={styles.search}>
          <SearchBox
            value={query}
            placeholder={intl.formatMessage(messages.searchPlaceholder)}
            onChangeText={setQuery}
          />
        </Surface>
        {error && !loading ? (
          <MessageScreen
            type="error"
            title={intl.formatMessage(messages.errorTitle)}
            subtitle={intl.formatMessage(messages.errorSubtitle)}
            onActionPressed={() => void refetch().catch(() => {})}
          />
        ) : null}
        {loading && <LoadingScreen />}
        <FilteredCategory name={intl.formatMessage(messages.mostPopular)} taxCodes={popular} query={query} />
        {categories.map(({ key, title }) => (
          <FilteredCategory
            key={key}
            name={intl.formatMessage(title)}
            taxCodes={taxCodes
              .filter(({ hierarchyLevel0 }) => hierarchyLevel0 === key)
              .sort((one, other) => one.name.localeCompare(other.name, intl.locale))}
            query={query}
          />
        ))}
      </ScrollView>
    </Surface>
  )
}

type FilteredCategoryProps = { name: string; taxCodes: readonly TaxCode[]; query: string }

function FilteredCategory({ name, taxCodes, query }: FilteredCategoryProps) {
  // Ignores case and matches anywhere in the name, so "serv" finds "Web services". An empty query
  // is part of every name and keeps the whole section.
  const found = taxCodes.filter((code) => code.name.toLowerCase().includes(query.toLowerCase()))
  // Without this, the heading would stand over nothing when the search matches no code of the
  // section.
  if (found.length === 0) return null
  return (
    <>
      <CategoryHeader category={name} />
      {found.map((taxCode) => (
        <TaxCodeItem key={taxCode.id} taxCode={taxCode} />
      ))}
    </>
  )
}

function CategoryHeader({ category }: { category: string }) {
  return (
    <LumoText
      accessibilityRole="header"
      typography="heading.medium"
      color="color.text"
      style={styles.category}
    >
      {category}
    </LumoText>
  )
}

function TaxCodeItem({ taxCode }: { taxCode: TaxCode }) {
  const choose = () => {
    // The code is stored whole, not just its id, so the form can use it without looking it up
    // again.
    productCreateStore.setValue((picks) => {
      picks.taxCode = taxCode
    })
    router.back()
  }
  return (
    <>
      <LumoPressable
        accessibilityRole="button"
        ios_pressedColor="color.background.action.secondary.pressed"
        onPress={choose}
        style={styles.item}
      >
        <LumoText typography="body.small" color="color.text">
          {taxCode.name}
        </LumoText>
      </LumoPressable>
      <HorizontalDivider />
    </>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  search: { padding: spacing(2) },
  category: { paddingHorizontal: spacing(2), paddingTop: spacing(2), paddingBottom: spacing(1) },
  item: {
    minHeight: 44,
    justifyContent: 'center',
    paddingVertical: spacing(1),
    paddingHorizontal: spacing(2),
  },
})

/*
 * Lets the user pick products and sends them on to the review or to the form for a new product.
 * The selection lives in a shared store: this screen only reads it, to count the entries and to
 * enable the button that leads on. The rows are drawn by `ProductItem`, and a row that needs
 * another price calls back here, so that one bottom sheet serves the whole list.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { AddIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { router } from '@/navigation/router'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoButton from '@/ui/kit/LumoButton'
import { usePaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'
import { ProductPicker } from '@/ui/screen/CreateProduct/picker/ProductPicker'
import { useIntl } from '@wisp/intl'
import { selectionMessages as messages } from './createPaymentLinkMessages'
import { PricePicker } from './PricePicker'
import { ProductItem } from './ProductItem'

const flow = '/(signedIn)/(merchant_root)/createPaymentLink'

/** The first step of a new payment link: its products, with their prices and quantities. */
export function PaymentLinkCreate() {
  const { formatMessage } = useIntl()
  const { isDark } = useTheme()
  const { selection } = usePaymentLinkCreateStore()
  // A missing permission set counts as no permission. The value decides on the button for a new
  // product and also on the hint in the empty list, so that nobody is told to add a product
  // without being able to.
  const canAddProduct = useCurrentAccount().full_permission_set?.includes('product_write') ?? false
  // Counts the entries of the selection, not their quantities. Two entries give 2 in the button's
  // label, whatever their quantities; 0 disables the button, so the review isn't opened from here
  // with nothing to sell.
  const count = Object.keys(selection.products).length
  const priceSheet = useRef<LumoBottomSheetHandle>(null)
  // Undefined until a row first asks for its prices, and until then the sheet has no content. It
  // isn't cleared on closing, so the prices stay in place while the sheet slides away.
  const [product, setProduct] = useState<ProductFragment>()
  // Puts the row's product in the state before opening the sheet, since the sheet's content is
  // drawn from that state and not from an argument of `present`.
  const pickPrice = (picked: ProductFragment) => {
    setProduct(picked)
    priceSheet.current?.present()
  }

  return (
    <>
      <ProductPicker
        heading={formatMessage(messages.heading)}
        searchPlaceholder={formatMessage(messages.searchPlaceholder)}
        headerContent={
          canAddProduct ? (
            <View style={styles.addProduct}>
              <LumoButton
                type="secondary"
                size="medium"
                icon={AddIcon}
                label={formatMessage(messages.addProduct)}
                onPress={() => router.push(`${flow}/createProduct`)}
              />
            </View>
          ) : undefined
        }
        renderItem={(item) => <ProductItem product={item} onPickPrice={pickPrice} />}
        messages={{
          emptyStateHeading: formatMessage(messages.emptyStateHeading),
          emptyStateMessage: canAddProduct ? formatMessage(messages.emptyStateMessage) : '',
          errorTitle: formatMessage(messages.errorTitle),
          errorSubtitle: formatMessage(messages.errorSubtitle),
        }}
        footer={
          <StickyFormFooter style={[styles.footer, { borderTopColor: wispColor('color.border', isDark) }]}>
            <LumoButton
              type="primary"
              size="large"
              label={formatMessage(messages.createProductLinkButton, { count })}
              labelNumberOfLines={2}
              enabled={count > 0}
              onPress={() => router.push(`${flow}/reviewPaymentLink`)}
            />
          </StickyFormFooter>
        }
      />
      <LumoBottomSheet
        ref={priceSheet}
        scrollable
        title={formatMessage(messages.pickPriceTitle)}
        footerButtons={[
          {
            text: formatMessage(messages.doneButton),
            size: 'large',
            // Only closes the sheet. Nothing is handed back to this screen at that point, so there
            // is no choice to confirm or to undo here.
            action: () => priceSheet.current?.dismiss(),
          },
        ]}
      >
        {product && <PricePicker product={product} />}
      </LumoBottomSheet>
    </>
  )
}

const styles = StyleSheet.create({
  addProduct: { paddingHorizontal: spacing(2), paddingBottom: spacing(1.5) },
  footer: { padding: spacing(2), borderTopWidth: StyleSheet.hairlineWidth },
})

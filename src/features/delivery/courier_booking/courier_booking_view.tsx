import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import type { OrderInformation } from '../data/order_information'
import { EditAction } from '../edit_action'
import { FactSection, Facts } from '../fact_section'
import { CourierBooking } from './courier_booking'
import { ParcelView } from './parcel_view'

/** Shows the data that the courier gets for an order, with a button that books the courier. */
export function CourierBookingView({ orderId, isOwnDelivery }: ScreenArguments<'DeliveryInfoMainView'>) {
  const booking = usePageState(
    'DeliveryInfoMainView',
    page => new CourierBooking(page, orderId, isOwnDelivery),
  )
  const canBook = Boolean(booking.information.value.value)
  return (
    <Page
      isText
      title="ডেলিভারি তথ্য"
      actions={canBook && <EditAction onClick={booking.openEdit} />}
      footer={canBook && <PageButton label="নিশ্চিত করুন" onClick={booking.confirm} />}
    >
      <LoadedView of={booking.information}>
        {information =>
          information ? (
            <>
              <ParcelView of={information} />
              <CustomerDeliveryInfoView customer={information.customer} />
              <PickupInfoView pickup={information.pickup} />
            </>
          ) : (
            <EmptyView image="assets/images/empty_box.png" message="ডেলিভারি তথ্য নেই!" subMessage="" />
          )
        }
      </LoadedView>
    </Page>
  )
}

function CustomerDeliveryInfoView({ customer }: Pick<OrderInformation, 'customer'>) {
  return (
    <FactSection title="ডেলিভারি তথ্য">
      <Facts
        of={[
          ['কাস্টমারের নাম', customer.name],
          ['ফোন নাম্বার ', customer.number],
          ['ডেলিভারি জেলা', customer.zilla],
          ['ডেলিভারি থানা', customer.thana],
          ['সম্পূর্ণ ঠিকানা', customer.full_address],
        ]}
      />
    </FactSection>
  )
}

function PickupInfoView({ pickup }: Pick<OrderInformation, 'pickup'>) {
  return (
    <FactSection title="পিকআপ তথ্য">
      <Facts
        of={[
          ['মার্চেন্ট এর নাম ', pickup.merchant_name],
          ['মোবাইল নাম্বার', pickup.mobile],
          ['পিকাপ জেলা', pickup.zilla],
          ['পিকাপ থানা ', pickup.thana],
          ['সম্পূর্ণ ঠিকানা', pickup.full_address],
        ]}
      />
    </FactSection>
  )
}

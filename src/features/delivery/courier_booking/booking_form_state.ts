import type { Handle } from '../../../app/page_stack'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import type { OrderInformation } from '../data/order_information'
import { PickupArea } from '../pickup_area/pickup_area'
import type { CourierBooking } from './courier_booking'

/** The state of the form that corrects a booking. Saving the form also sends the booking. */
export class BookingFormState {
  readonly form = new FieldForm()
  readonly area: PickupArea

  constructor(
    page: Handle,
    private readonly booking: CourierBooking,
    { pickup }: OrderInformation,
  ) {
    this.area = new PickupArea(pickup.zilla, pickup.thana)
    askBeforeLeaving(page, this.form)
  }

  save = async () => {
    if (!this.form.validate()) return
    this.form.save()
    this.booking.correct('pickup', { zilla: this.area.district.value, thana: this.area.thana.value })
    // The page below shows the changes now, so that leaving the form loses nothing.
    this.form.isTouched = false
    await this.booking.confirm()
  }
}

import { FieldForm } from '../../../common/ui/form/field_form'
import type { OrderInformation } from '../data/order_information'
import { PickupArea } from '../pickup_area/pickup_area'
import type { CourierBooking } from './courier_booking'

/** What is picked reaches the booking at once, what is typed only when the form is saved. */
export class DeliveryInfoEditState {
  readonly form = new FieldForm()
  readonly area: PickupArea

  constructor(
    private readonly booking: CourierBooking,
    { pickup }: OrderInformation,
  ) {
    this.area = new PickupArea(pickup.zilla, pickup.thana, (zilla, thana) =>
      booking.correct('pickup', { zilla, thana }),
    )
  }

  save = async () => {
    if (!this.form.validate()) return
    this.form.save()
    await this.booking.confirm()
  }
}

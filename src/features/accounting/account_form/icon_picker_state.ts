import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { Loaded } from '../../../common/ui/loaded'
import type { AccountIcon } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'

/** The icons of the back-end, of which an account bears one. Without them there is nothing to do here. */
export class IconPickerState {
  readonly icons: Loaded<readonly AccountIcon[]>
  readonly selected = signal<AccountIcon | undefined>(undefined)

  constructor(private readonly page: Handle<AccountIcon | true>) {
    this.icons = new Loaded(page, new ChartRepository().getIcons, {
      onFailure: error => LedgrinCommonUtil.somethingWentWrongDialog(failureText(error), page),
      onOffline: () => LedgrinCommonUtil.showWaitForInternetDialog(page),
    })
  }

  dispose() {
    EventHandler.lastClassName = 'icon_select_for_accounting'
  }

  save = () => {
    const icon = this.selected.peek()
    if (icon) this.page.close(icon)
  }
}

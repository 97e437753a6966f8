import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { AccountIcon } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { BookScreen } from '../parts/book_screen'
import { errorsInDialog } from '../parts/show_error_dialog'

const screen = new BookScreen('icon_select_for_accounting')

/** The state of the page on which the icon of a head is picked. */
export class IconPickerState {
  readonly icons: Loaded<readonly AccountIcon[]>
  readonly selected = signal<AccountIcon | undefined>(undefined)
  readonly dispose = screen.leave

  constructor(private readonly page: Handle<AccountIcon>) {
    this.icons = new Loaded(page, new ChartRepository().getIcons, errorsInDialog)
  }

  save = () => {
    const icon = this.selected.peek()
    if (icon) this.page.close(icon)
  }
}

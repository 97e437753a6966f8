import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'

export class PrinterConnectPresenter {
  /** A printer that was saved there ends this page too. */
  async navigateToPrinterSearch(page: Handle<boolean>): Promise<void> {
    if (await openScreen('PrinterSearchView').result) page.close(true)
  }
}

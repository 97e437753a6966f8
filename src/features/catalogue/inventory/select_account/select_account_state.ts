import type { Handle } from '../../../../app/page_stack'
import { Loaded } from '../../../../common/ui/loaded'
import { type CashAccount, OffersRepository } from '../../data/offers_repository'

export class SelectAccountState {
  readonly accounts: Loaded<readonly CashAccount[]>

  constructor(page: Handle<CashAccount>) {
    this.accounts = new Loaded<readonly CashAccount[]>(page, () => new OffersRepository().getCashAccounts())
  }
}

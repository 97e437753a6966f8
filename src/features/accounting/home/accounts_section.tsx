import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { DashedBorder } from '../../../common/ui/notices/dashed_border'
import type { AccountingHomeState } from './accounting_home_state'
import './accounts_section.css'
import { AmountBlock } from './amount_block'
import { HomeSection } from './home_section'

type Accounts = NonNullable<AccountingHomeState['sections']['accounts']['value']['value']>

/**
 * Shows the total balance and each cash or bank account. A new account can be added before the
 * others are loaded.
 */
export function AccountsSection({ state }: { state: AccountingHomeState }) {
  return (
    <HomeSection
      title="অ্যাকাউন্টের হিসাব"
      of={state.sections.accounts}
      placeholder={<AccountStrip state={state} />}
    >
      {accounts => <AccountStrip state={state} accounts={accounts} />}
    </HomeSection>
  )
}

function AccountStrip({ state: { open }, accounts }: { state: AccountingHomeState; accounts?: Accounts }) {
  return (
    <>
      <div class="accounts-total">
        <AmountBlock
          label="মোট ব্যালেন্স"
          amount={accounts?.total_balance}
          color="var(--primary-pale)"
          isLoading={!accounts}
          onClick={() => accounts && open('AccountListMain')}
        />
      </div>
      <div class="accounts-strip">
        {accounts?.list.map(account => (
          <AmountBlock
            key={account.id}
            label={account.name_bn}
            amount={account.balance}
            icon={
              <NetworkImage
                url={account.icon}
                placeholder="assets/images/icon_account.png"
                width={28}
                height={28}
              />
            }
            onClick={() => open('EntryListForSpecificAccount', { account })}
          />
        ))}
        <button
          type="button"
          class="accounts-add"
          onClick={() => open('AccountCreateOrUpdate', { others: accounts?.list })}
        >
          <DashedBorder color="var(--primary)" radius={6} dash={6} gap={4} />
          <AssetImage path="assets/images/add_circle_green.png" />
          {'অ্যাকাউন্ট \nযোগ করুন'}
        </button>
      </div>
    </>
  )
}

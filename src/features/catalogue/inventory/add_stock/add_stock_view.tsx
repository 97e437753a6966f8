import { useEffect } from 'preact/hooks'
import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { realText } from '../../../../common/api/json_text'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { ChoiceCard } from '../../../../common/ui/form/choice_card'
import { TextField } from '../../../../common/ui/form/text_field'
import { NetworkImage } from '../../../../common/ui/images/network_image'
import { NoticeBox } from '../../../../common/ui/notices/notice_box'
import type { EnteredBatch } from '../../data/entered_batch'
import { CombinationNames } from '../product_browser/combination_names'
import { AddStockState } from './add_stock_state'
import './add_stock_view.css'

export interface AddStockArguments extends BatchHeaderProps {
  /** The batch to edit. Undefined for a new batch. */
  stockData?: EnteredBatch
}

interface BatchHeaderProps {
  /** The product's picture. Without it, the page has no header. */
  thumbnail?: string
  productName?: string
  /** The position of the batch in its list, from 0. */
  index?: number
  /** The option values of the combination that gets the stock. */
  combinationNames?: readonly string[]
}

/** Shows the form for one batch of stock: its amount, its cost and how it was paid. */
export function AddStockView({ stockData, ...header }: AddStockArguments) {
  const state = usePageState('AddStockView', page => new AddStockState(page, stockData))
  useEffect(() => void state.loadAccounts(), [state])
  const isReady = state.missing.value === undefined
  return (
    <Page title="স্টক ম্যানেজমেন্ট" footer={<PageButton label="পরবর্তী" enabled={isReady} onClick={state.save} />}>
      {header.thumbnail && <BatchHeader {...header} />}
      <div class="add-stock">
        <h2>স্টক সম্পর্কিত তথ্য</h2>
        <TextField
          form={state.form}
          text={state.quantity}
          label="নতুন স্টকের পরিমাণ"
          hint="নতুন স্টকের পরিমাণ লিখুন"
          kind="amount"
          isMandatory
          errorText="নতুন স্টকের পরিমাণ আবশ্যক"
          onChanged={state.amountChanged}
        />
        <TextField
          form={state.form}
          text={state.unitPrice}
          label="একক প্রতি ক্রয় মূল্য"
          hint="একক প্রতি ক্রয় মূল্য লিখুন"
          kind="amount"
          enabled={state.hasQuantity.value}
          onDisabledTap={state.askForQuantity}
          onChanged={state.amountChanged}
        />
        {state.hasQuantity.value && state.hasPrice.value ? <Total state={state} /> : <NoPriceWarning />}
        {state.hasPrice.value && <Accounting state={state} />}
      </div>
    </Page>
  )
}

function BatchHeader({ thumbnail, productName, index, combinationNames = [] }: BatchHeaderProps) {
  return (
    <div class="add-stock-header">
      <NetworkImage url={thumbnail} width={52} height={52} />
      <div>
        {index !== undefined && <p class="add-stock-batch">ব্যাচ #{index + 1}</p>}
        {productName !== undefined && <p class="add-stock-name">{productName}</p>}
        {combinationNames.length > 0 && <CombinationNames names={combinationNames} />}
      </div>
    </div>
  )
}

function NoPriceWarning() {
  return (
    <NoticeBox
      icon="assets/images/stock_warning.svg"
      message="ক্রয়মূল্য না প্রদান করলে হিসাব খাতায় সঠিক হিসাব দেখা যাবে না।"
    />
  )
}

function Total({ state: { quantity, unitPrice, total } }: { state: AddStockState }) {
  return (
    <NoticeBox
      icon="assets/images/stock_warning_info.svg"
      message={`মোট ক্রয়মূল্য : ${quantity} x ৳ ${unitPrice} = ৳ ${realText(total.value)}`}
      look="advice"
    />
  )
}

function Accounting({ state }: { state: AddStockState }) {
  const isDue = state.isDue.value
  return (
    <>
      <h2>হিসাব তথ্য</h2>
      <p class="add-stock-label">লেনদেনের ধরণ *</p>
      <div class="add-stock-types">
        <button type="button" aria-pressed={!isDue} onClick={state.choosePaid}>
          পরিশোধকৃত
        </button>
        <button type="button" class="add-stock-types-due" aria-pressed={isDue} onClick={state.chooseDue}>
          বাকি
        </button>
      </div>
      {isDue && <PaidAmount state={state} />}
      <ChoiceCard
        form={state.form}
        isMissing={() => state.isMarked('supplier')}
        label={isDue ? 'সাপ্লায়ার *' : 'সাপ্লায়ার'}
        chosen={state.supplier.value.supplierName}
        onClick={state.chooseSupplier}
      />
      <ChoiceCard
        form={state.form}
        isMissing={() => state.isMarked('account')}
        label="যে একাউন্ট থেকে যাবে *"
        chosen={state.account.value?.nameBn}
        isDisabled={state.needsNoAccount.value}
        onClick={state.chooseAccount}
      />
    </>
  )
}

function PaidAmount({ state }: { state: AddStockState }) {
  const due = state.due.value
  return (
    <div>
      <TextField
        form={state.form}
        text={state.paidAmount}
        label="পরিশোধকৃত টাকার পরিমান *"
        hint="পরিশোধকৃত টাকার পরিমান *"
        kind="amount"
        isMandatory
        enabled={state.hasQuantity.value}
        onDisabledTap={state.askForQuantity}
        onChanged={state.amountChanged}
      />
      {state.hasQuantity.value && state.paidAmount.value !== '' && (
        <p class={due > 0 ? 'add-stock-due' : 'add-stock-due overpaid'}>
          {due > 0 ? `বাকি আছে ${realText(due)} টাকা` : 'পরিশোধকৃত টাকার পরিমান বাকির পরিমাণ থেকে বেশি হতে পারে না।'}
        </p>
      )}
    </div>
  )
}

import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { ChoiceCard } from '../../../common/ui/form/choice_card'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { Labels } from '../../../common/ui/labels'
import { AccountRow } from '../parts/account_row'
import { FormBand } from '../parts/form_band'
import type { HeadFormArguments } from '../screens'
import { BalanceTypeChoice, NameField, OpeningBalanceField } from './account_fields_view'
import { HeadFormState } from './head_form_state'
import './account_form.css'
import './head_form_view.css'

export function HeadForm(given: HeadFormArguments) {
  const state = usePageState('AddUpdateAccount', page => new HeadFormState(page, given))
  const { fields, otherHeads } = state
  const isNew = !given.head
  return (
    <Page
      title={isNew ? 'নতুন খাত' : 'খাতের বিস্তারিত'}
      actions={
        !isNew && (
          <IconButton
            class="head-form-delete"
            path="assets/icons/delete_forever.svg"
            label={Labels.erase}
            color="var(--grey-82)"
            onClick={state.delete}
          />
        )
      }
      footer={
        <PageButton
          label={isNew ? 'সেভ করুন' : 'আপডেট করুন'}
          enabled={fields.isComplete.value}
          onClick={state.save}
        />
      }
    >
      <FormBand text={`অ্যাকাউন্টের ধরন - ${given.rootAccount} `} />
      <div class="account-form">
        <div class="head-form-icon">
          <NetworkImage
            url={state.icon.value}
            placeholder="assets/images/default_image_new_account.png"
            width={72}
            height={72}
          />
          <IconButton
            path="assets/images/edit_button_circular.png"
            label={Labels.chooseIcon}
            onClick={state.chooseIcon}
          />
        </div>
        <NameField fields={fields} label="খাতের নাম *" hint="খাতের নাম লিখুন" errorText="খাতের নাম দেয়া বাকি আছে।" />
        <ChoiceCard label="প্রধান খাত" chosen={given.title} onClick={state.toTypes} />
        <OpeningBalanceField fields={fields} enabled={state.canOpeningBalanceChange} />
        {isNew && fields.openingBalance.value !== '' && <BalanceTypeChoice fields={fields} />}
      </div>
      {otherHeads.length > 0 && <FormBand text="অন্যান্য খাত সমূহ " />}
      {otherHeads.map(head => (
        <AccountRow key={head.id} icon={head.icon ?? ''} name={head.name_bn} />
      ))}
    </Page>
  )
}

import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { CustomButton } from '../../../common/ui/buttons/custom_button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { ColorUtils } from '../../../common/ui/colors'
import { ChartOfAccountRepository } from '../data_layer/chart_of_account_repository'
import type { BookChange } from './book_change'
import './delete_account.css'

interface Texts {
  question: string
  success: string
}

/** Asks before an account or head goes. True when it has gone and the owner has read so. */
export async function deleteAccount(change: BookChange, id: number, { question, success }: Texts) {
  if (!(await isSure(question))) return false
  return Boolean(await change.make(() => new ChartOfAccountRepository().deleteAccount(id), success))
}

function isSure(question: string): Promise<true | undefined> {
  return pageStack.openDialog<true>(
    ({ close }) => (
      <div class="delete-account">
        <IconButton
          class="delete-account-close"
          path="assets/images/cross_button.svg"
          label="Close"
          size={16}
          onClick={() => close()}
        />
        <AssetImage path="assets/images/delete_forever.svg" width={100} />
        <h2>{question}</h2>
        <CustomButton
          text="হ্যাঁ, ডিলিট করতে চাই"
          fillColor={ColorUtils.maroon}
          borderColor={ColorUtils.maroon}
          onClick={() => close(true)}
        />
        <button type="button" class="delete-account-stay" onClick={() => close()}>
          না, আমি নিশ্চিত নই
        </button>
      </div>
    ),
    { label: question },
  ).result
}

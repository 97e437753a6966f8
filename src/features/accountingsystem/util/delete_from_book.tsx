import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import type { NormalResponse } from '../../../common/api/normal_response'
import { CustomButton } from '../../../common/ui/buttons/custom_button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { ColorUtils } from '../../../common/ui/colors'
import type { BookChange } from './book_change'
import './delete_from_book.css'

interface Texts {
  question: string
  success: string
}

/** Asks before an account, a head or an entry goes. True when it has gone and the owner has read so. */
export async function deleteFromBook(
  change: BookChange,
  remove: () => Promise<NormalResponse>,
  { question, success }: Texts,
): Promise<boolean> {
  return (await isSure(question)) === true && (await change.make(remove, success)) !== undefined
}

function isSure(question: string): Promise<true | undefined> {
  return pageStack.openDialog<true>(
    ({ close }) => (
      <div class="delete-from-book">
        <IconButton
          class="delete-from-book-close"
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
        <button type="button" class="delete-from-book-stay" onClick={() => close()}>
          না, আমি নিশ্চিত নই
        </button>
      </div>
    ),
    { label: question },
  ).result
}

import type { ComponentChildren } from 'preact'
import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { Labels } from '../../../common/ui/labels'
import './book_dialog.css'

/**
 * Asks the owner a question below a picture. Resolves with the value that `children` pass to `close`, or with
 * undefined if the owner closes the dialog without an answer.
 */
export function openBookDialog<Choice>(
  question: string,
  picture: string,
  children: (close: (choice?: Choice) => void) => ComponentChildren,
): Promise<Choice | undefined> {
  return pageStack.openDialog<Choice>(
    ({ close }) => (
      <div class="book-dialog">
        <IconButton
          class="book-dialog-close"
          path="assets/images/cross_button.svg"
          label={Labels.close}
          size={16}
          onClick={() => close()}
        />
        <AssetImage path={picture} width={100} />
        <h2>{question}</h2>
        {children(close)}
      </div>
    ),
    { label: question },
  ).result
}

import type { Envelope } from '../../../common/api/envelope'
import { Button } from '../../../common/ui/buttons/button'
import { BookChange } from './book_change'
import { openBookDialog } from './book_dialog'
import './delete_from_book.css'

interface Texts {
  question: string
  success: string
}

/**
 * Asks the owner for confirmation, then deletes an account, a head or an entry. Resolves with true if it was
 * deleted, or may have been because the reply was lost. The caller then closes its page, and the page below
 * reloads and shows whether it still exists.
 */
export async function deleteFromBook(
  remove: () => Promise<Envelope>,
  { question, success }: Texts,
): Promise<boolean> {
  if (!(await isSure(question))) return false
  const change = new BookChange()
  await change.make(remove, success)
  return change.hasChanged
}

const isSure = (question: string) =>
  openBookDialog<true>(question, 'assets/images/delete_forever.svg', close => (
    <>
      <Button text="হ্যাঁ, ডিলিট করতে চাই" isRed onClick={() => close(true)} />
      <button type="button" class="delete-from-book-stay" onClick={() => close()}>
        না, আমি নিশ্চিত নই
      </button>
    </>
  ))

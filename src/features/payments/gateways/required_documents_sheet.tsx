import { pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import type { RequiredDocument } from '../data/gateway_choice_repository'
import { PaymentSheet } from '../parts/payment_sheet'
import './required_documents_sheet.css'

/**
 * Shows the documents that an application requires. Resolves with true if the owner has them all, or with
 * undefined if the sheet is closed.
 */
export function askForDocuments(documents: readonly RequiredDocument[]): Promise<boolean | undefined> {
  const question = 'আবেদন করতে উপরোক্ত কাগজপত্র জরুরী। আপনার কাছে থাকলে এগিয়ে যান।'
  return pageStack.openDialog<boolean>(
    sheet => (
      <PaymentSheet sheet={sheet}>
        <ul class="required-documents-sheet-list">
          {documents.map(document => (
            <DocumentTile key={document.name_bn} document={document} />
          ))}
        </ul>
        <p>{question}</p>
        <Button text="এগিয়ে যান" onClick={() => sheet.close(true)} />
      </PaymentSheet>
    ),
    { shape: 'sheet', tapOutside: 'closes', class: 'required-documents-sheet', label: question },
  ).result
}

function DocumentTile({ document: { icon, name_bn } }: { document: RequiredDocument }) {
  return (
    <li>
      <NetworkImage
        url={icon}
        width="15vw"
        height="15vw"
        loading={<AssetImage path="assets/images/empty_box.png" width="100%" />}
        failed={<AssetImage path="assets/images/paymentsystem/trade_license.svg" width="100%" />}
      />
      <span>{name_bn}</span>
    </li>
  )
}

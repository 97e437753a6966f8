import { type Handle, pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { openProgressDialog } from '../../../common/ui/dialogs/progress_dialog'
import { LinearProgress } from './linear_progress'
import './loadings.css'

const waiting = 'অপেক্ষা করুন...'

/** The dialogs that are shown until the service replies. The caller closes them. */
export const Loadings = {
  showLoading: (): Handle => openProgressDialog(waiting, 'ignored'),

  showNidLoading: (): Handle =>
    pageStack.openDialog(
      () => (
        <div class="loadings-nid" role="status">
          <h2>{waiting}</h2>
          <AssetImage path="assets/images/nid/nid_ocr_loading_image.svg" width={200} height={140} />
          <LinearProgress />
          <p>ইলেকশন কমিশন এর কাছে আপনার NID-এর তথ্য এবং ছবি ভেরিফাই করা হচ্ছে। অনুগ্রহ করে অপেক্ষা করুন।</p>
        </div>
      ),
      { back: 'ignored', label: waiting },
    ),
}

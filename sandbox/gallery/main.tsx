import { render } from 'preact'
import '../../src/app/app.css'
import '../../src/app/fonts.css'
import { pageStack } from '../../src/app/page_stack'
import { PageStackView } from '../../src/app/page_stack_view'
import { ToastHost } from '../../src/common/utils/toast_host'
import { onBackKey } from '../../src/platform/back_key'
import { closeModule } from '../../src/platform/method_channel'
import { Gallery } from './gallery'

onBackKey(pageStack.back)
pageStack.push(() => <Gallery />, { name: 'gallery', onBack: closeModule })
render(
  <>
    <PageStackView />
    <ToastHost />
  </>,
  document.getElementById('app')!,
)

import { h, render } from 'preact'
import './app/app.css'
import './app/fonts.css'
import { MyApp, openHomePage } from './app/my_app'
import { pageStack } from './app/page_stack'
import { onBackKey } from './platform/back_key'

onBackKey(pageStack.back)
openHomePage()
render(h(MyApp, null), document.getElementById('app')!)

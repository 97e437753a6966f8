import { render } from 'preact'
import '../../src/app/fonts.css'
import { onBrowserBack } from './back_button'
import { Host } from './host'
import './host.css'
import { HostPage } from './host_page'

declare global {
  interface Window {
    host: Host
  }
}

const screen = document.createElement('div')
const host = new Host(screen)
window.host = host
onBrowserBack(host.back)
render(<HostPage host={host} screen={screen} />, document.getElementById('page')!)

const method = new URLSearchParams(location.search).get('open')
if (method) void host.call(method)

import type { Host } from './host'
import { useNews } from './use_news'

/** Shows what the phone's devices and other apps received from the module, newest first. */
export function Received({ host }: { host: Host }) {
  useNews(host)
  const { camera, shareSheet, dialler, downloads } = host.devices
  return (
    <section class="panel received">
      <h2>What the devices received</h2>
      {camera.length + shareSheet.length + dialler.length + downloads.length === 0 && (
        <p class="quiet">Nothing shared, dialled, saved or photographed so far.</p>
      )}
      {shareSheet.toReversed().map((shared, index) => (
        <div key={shareSheet.length - index} class="device-entry">
          <b>Shared</b> {[shared.title, shared.text, shared.url].filter(Boolean).join(' · ')}
          {shared.files?.map(file => (
            <SavedFile key={file.path} {...file} />
          ))}
        </div>
      ))}
      {dialler.toReversed().map((address, index) => (
        <div key={dialler.length - index} class="device-entry">
          <b>Opened</b> {address}
        </div>
      ))}
      {downloads.toReversed().map((file, index) => (
        <div key={downloads.length - index} class="device-entry">
          <b>Saved</b> <SavedFile {...file} />
        </div>
      ))}
      {camera.length > 0 && (
        <div class="device-entry">
          <b>Pictures taken</b> {camera.length}
        </div>
      )}
    </section>
  )
}

function SavedFile({ path, content }: { path: string; content: string }) {
  const name = path.slice(path.lastIndexOf('/') + 1)
  return (
    <a href={content} download={name}>
      {content.startsWith('data:image/') ? <img src={content} alt={name} /> : name}
    </a>
  )
}

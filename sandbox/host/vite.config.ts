import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vite'

/** Build settings for the page that simulates the phone and its host app. */
export default defineConfig({
  root: fileURLToPath(new URL('.', import.meta.url)),
  envDir: fileURLToPath(new URL('../..', import.meta.url)),
  base: '/host/',
  build: { outDir: '../../dist/host', emptyOutDir: true, target: 'chrome120' },
})

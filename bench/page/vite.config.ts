import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vite'

/** Build settings for a page without a screen, in which single parts of the module are timed. */
export default defineConfig({
  root: fileURLToPath(new URL('.', import.meta.url)),
  envDir: fileURLToPath(new URL('../..', import.meta.url)),
  base: '/bench/',
  build: { outDir: '../../dist/bench', emptyOutDir: true, target: 'chrome120' },
})

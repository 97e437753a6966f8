import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vite'

/** Parts of the module that are timed by themselves, in the phone but without a screen. */
export default defineConfig({
  root: fileURLToPath(new URL('.', import.meta.url)),
  envDir: fileURLToPath(new URL('../..', import.meta.url)),
  base: '/bench/',
  build: { outDir: '../../dist/bench', emptyOutDir: true, target: 'chrome120' },
})

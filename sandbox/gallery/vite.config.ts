import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vite'

/** Build settings for the gallery, which shows the module's shared components in all their states. */
export default defineConfig({
  root: fileURLToPath(new URL('.', import.meta.url)),
  envDir: fileURLToPath(new URL('../..', import.meta.url)),
  base: '/gallery/',
  build: {
    outDir: '../../dist/gallery',
    emptyOutDir: true,
    target: 'chrome120',
    modulePreload: { polyfill: false },
    assetsInlineLimit: 0,
  },
})

import { loadEnv, type Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { sandbox } from './sandbox/server.ts'

/** The module itself. The sandbox plugin only serves; nothing of it reaches the built files. */
export default defineConfig({
  base: './',
  appType: 'mpa',
  build: {
    outDir: 'dist/module',
    target: 'chrome120',
    modulePreload: { polyfill: false },
    assetsInlineLimit: 0,
    rolldownOptions: {
      output: {
        // The counter comes in two pieces, and what forms and dialogs are made of in one. Left alone, what screens share
        // would be dozens of files.
        codeSplitting: {
          groups: [
            { name: 'start', test: /\/src\/main\.ts$/, priority: 2 },
            { name: 'counter', test: /\/counter_view\.tsx$/, priority: 1 },
            { name: 'pieces', test: /\/src\/common\/ui\/(buttons|dialogs|form|images|notices)\// },
          ],
        },
      },
    },
  },
  plugins: [sandbox(), absoluteAddresses()],
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'tests/*.test.ts'],
    environment: 'node',
    // A third less work than processes.
    pool: 'threads',
    silent: 'passed-only',
    // Generous, like the journeys' limits: a busy machine is no fault.
    testTimeout: 20_000,
  },
})

/** On a phone, a relative address of a service would ask the phone itself. */
function absoluteAddresses(): Plugin {
  return {
    name: 'absolute-addresses',
    apply: 'build',
    config(_, { mode }) {
      if (mode !== 'phone') return
      const wrong = Object.entries(loadEnv(mode, import.meta.dirname))
        .filter(([name, value]) => /_URL$/.test(name) && !/^https?:\/\/[^/]+\//.test(`${value}/`))
        .map(([name]) => name)
      if (wrong.length > 0)
        throw new Error(`Set these to whole addresses in .env.phone.local: ${wrong.join(', ')}`)
    },
  }
}

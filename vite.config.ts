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
            { name: 'counter', test: /\/pos_landing_view\.tsx$/, priority: 1 },
            { name: 'pieces', test: /\/src\/common\/ui\/(buttons|dialogs|form|images|notices)\// },
          ],
        },
      },
    },
  },
  plugins: [sandbox()],
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts'],
    environment: 'node',
    // A third less work than processes.
    pool: 'threads',
    silent: 'passed-only',
    // Generous, like the journeys' limits: types, lint and both kinds of tests share the machine.
    testTimeout: 20_000,
  },
})

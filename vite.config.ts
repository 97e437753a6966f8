import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { sandbox } from './sandbox/server.ts'

// Tests write times as shops do, wherever they run.
process.env.TZ = 'Asia/Dhaka'

const licenseFile = 'licenses.md'

/** The module itself. The sandbox plugin only serves; nothing of it reaches the built files. */
export default defineConfig({
  base: './',
  appType: 'mpa',
  build: {
    outDir: 'dist/module',
    target: 'chrome120',
    modulePreload: { polyfill: false },
    assetsInlineLimit: 0,
    license: { fileName: licenseFile },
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
  plugins: [sandbox(), ownSettings(), fontLicenses()],
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'tests/*.test.ts'],
    environment: 'node',
    // A third less work than processes.
    pool: 'threads',
    silent: 'passed-only',
    // Generous, like the journeys' limits: a busy machine is no fault.
    testTimeout: 20_000,
    hookTimeout: 20_000,
    setupFiles: 'tests/patience.ts',
  },
})

/** A setting that is left out would keep its value for the sandbox, such as a hotline that nobody answers. */
function ownSettings(): Plugin {
  const settingsIn = (file: string) => {
    const path = join(import.meta.dirname, file)
    return existsSync(path) ? parseEnv(readFileSync(path, 'utf8')) : {}
  }
  return {
    name: 'own-settings',
    apply: 'build',
    config(_, { mode }) {
      if (mode !== 'phone') return
      const own = { ...process.env, ...settingsIn('.env.phone'), ...settingsIn('.env.phone.local') }
      const missing = Object.keys(settingsIn('.env')).filter(name => own[name] === undefined)
      if (missing.length > 0) throw new Error(`Set these in .env.phone.local: ${missing.join(', ')}`)
    },
  }
}

/** Adds the licences of the fonts: Vite lists only packages whose code is in the bundle, and fonts are copied. */
function fontLicenses(): Plugin {
  return {
    name: 'font-licenses',
    apply: 'build',
    generateBundle: {
      // After Vite has written its list.
      order: 'post',
      handler(_, bundle) {
        const list = bundle[licenseFile]
        if (list?.type !== 'asset') throw new Error(`Vite has written no ${licenseFile}.`)
        const copied = Object.values(bundle).flatMap(file =>
          file.type === 'asset' ? file.originalFileNames : [],
        )
        const packages = copied.flatMap(file => /^node_modules\/(@[^/]+\/)?[^/]+/.exec(file)?.[0] ?? [])
        for (const folder of new Set(packages)) {
          const text = readFileSync(join(import.meta.dirname, folder, 'LICENSE'), 'utf8').trim()
          list.source += `\n## ${folder.replace('node_modules/', '')}\n\n${text}\n`
        }
      },
    },
  }
}

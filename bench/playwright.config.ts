import { defineConfig } from '@playwright/test'
import journeys from '../playwright.config'

export default defineConfig({
  use: journeys.use,
  testDir: '.',
  testMatch: '*.bench.ts',
  workers: 1,
  reporter: 'dot',
  timeout: 600_000,
})

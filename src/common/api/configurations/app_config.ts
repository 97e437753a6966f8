const urls = {
  dev: [import.meta.env.VITE_DEV_URL, import.meta.env.VITE_DEV_ACCOUNT_URL],
  stage: [import.meta.env.VITE_STAGE_URL, import.meta.env.VITE_STAGE_ACCOUNT_URL],
  prod: [import.meta.env.VITE_PROD_URL, import.meta.env.VITE_PROD_ACCOUNT_URL],
  security: [import.meta.env.VITE_SECURITY_URL, import.meta.env.VITE_SECURITY_ACCOUNT_URL],
} as const

/** The flavor and the addresses of its two services. */
export class AppConfig {
  private constructor(readonly flavor: string) {}

  /** Uses the production services if the host sends no flavor, and those of "dev" for an unknown one. */
  static fromData(flavor: string | undefined) {
    return new AppConfig(flavor ?? 'prod')
  }

  get baseUrl(): string {
    return this.#urls[0]
  }

  get accountUrl(): string {
    return this.#urls[1]
  }

  get isProd() {
    return this.flavor === 'prod'
  }

  get #urls() {
    return Object.hasOwn(urls, this.flavor) ? urls[this.flavor as keyof typeof urls] : urls.dev
  }
}

interface ImportMetaEnv {
  readonly VITE_DEV_URL: string
  readonly VITE_STAGE_URL: string
  readonly VITE_PROD_URL: string
  readonly VITE_SECURITY_URL: string
  readonly VITE_DEV_ACCOUNT_URL: string
  readonly VITE_STAGE_ACCOUNT_URL: string
  readonly VITE_PROD_ACCOUNT_URL: string
  readonly VITE_SECURITY_ACCOUNT_URL: string
  readonly VITE_CLEAR_DATA_NAME: string
  readonly VITE_WEB_DOMAIN: string
  readonly VITE_STOCK_HELP_URL: string
  readonly VITE_PRINTER_SHOP_URL: string
  readonly VITE_SUPPORT_HOTLINE: string
  readonly VITE_EKYC_PARTNER_ID: string
  readonly VITE_TERMS_URL: string
}

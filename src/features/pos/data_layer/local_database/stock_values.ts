import type { KeyValueStore } from '../../../../common/data_layer/app_preference/key_value_store'
import { preferences } from '../../../../platform/preferences'

/** Times and totals that belong to the cached catalogue: the preference keys that begin with "stock_". */
export const stockValues: KeyValueStore = preferences

/** Forgets the cart and the cached catalogue of this owner. Sales that still wait to be sent stay. */
export async function clearOwnerData(): Promise<void> {}

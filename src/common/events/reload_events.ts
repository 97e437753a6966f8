/** Events without data. Their class says what has changed, and listeners reload it. */
export class ProductChangeEvent {}
export class CategoryChangeEvent {}
export class CollectionChangeEvent {}
export class CartChangeEvent {}
export class CartResetEvent {}
export class OrderListResetEvent {}
export class DeliveryResetEvent {}

/** The events carry no data: the type says what changed, and whoever shows it reads it again. */
export class ProductChangeEvent {}
export class CategoryChangeEvent {}
export class CollectionChangeEvent {}
export class CartChangeEvent {}
export class CartResetEvent {}
export class OrderListResetEvent {}
export class DeliveryResetEvent {}

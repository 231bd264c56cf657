/** A bill that the customer has kept to pay it again. */
export interface FavouriteBill {
  readonly id: number;
  /** The bill ID that is printed on the bill. `id` is that of the favourite. */
  readonly identifier: string;
  readonly type: string;
  readonly title: string;
}

/** A transfer that the customer has kept to repeat it. */
export interface FavouriteTransfer {
  readonly id: number;
  readonly title: string;
  readonly type: string;
  readonly source: string;
  readonly destination: string;
  readonly amount: string | number;
  readonly currency: string;
  readonly destinationName?: string;
  readonly saved: number;
}

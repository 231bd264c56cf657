import { Cheque } from '#/models/Cheque';

interface Book {
  readonly serialNumber: string;
}

/**
 * Stores the order of the cheque books until logout. Books that aren't in `books` keep their places, such as the
 * digital ones while the customer sorts those on paper.
 */
export function saveSortedChequeBooksItems(books: readonly Book[]): void {
  const numbers = books.map(({ serialNumber }) => serialNumber);
  const model = Cheque.getInstance();
  model.sortedCheque = [...numbers, ...model.sortedCheque.filter((number) => !numbers.includes(number))];
}

/** Sorts cheque books in the customer's own order. Books that he hasn't sorted yet come first. */
export function sortChequeBooks<Item extends Book>(
  books: readonly Item[],
  order = Cheque.getInstance().sortedCheque,
): readonly Item[] {
  const places = new Map(order.map((number, place) => [number, place]));
  const placeOf = ({ serialNumber }: Book): number => places.get(serialNumber) ?? -1;
  return [...books].sort((one, other) => placeOf(one) - placeOf(other));
}

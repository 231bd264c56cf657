import { CardModel } from '#/models/CardModel';

/** Asks for the owner of a destination; the bank also wants a card of the customer's own, when he has one. */
export function destinationOwner<Params extends object>(
  params: Params,
  ...names: readonly (string & keyof Params)[]
) {
  const body: Record<string, unknown> = {};
  for (const name of names) if (params[name]) body[name] = params[name];
  const ownCards = CardModel.getInstance().userCards;
  const card = ownCards?.initialized ? ownCards.data[0] : undefined;
  if (card) body.sourcePan = card.pan;
  return body;
}

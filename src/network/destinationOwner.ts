import { CardModel } from '#/models/CardModel';

/**
 * Builds the request that asks who owns the account to which money will be sent. The bank also wants the number of one
 * of the customer's own cards, if he has any.
 */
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

import { type ReactNode } from 'react';
import type { CardRecord } from '#/models/CardRecord';
import { CardSliderItem } from './CardSliderItem';

export class CardSliderItemZarvin extends CardSliderItem {
  protected override renderFullFace(card: CardRecord): ReactNode {
    return super.renderFullFace(card);
  }
}

import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { DAY, startOfDay } from './calendar';
import type { Customer } from './customers';
import type { Ledger } from './ledger';
import { cardNumber } from './numbers';
import { OUTSIDE } from './past';
import { Random } from './random';
import { Refusal } from './refusal';
import { type Language, text, type Text } from './texts';

export const GIFT_RULES = {
  least: 500_000,
  most: 10_000_000,
  offered: [500_000, 1_000_000, 2_000_000, 5_000_000, 10_000_000],
  /** Limits for gift cards from a branch, which the customer loads himself. */
  charge: { least: 1_000_000, most: 50_000_000 },
} as const;

/** The pictures in `giftPictures`, each with a text colour that is readable on it. */
const PICTURES = {
  yalda: '#FDFDFD',
  nowruz: '#FDFDFD',
  birthday: '#FDFDFD',
  mother: '#FDFDFD',
  love: '#FDFDFD',
  eid: '#FF9500',
  success: '#FDFDFD',
  thanks: '#FDFDFD',
} as const;

interface Occasion {
  readonly title: Text;
  readonly texts: readonly Text[];
}

const OCCASIONS: readonly Occasion[] = [
  {
    title: text('تولد', 'Birthday'),
    texts: [
      text('تولدت مبارک! صد سال به این سال‌ها.', 'Happy birthday! May all your wishes come true.'),
      text('یک سال بزرگ‌تر، هزار بار عزیزتر.', 'One year older, a thousand times dearer.'),
    ],
  },
  {
    title: text('نوروز', 'Nowruz'),
    texts: [
      text('نوروزت پیروز، هر روزت نوروز.', 'Happy Nowruz! May every day be a new one.'),
      text('سال نو مبارک؛ دلت سبز و لبت خندان.', 'A green heart and a smile for the new year.'),
    ],
  },
  {
    title: text('یلدا', 'Yalda'),
    texts: [
      text(
        'یلدایت مبارک. هر دانه انار، یک آرزوی خوب برای تو.',
        'Happy Yalda. For every pomegranate seed, a good wish for you.',
      ),
      text('بلندترین شب سال، کوتاه‌ترین راه تا دل تو.', 'The longest night, the shortest way to your heart.'),
    ],
  },
  {
    title: text('ازدواج', 'Wedding'),
    texts: [
      text('پیوندتان مبارک. به پای هم پیر شوید.', 'Congratulations! May you grow old together.'),
      text('خانه‌تان پر از عشق و خنده.', 'A home full of love and laughter to you both.'),
    ],
  },
  {
    title: text('سپاس', 'Thanks'),
    texts: [
      text('برای همه خوبی‌هایت ممنونم.', 'Thank you for all your kindness.'),
      text('روزت مبارک، مهربان‌ترین مادر دنیا.', 'Happy Mother’s Day to the kindest mother of all.'),
    ],
  },
];

type GiftCardStatus = 'NOT_ACTIVATED' | 'ACTIVATION_IN_PROGRESS' | 'ACTIVATED';

interface Design {
  readonly imageId: string;
  readonly title?: string;
  readonly text?: string;
  /** Six hex digits. */
  readonly color?: string;
}

export interface GiftCard extends Design {
  readonly pan: string;
  readonly amount: number;
  readonly issued: number;
  readonly expires: number;
  readonly cvv2: string;
  receiver: string;
  status: GiftCardStatus;
  /** The receiver needs this code to activate the card. */
  token: string;
  tokenExpires: number;
}

type GiftOrder = Design & Pick<GiftCard, 'amount' | 'receiver'>;

interface GiftSearch {
  readonly pan?: string;
  readonly receiver?: string;
  readonly status?: string;
  readonly title?: string;
  /** First and last day of the search, both included. */
  readonly from: number;
  readonly to: number;
}

/** Virtual gift cards that customers have bought, and cards from a branch that they have filled. */
export class GiftShop {
  private readonly bought = new Map<Customer, GiftCard[]>();
  private readonly filled = new Set<string>();
  /** Cards that were given to another receiver after the purchase. */
  readonly given: { readonly pan: string; readonly receiver: string }[] = [];
  private readonly random: Random;

  constructor(
    seed: string,
    private readonly now: () => number,
  ) {
    this.random = new Random(`${seed}/gifts`);
  }

  /** Throws if the bank doesn't offer this design, amount or text, or the receiver's number is wrong. */
  check({ imageId, color, text: words = '', amount, receiver }: GiftOrder): void {
    if (!Object.hasOwn(PICTURES, imageId)) throw new Refusal('invalid_card_template_error');
    if (amount < GIFT_RULES.least || amount > GIFT_RULES.most) throw new Refusal('invalid_amount_error');
    if (!/^09\d{9}$/.test(receiver)) throw new Refusal('invalid_mobile_number_error');
    if (words.length > 90 || (color !== undefined && !/^[\dA-F]{6}$/i.test(color))) {
      throw new Refusal('invalid_card_template_error');
    }
  }

  /** Issues a gift card that has been paid for. */
  issue(customer: Customer, order: GiftOrder, issued = this.now()): GiftCard {
    const card: GiftCard = {
      ...order,
      pan: cardNumber(`7${this.random.digits(8)}`),
      cvv2: this.random.digits(3),
      issued,
      expires: issued + 3 * 365 * DAY,
      status: 'NOT_ACTIVATED',
      token: '',
      tokenExpires: 0,
    };
    this.renewToken(card);
    this.cardsOf(customer).push(card);
    return card;
  }

  /** Gives the card to another receiver. Its old activation code stops working. */
  giveTo(card: GiftCard, receiver: string): void {
    this.renewToken(card);
    card.receiver = receiver;
    this.given.push({ pan: card.pan, receiver });
  }

  renewToken(card: GiftCard): void {
    if (card.status === 'ACTIVATED') throw new Refusal('invalid_gift_card_status_error');
    card.token = this.random.digits(6);
    card.tokenExpires = startOfDay(this.now()) + 15 * DAY;
  }

  find(customer: Customer, pan: string): GiftCard {
    const card = this.cardsOf(customer).find((one) => one.pan === pan);
    if (!card) throw new Refusal('entity_not_found_error');
    return card;
  }

  /** The customer's gift cards that match the search, newest first. */
  search(customer: Customer, { pan, receiver, status, title, from, to }: GiftSearch): readonly GiftCard[] {
    return this.cardsOf(customer)
      .filter(
        (card) =>
          card.issued >= startOfDay(from) &&
          card.issued < startOfDay(to) + DAY &&
          (pan ?? card.pan) === card.pan &&
          (receiver ?? card.receiver) === card.receiver &&
          (status ?? card.status) === card.status &&
          (!title || card.title?.includes(title) === true),
      )
      .reverse();
  }

  /** Whether this card from a branch can still be loaded. Each can be loaded once. */
  canFill(pan: string): boolean {
    return !this.filled.has(pan);
  }

  fill(pan: string): void {
    this.filled.add(pan);
  }

  /** Makes up gift cards that customers have bought for cash in the last weeks. */
  rememberPurchases(customers: readonly Customer[], ledger: Ledger): void {
    const past = [
      ['birthday', 26, 'ACTIVATED', 2_000_000, 'F05252', OCCASIONS[0]],
      ['love', 12, 'ACTIVATION_IN_PROGRESS', 5_000_000, 'CC295A', OCCASIONS[3]],
      ['thanks', 4, 'NOT_ACTIVATED', 1_000_000, '008B9A', OCCASIONS[4]],
    ] as const;
    for (const customer of customers.filter(({ deposits }) => deposits.length > 0)) {
      for (const [imageId, days, status, amount, color, occasion] of past) {
        const time = startOfDay(this.now()) - days * DAY + DAY / 2;
        const receiver = `0912${this.random.digits(7)}`;
        const order = { imageId, amount, color, receiver, text: occasion?.texts[0]?.fa };
        this.issue(customer, order, time).status = status;
        ledger.post({
          time,
          category: 'expense',
          text: text('کارت هدیه', 'Gift card'),
          entries: [
            { account: OUTSIDE.cash, amount: -amount },
            { account: OUTSIDE.giftCards, amount },
          ],
        });
      }
    }
  }

  private cardsOf(customer: Customer): GiftCard[] {
    const cards = this.bought.get(customer) ?? [];
    this.bought.set(customer, cards);
    return cards;
  }
}

/** The pictures for gift cards that the app lacks, and the IDs of those that it can delete. */
export function describePictures(held: readonly unknown[]) {
  return {
    deletedImageIds: held.filter((id) => !Object.hasOwn(PICTURES, String(id))),
    newImageFiles: Object.entries(PICTURES)
      .filter(([imageId]) => !held.includes(imageId))
      .map(([imageId, defaultColor]) => ({
        imageId,
        file: readFileSync(join(__dirname, 'giftPictures', `${imageId}.png`), 'base64'),
        defaultColor,
      })),
  };
}

export const describeOccasions = (language: Language) =>
  OCCASIONS.map(({ title, texts }, index) => ({
    categoryId: String(index + 1),
    categoryTitle: title[language],
    giftCardCategoriesWithTexts: texts.map((words) => ({ text: words[language] })),
  }));

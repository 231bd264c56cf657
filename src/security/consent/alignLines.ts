import { Constants } from '#/theme/Constants';
import { GeneralUtils } from '#/utils/GeneralUtils';

const RIGHT_TO_LEFT = '\\u0590-\\u08ff\\ufb1d-\\ufdff\\ufe70-\\ufefc';
/** One letter of a script, and what stands between two of them. */
const PERSIAN = { letter: `[${RIGHT_TO_LEFT}]`, between: `[^${RIGHT_TO_LEFT}]*` };
const LATIN = { letter: `[^\\P{L}${RIGHT_TO_LEFT}]`, between: `[\\P{L}${RIGHT_TO_LEFT}]*` };

const hasPersian = new RegExp(PERSIAN.letter, 'u');
const hasLatin = new RegExp(LATIN.letter, 'u');
/** Of a sentence, and of few names; "ي" and "ك" come from Arabic keyboards. */
const hasPersianWord =
  /(?<!\p{L})(?:از|است|با|باشد|برا[یي]|به|تا|توسط|در|را|شد|شده|شود|[کك]ه|ن?م[یي]|ن[یي]ست|هستند)(?!\p{L})/u;
/** Names begin with a capital, and addresses go on behind the dot. */
const hasEnglishWord = /(?<!\S)[a-z]+[,.:;]?(?!\S)/;

/** Where a number begins that words of the other script follow, with another number among them. */
const beforeNumbersOf = (other: typeof PERSIAN, own: typeof PERSIAN) =>
  new RegExp(
    `(?:^|${own.letter})[^\\p{L}\\p{Nd}]*(?<!\\p{L})` +
      `(?=\\p{Nd}+(?:[.,٫٬]\\p{Nd}+)*[^\\p{L}\\p{Nd}]+${other.letter}${own.between}\\p{Nd})`,
    'gu',
  );
const BEFORE_PERSIAN = beforeNumbersOf(PERSIAN, LATIN);
const BEFORE_LATIN = beforeNumbersOf(LATIN, PERSIAN);

/** Deposits, cards and days. Behind a Persian word their groups would stand in reverse, and name others. */
const GROUPED_NUMBER = /(?<!\p{Nd})(?:\p{Nd}+(?:-\p{Nd}+){2,6}|(?:\p{Nd}{4} ){3}\p{Nd}{4})(?!\p{Nd})/gu;
const IN_ORDER = '\u2066$&\u2069';

/**
 * Lines are drawn from the side of their first letter. Of one in both scripts that would say the opposite to whoever
 * reads from the other side: he who pays is paid. Its small words tell in which language it is read, otherwise the
 * app's. In "Pay 500 علی, 900 رضا" the first sum would stand beside the second name, unless it goes with the names.
 */
export function alignLines(text: string): string {
  const { LTR_CHAR, RTL_CHAR } = Constants;
  const align = (line: string): string => {
    if (!hasPersian.test(line) || !hasLatin.test(line)) return line;
    const isPersian = hasPersianWord.test(line) || (GeneralUtils.isRtl() && !hasEnglishWord.test(line));
    return isPersian
      ? RTL_CHAR + line.replace(BEFORE_LATIN, `$&${LTR_CHAR}`)
      : LTR_CHAR + line.replace(BEFORE_PERSIAN, `$&${RTL_CHAR}`);
  };
  return text.split('\n').map(align).join('\n').replace(GROUPED_NUMBER, IN_ORDER);
}

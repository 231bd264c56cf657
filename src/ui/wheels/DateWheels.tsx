import { type ReactNode, useMemo, useRef, useState } from 'react';
import { i18n } from '#/i18n';
import { type DateFields } from '#/platform/calendar';
import type { SheetProps } from '../sheets/openSheet';
import { type Calendar } from './calendars';
import { MivoWheelPicker, type WheelHandle } from './MivoWheelPicker';
import { WheelSheet } from './WheelSheet';

interface DateWheelsProps extends SheetProps<DateFields> {
  readonly label: string;
  readonly calendar: Calendar;
  /** Years on the wheel, ascending and without gaps. */
  readonly years: readonly number[];
  /** The initial date. If its year isn't in `years`, the nearest one is used. */
  readonly start: DateFields;
}

/**
 * Wheels for day, month and year. "Confirm" takes the date on the wheels at that moment, also while one is still
 * turning.
 */
export function DateWheels({ sheet, label, calendar, years, start }: DateWheelsProps): ReactNode {
  const firstYear = years[0] ?? start.year;
  const [year, setYear] = useState(() =>
    Math.min(firstYear + years.length - 1, Math.max(firstYear, start.year)),
  );
  const [month, setMonth] = useState(start.month);
  const days = useMemo(
    () => Array.from({ length: calendar.getMonthLength(year, month) }, (_, index) => index + 1),
    [calendar, year, month],
  );
  const months = useMemo(() => calendar.getMonthNames(), [calendar]);
  const dayWheel = useRef<WheelHandle>(null);
  const monthWheel = useRef<WheelHandle>(null);
  const yearWheel = useRef<WheelHandle>(null);

  const confirm = (): void => {
    const chosen = {
      year: firstYear + (yearWheel.current?.getSelectedIndex() ?? 0),
      month: 1 + (monthWheel.current?.getSelectedIndex() ?? 0),
    };
    const day = 1 + (dayWheel.current?.getSelectedIndex() ?? 0);
    sheet.close({ ...chosen, day: Math.min(day, calendar.getMonthLength(chosen.year, chosen.month)) });
  };

  return (
    <WheelSheet sheet={sheet} label={label} onConfirm={confirm}>
      <MivoWheelPicker ref={dayWheel} label={i18n.general.days} data={days} defaultIndex={start.day - 1} />
      <MivoWheelPicker
        ref={monthWheel}
        label={i18n.general.month}
        data={months}
        defaultIndex={start.month - 1}
        onSnapToItem={(index) => setMonth(index + 1)}
      />
      <MivoWheelPicker
        ref={yearWheel}
        label={i18n.general.year}
        data={years}
        defaultIndex={year - firstYear}
        onSnapToItem={(index) => setYear(firstYear + index)}
      />
    </WheelSheet>
  );
}

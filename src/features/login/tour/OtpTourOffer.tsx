import { type ComponentType, type ReactNode, useEffect, useRef, useState } from 'react';
import { useIsInFront } from '#/platform/navigation/Front';
import { isTyping } from '#/platform/typing';
import { takeOtpTourTurn } from './takeOtpTourTurn';

/** Who knows what he wants has begun with it by then, in milliseconds. */
const CALM = 1000;

/** Nearly every start shows no tour, so its code comes only with one. */
export function OtpTourOffer(): ReactNode {
  const [Tour, setTour] = useState<ComponentType<{ autoShow?: boolean }>>();
  const isInFront = useIsInFront();
  const isAsked = useRef(false);
  useEffect(() => {
    if (!isInFront || isAsked.current) return undefined;
    let isShown = true;
    const offer = async () => {
      isAsked.current = true;
      // Whoever fills in the login has no time for it.
      if (isTyping() || !(await takeOtpTourTurn())) return;
      const { OtpTourSection } = await import('./OtpTourSection');
      if (isShown) setTour(() => OtpTourSection);
    };
    // A login goes well without a tour.
    const timer = setTimeout(() => void offer().catch(() => undefined), CALM);
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [isInFront]);
  return Tour && <Tour autoShow />;
}

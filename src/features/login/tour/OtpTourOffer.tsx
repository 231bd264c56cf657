import { type ComponentType, type ReactNode, useEffect, useRef, useState } from 'react';
import { useIsInFront } from '#/platform/navigation/Front';
import { isTyping } from '#/platform/typing';
import { takeOtpTourTurn } from './takeOtpTourTurn';

/**
 * How long to wait before the tour of the one-time passwords starts, in milliseconds. A customer who wants to log in
 * has begun to type by then.
 */
const CALM = 1000;

/** Loads the tour's code only when the tour is shown, since nearly every start shows none. */
export function OtpTourOffer(): ReactNode {
  const [Tour, setTour] = useState<ComponentType<{ autoShow?: boolean }>>();
  const isInFront = useIsInFront();
  const isAsked = useRef(false);
  useEffect(() => {
    if (!isInFront || isAsked.current) return undefined;
    let isShown = true;
    const offer = async () => {
      isAsked.current = true;
      // Don't interrupt a customer who is filling in the login.
      if (isTyping() || !(await takeOtpTourTurn())) return;
      const { OtpTourSection } = await import('./OtpTourSection');
      if (isShown) setTour(() => OtpTourSection);
    };
    // If the tour can't be loaded, the login still works.
    const timer = setTimeout(() => void offer().catch(() => undefined), CALM);
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [isInFront]);
  return Tour && <Tour autoShow />;
}

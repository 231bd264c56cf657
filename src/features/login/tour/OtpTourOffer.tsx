import { type ComponentType, useEffect, useState, type ReactNode } from 'react';
import { takeOtpTourTurn } from './takeOtpTourTurn';

/** Nearly every start shows no tour, so its code comes only with one. */
export function OtpTourOffer(): ReactNode {
  const [Tour, setTour] = useState<ComponentType<{ autoShow?: boolean }>>();
  useEffect(() => {
    let isShown = true;
    const offer = async () => {
      if (!(await takeOtpTourTurn())) return;
      const { OtpTourSection } = await import('./OtpTourSection');
      if (isShown) setTour(() => OtpTourSection);
    };
    // A login goes well without a tour.
    offer().catch(() => undefined);
    return () => {
      isShown = false;
    };
  }, []);
  return Tour && <Tour autoShow />;
}

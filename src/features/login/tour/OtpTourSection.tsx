import { Component, createRef, type ReactNode } from 'react';
import { AppConstants, GeneralUtils } from '#/kit/utils';
import { storage } from '#/platform/storage';
import { TourNames, TourView } from './TourView';

interface OtpTourSectionProps {
  readonly autoShow?: boolean;
}

/** Shows visitors where to find the one-time passwords, and opens them on request. */
export class OtpTourSection extends Component<OtpTourSectionProps> {
  private readonly tour = createRef<TourView>();

  show = (): void => this.tour.current?.show();

  private readonly accept = async (): Promise<void> => {
    // With this value stored, the generator of one-time passwords skips its own introduction.
    await storage.set(AppConstants.ASYNC_STORAGE_KEYS.INTROS.OTP, 'true');
    this.tour.current?.hide(() =>
      GeneralUtils.getCurrentScreen()?.navigateToOtpLoginScreen({ fromTour: true }),
    );
  };

  override render(): ReactNode {
    return (
      <TourView
        ref={this.tour}
        tourName={TourNames.OTP}
        renderFirst={this.props.autoShow}
        onSubmit={() => void this.accept()}
      />
    );
  }
}

import { createContext } from 'react';
import type { Way } from '#/network/session';

export type Authenticate = (
  username: string,
  password: string,
  loginType: Way['kind'],
  isBiometric?: boolean,
) => void;

/** What the steps of a login can ask the login to do. */
export interface LoginOperations {
  readonly navigateToForgetPassword: () => void;
  readonly navigateLoginWithFaceAuthentication: () => void;
  /** Ends the session of the login and starts over. */
  readonly resetLoginStep: () => void;
  /** Whether finger or face may be asked for before anything is pressed. */
  readonly showBiometricPopup: Promise<boolean>;
}

const ignore = (): void => undefined;

export const LoginComponentContext = createContext<LoginOperations>({
  navigateToForgetPassword: ignore,
  navigateLoginWithFaceAuthentication: ignore,
  resetLoginStep: ignore,
  showBiometricPopup: Promise.resolve(false),
});

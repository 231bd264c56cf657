import { apiOnce } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import type { LoginRequest } from '../loginBody';
import { sessionCookie } from '../services/request';
import { sessionServices, signIn } from '../services/sessionServices';

export const LoginApi = {
  faceAuthenticationLogin: apiOnce(ApiMapping.login.signin.faceAuthenticationLogin).record<Fields<'token'>>(),
  /** Logs in with the cookie of the session that is already open. */
  login: (credentials: LoginRequest) => signIn(credentials, sessionCookie),
  twoFactorLogin: ({ constraints }: Fields<'constraints'>) => sessionServices.twoFactorLogin(constraints),
};

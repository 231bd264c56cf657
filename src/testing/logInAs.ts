import { session, type Way } from '#/network/session';

interface Details extends Partial<Way> {
  readonly cookie?: string;
  /** False while the bank waits for a second factor. */
  readonly isProven?: boolean;
}

/** For tests that need no bank: this customer is logged in, and whoever was before him is not. */
export function logInAs(cif = '7', { cookie = `${cif}=1`, isProven = true, ...way }: Details = {}): void {
  while (session.cif !== undefined) session.leave();
  session.begin({ cookies: [cookie], way: { kind: 'usernamePassword', username: 'demo', ...way }, cif });
  if (isProven) session.enter();
}

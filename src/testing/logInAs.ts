import { session, type Way } from '#/network/session';

interface Details extends Partial<Way> {
  readonly cookie?: string;
  /** False for a login that still waits for its second factor. */
  readonly isProven?: boolean;
}

/** For tests without a bank: logs a customer in, and out whoever was logged in before. */
export function logInAs(cif = '7', { cookie = `${cif}=1`, isProven = true, ...way }: Details = {}): void {
  while (session.cif !== undefined) session.leave();
  session.begin({ cookies: [cookie], way: { kind: 'usernamePassword', username: 'demo', ...way }, cif });
  if (isProven) session.enter();
}

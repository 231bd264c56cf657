import { CredentialsFailure, type CredentialStore } from './credentialTypes';
import { onAppLaunched } from './navigation/launch';

/**
 * The same store, which asks for one finger or face at a time. Whoever taps twice gets one question: iPhones would ask
 * again, and Android would show no second one, but give its answer for a key that the finger hasn't unlocked.
 */
export function askingOnce(store: CredentialStore): CredentialStore {
  let open: { readonly server: string; readonly answer: ReturnType<CredentialStore['get']> } | undefined;
  // Android tells nobody of the end of a question that has gone with the app's window.
  onAppLaunched(() => (open = undefined));
  return {
    ...store,
    get(server, prompt) {
      if (open?.server === server) return open.answer;
      if (open) return Promise.reject(new CredentialsFailure('cancelled', 'Another question is open.'));
      const question = { server, answer: store.get(server, prompt) };
      open = question;
      const end = () => {
        if (open === question) open = undefined;
      };
      question.answer.then(end, end);
      return question.answer;
    },
  };
}

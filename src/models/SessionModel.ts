/**
 * What one customer's session holds, one instance for each class. Everything derived from this class ends
 * with the session, so nothing of a customer is left for the next.
 */
export abstract class SessionModel {
  private static readonly held = new Map<unknown, SessionModel>();

  static getInstance<Model extends SessionModel>(this: new () => Model): Model {
    const known = SessionModel.held.get(this) as Model | undefined;
    if (known) return known;
    const fresh = new this();
    SessionModel.held.set(this, fresh);
    return fresh;
  }

  static destroyAll(): void {
    SessionModel.held.clear();
  }

  /** Copies a server's record; keys that are no field stay readable until the session ends. */
  setInfo(record: object): void {
    for (const [key, value] of Object.entries(record)) {
      // A server's answer may add data, never replace what the class does.
      if (key !== '__proto__' && typeof Reflect.get(this, key) !== 'function') Reflect.set(this, key, value);
    }
  }

  /** False once the session has ended: whatever still arrives for it is nobody's any more. */
  isHeld(): boolean {
    return SessionModel.held.get(this.constructor) === this;
  }

  /** The next `getInstance` gives an empty instance. */
  destroy(): void {
    SessionModel.held.delete(this.constructor);
  }
}

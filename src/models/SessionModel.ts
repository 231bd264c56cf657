/**
 * Base of all classes with a customer's data. Each has one instance, which is deleted when the session ends, so that
 * the next customer sees nothing of it.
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

  /** Copies all fields of a server's answer, including those that the class doesn't declare. */
  setInfo(record: object): void {
    for (const [key, value] of Object.entries(record)) {
      // A server's answer must not replace methods or the prototype.
      if (key !== '__proto__' && typeof Reflect.get(this, key) !== 'function') Reflect.set(this, key, value);
    }
  }

  /**
   * False once the session to which this instance belongs has ended. Answers that arrive later must not be stored in
   * it.
   */
  isHeld(): boolean {
    return SessionModel.held.get(this.constructor) === this;
  }

  /** Deletes this instance, so that the next call of `getInstance` creates an empty one. */
  destroy(): void {
    SessionModel.held.delete(this.constructor);
  }
}

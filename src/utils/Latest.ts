/** For requests that follow each other: only the answer to the latest one counts. */
export class Latest {
  private question?: object;

  /**
   * Starts a request. When its answer has come, the returned function tells whether this is still the latest request.
   */
  ask(): () => boolean {
    const question = (this.question = {});
    return () => question === this.question;
  }

  /** Whether a request was started since the last call of `drop`. */
  get isAsking(): boolean {
    return this.question !== undefined;
  }

  /** From now on no earlier request counts. */
  drop(): void {
    this.question = undefined;
  }
}

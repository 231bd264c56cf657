/** For requests that follow each other: only the answer to the latest one counts. */
export class Latest {
  private question?: object;

  /** Starts a request. When its answer has come, the returned function tells whether it is still the latest one. */
  ask(): () => boolean {
    const question = (this.question = {});
    return () => question === this.question;
  }

  /** Makes the answers to all earlier requests count no more. Returns whether there was a request. */
  drop(): boolean {
    const isAsking = this.question !== undefined;
    this.question = undefined;
    return isAsking;
  }
}

/** For questions that follow each other: only the answer to the latest one counts. */
export class Latest {
  private question?: object;

  /** Asks anew. What it gives tells, once the answer has come, whether that still counts. */
  ask(): () => boolean {
    const question = (this.question = {});
    return () => question === this.question;
  }

  /** Nothing that was asked counts any more. Tells whether anything did. */
  drop(): boolean {
    const isAsking = this.question !== undefined;
    this.question = undefined;
    return isAsking;
  }
}

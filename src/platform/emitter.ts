export interface Subscription {
  remove(): void;
}

// The argument's type depends on the event. Each listener declares the type that its event passes.
type Handler = (argument?: never) => void;

/**
 * Calls listeners by the name of an event, with at most one argument. A listener added or removed during an event
 * counts from the next one on.
 */
class Emitter {
  private readonly handlers = new Map<string, readonly Handler[]>();

  addListener<T = undefined>(event: string, handler: (argument: T) => void): Subscription {
    const entry: Handler = (argument) => handler(argument as T);
    this.handlers.set(event, [...(this.handlers.get(event) ?? []), entry]);
    return {
      remove: () => {
        const left = (this.handlers.get(event) ?? []).filter((one) => one !== entry);
        if (left.length) this.handlers.set(event, left);
        else this.handlers.delete(event);
      },
    };
  }

  emit(event: string, argument?: unknown): void {
    for (const handler of this.handlers.get(event) ?? []) handler(argument as never);
  }
}

export const emitter = new Emitter();

export interface Subscription {
  remove(): void;
}

// Every event brings its own argument; its listeners know which.
type Handler = (argument?: never) => void;

/** Names with listeners. One argument per event; a listener added or removed while an event runs counts from the next. */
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

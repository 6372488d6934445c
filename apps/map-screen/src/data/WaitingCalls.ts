import { log, textOf } from '../nativeSide';

interface WaitingCall {
  /** The sources and layers that it is about. */
  names: readonly string[];
  run: () => void;
}

/** Calls that have come too early, in their order. */
export class WaitingCalls {
  private calls: WaitingCall[] = [];

  add(names: readonly string[], run: () => void): void {
    this.calls.push({ names, run });
  }

  /** Runs a call at once, unless one about the same source or layer waits: then it waits behind that one. */
  runInTurn(names: readonly string[], run: () => void): void {
    const mustWait = this.calls.some((call) => call.names.some((name) => names.includes(name)));
    if (mustWait) this.add(names, run);
    else run();
  }

  /** Nobody hears a failure any more: it is logged. */
  release(): void {
    for (const { names, run } of this.calls.splice(0)) {
      try {
        run();
      } catch (error) {
        log(`delayed call failed, ids: ${names.join(', ')}, e: ${textOf(error)}`);
      }
    }
  }

  drop(): void {
    this.calls = [];
  }
}

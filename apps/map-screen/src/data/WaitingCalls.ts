import { getErrorMessage, log } from '../nativeSide';

interface WaitingCall {
  /** Ids of the sources and layers that the call uses. */
  names: readonly string[];
  run: () => void;
}

/** Queue of calls that can't run yet. */
export class WaitingCalls {
  private calls: WaitingCall[] = [];

  add(names: readonly string[], run: () => void): void {
    this.calls.push({ names, run });
  }

  /** Runs a call immediately, or queues it if a queued call uses the same source or layer. */
  runOrQueue(names: readonly string[], run: () => void): void {
    const mustWait = this.calls.some((call) => call.names.some((name) => names.includes(name)));
    if (mustWait) this.add(names, run);
    else run();
  }

  /** Runs all queued calls. Logs their errors, because the original callers can't catch them any more. */
  release(): void {
    for (const { names, run } of this.calls.splice(0)) {
      try {
        run();
      } catch (error) {
        log(`delayed call failed, ids: ${names.join(', ')}, e: ${getErrorMessage(error)}`);
      }
    }
  }

  drop(): void {
    this.calls = [];
  }
}

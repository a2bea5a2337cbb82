interface ConnectionActions {
  /** Three seconds after a loss that lasts. */
  lost(): void;
  /** When the connection is back after any loss. `announced`: the loss had been shown to the viewer. */
  back(announced: boolean): void;
}

const PATIENCE = 3000;

/** Turns network reports into news for the viewer. A short break is none. */
export function followConnection({ lost, back }: ConnectionActions) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let connected = true;
  let announced = false;

  return {
    report(now: boolean) {
      if (now === connected) return;
      connected = now;
      clearTimeout(timer);
      if (!now) {
        timer = setTimeout(() => {
          announced = true;
          lost();
        }, PATIENCE);
        return;
      }
      const shown = announced;
      announced = false;
      back(shown);
    },
    stop: () => clearTimeout(timer),
  };
}

/** Bytes that an entry takes, however short its name and value are. */
const ENTRY = 1000;

/** A letter beyond Latin makes two bytes of every one in its text. */
export const bytesOf = (text: string) => 2 * text.length;

/**
 * What is remembered by name while there is room for it, in bytes. What was renewed longest ago goes first. Visitors choose most
 * names, and may send as many as they like: each counts with all that it takes.
 */
export class Remembered<Value> {
  private readonly values = new Map<string, Value>();
  private taken = 0;

  constructor(
    private readonly room: number,
    private readonly sizeOf: (value: Value) => number,
  ) {}

  get = (name: string) => this.values.get(name);

  set(name: string, value: Value) {
    this.forget(name);
    const size = this.weigh(name, value);
    if (size > this.room) return;
    this.values.set(name, value);
    this.taken += size;
    while (this.taken > this.room) this.forget(this.values.keys().next().value!);
  }

  private weigh = (name: string, value: Value) => ENTRY + bytesOf(name) + this.sizeOf(value);

  private forget(name: string) {
    const value = this.values.get(name);
    if (value === undefined) return;
    this.values.delete(name);
    this.taken -= this.weigh(name, value);
  }
}

/** Whoever asks for something that is already on its way shares the answer. */
export class Together<Answer> {
  private readonly running = new Map<string, { answer: Promise<Answer>; since: number }>();

  /**
   * After so many milliseconds an answer counts as lost, and the next one who asks has it made anew. Node's `fetch`
   * sometimes never comes to an end once its time has run out, and everybody would wait with it.
   */
  constructor(private readonly patience: number) {}

  ask(name: string, make: () => Promise<Answer>): Promise<Answer> {
    const known = this.running.get(name);
    if (known) return known.answer;
    let timer: NodeJS.Timeout;
    const end = new Promise<never>((_, fail) => {
      timer = setTimeout(() => fail(new Error(`Nothing came within ${this.patience / 1000} seconds.`)), this.patience);
    });
    const answer = Promise.race([make(), end]).finally(() => {
      clearTimeout(timer);
      this.running.delete(name);
    });
    this.running.set(name, { answer, since: Date.now() });
    return answer;
  }

  /** Milliseconds that whoever asked first has waited by now. */
  ageOf(name: string): number {
    const question = this.running.get(name);
    return question ? Date.now() - question.since : 0;
  }
}

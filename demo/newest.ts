/** A map that forgets its oldest entries, so that visitors can't fill the memory with what they make. */
export class Newest<Value> extends Map<string, Value> {
  constructor(private readonly most = 10_000) {
    super();
  }

  set(name: string, value: Value): this {
    this.delete(name);
    super.set(name, value);
    if (this.size > this.most) this.delete(this.keys().next().value!);
    return this;
  }
}

const ACCESS_WIDTH = 32;

/** A bit pattern of fixed width; bit 0 is the least significant. */
export class BitsHandler {
  /** Characters "0" and "1", most significant first. */
  private constructor(readonly bits: string[]) {}

  static from(size: number, number = 0): BitsHandler {
    const digits = number.toString(2).slice(-size).padStart(size, '0');
    return new BitsHandler([...digits]);
  }

  /** The bits that are set in every one of the access values. */
  static getCommonBitsHandler(first: number, ...others: number[]): BitsHandler {
    const common = others.reduce((bits, other) => bits & other, first);
    return BitsHandler.from(ACCESS_WIDTH, common >>> 0);
  }

  get(index: number): boolean {
    return this.bits[this.positionOf(index)] === '1';
  }

  set(index: number, on: unknown): void {
    this.bits[this.positionOf(index)] = on ? '1' : '0';
  }

  toNumber(): number {
    return Number.parseInt(this.bits.join(''), 2);
  }

  toArray(): number[] {
    return this.bits.map(Number);
  }

  private positionOf(index: number): number {
    return this.bits.length - 1 - index;
  }
}

/*
 * Pins down the bit arithmetic of access values and the rules built on it, with small numbers that
 * can be checked by hand.
 */
import { describe, expect, it } from 'vitest';
import {
  checkIsPeopleManager,
  getManagerAccess,
  getManagerAccessBit,
  setManagerAccess,
  setMemberAccess,
} from './access';
import { BitsHandler } from './BitsHandler';

describe('access bits', () => {
  it('reads and writes a pattern', () => {
    const bits = BitsHandler.from(8, 5);
    expect([bits.get(0), bits.get(1), bits.get(2)]).toEqual([true, false, true]);
    // 5 is 00000101; setting bit 7 adds 128 and gives 133.
    bits.set(7, true);
    expect(bits.toNumber()).toBe(133);
    expect(bits.toArray()).toEqual([1, 0, 0, 0, 0, 1, 0, 1]);
    // Only the low two digits of 101 are kept, so 01 remains.
    expect(BitsHandler.from(2, 5).toNumber()).toBe(1);
    expect(BitsHandler.getCommonBitsHandler(7, 5, 13).toNumber()).toBe(5);
  });

  it('changes one right of a manager or a member', () => {
    // 0101 with bit 3 set is 1101.
    expect(setManagerAccess(5, 'canBudget', true)).toBe(13);
    expect(setManagerAccess(13, 'isProjectManager', false)).toBe(12);
    expect(getManagerAccess({ access: 12 })).toEqual({
      isProjectManager: false,
      isPeopleManager: false,
      canCreateEditPeople: true,
      canBudget: true,
    });
    expect(setMemberAccess(1, 'canEdit', true)).toBe(3);
    // A key that members lack leaves the value alone, whereas the manager lookup throws.
    expect(setMemberAccess(1, 'canBudget', true)).toBe(1);
    expect(() => getManagerAccessBit('canEdit')).toThrow('Unknown Key');
  });

  // For type 7, bit 1 of access decides; type 4 is refused although 3 has that bit.
  it.each([
    [{ account_type: 2 }, true],
    [{ account_type: 5 }, true],
    [{ account_type: 7, access: 2 }, true],
    [{ account_type: 7, access: 1 }, false],
    [{ account_type: 4, access: 3 }, false],
    [null, false],
  ])('%j manages people: %s', (account, answer) => {
    expect(checkIsPeopleManager(account)).toBe(answer);
  });
});

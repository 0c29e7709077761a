/*
 * Prices and describes the values that potential raises, as a table that SkillTab paints and
 * offers from. The life, damage and armor costs are closed sums, so 10 or 100 raises at once cost
 * as much as the same number one by one; a count other than 1 or 10 is priced as 100.
 */
namespace Quorvane.Game;

/// <summary>One of the own values that potential raises: what it is, and what 1, 10 or 100 raises cost.</summary>
/// <param name="cost">of that many raises</param>
/// <param name="leastOffer">Potential from which the raises are offered at all.</param>
sealed record RaisedValue(int icon, Func<string> name, Func<string> question, Func<string> note,
    Func<Char, int> now, Func<Char, int> gain, Func<Char, int, long> cost, Func<Char, long>? leastOffer = null)
{
    /// <summary>Potential for the next critical point, by the points that there are.</summary>
    static readonly long[] criticalCosts =
    [
        50_000_000, 250_000_000, 1_250_000_000, 5_000_000_000, 15_000_000_000, 30_000_000_000, 45_000_000_000,
        60_000_000_000, 75_000_000_000, 90_000_000_000, 110_000_000_000, 130_000_000_000, 150_000_000_000, 170_000_000_000,
    ];

    /// <summary>
    /// The index is the row in SkillTab and is sent to the server with a raise, so the order
    /// matters, and critical must stay last to get its percent sign. Critical is raised singly:
    /// other counts cost long.MaxValue.
    /// </summary>
    public static readonly RaisedValue[] all =
    [
        new(567, () => TextTable.hp, () => TextTable.forHp, () => TextTable.gain20Hp, me => me.baseHp, me => me.hpPerRaise, (me, times) => lifeCost(me.baseHp, times)),
        new(569, () => TextTable.ki, () => TextTable.forKi, () => TextTable.gain20Mp, me => me.baseMp, me => me.mpPerRaise, (me, times) => lifeCost(me.baseMp, times)),
        new(568, () => TextTable.attack, () => TextTable.forAttack, () => TextTable.gain1Power, me => me.baseDamage, me => me.damagePerRaise, damageCost),
        new(721, () => TextTable.armor, () => TextTable.forArmor, () => TextTable.gain1Power, me => me.baseArmor, _ => 1, armorCost,
            leastOffer: me => 1000L * me.baseArmor + 50_000),
        new(719, () => TextTable.critical, () => TextTable.forCritical, () => "", me => me.baseCritical, _ => 1,
            (me, times) => times == 1 ? criticalCosts[Math.Clamp(me.baseCritical, 0, criticalCosts.Length - 1)] : long.MaxValue),
    ];

    /// <summary>
    /// Each raise makes the next one 20 dearer: from 200, one costs 1200 and ten cost 2000 + 10,900
    /// = 12,900.
    /// </summary>
    static long lifeCost(long now, int times) => times switch
    {
        1 => now + 1000,
        10 => 10 * now + 10_900,
        _ => 100 * now + 199_000,
    };

    static long damageCost(Char me, int times)
    {
        // 45 and 4950 are the sums of 0 to 9 and 0 to 99, as each raise adds 1.
        long now = me.baseDamage, factor = me.raiseCost;
        return factor * times switch { 1 => now, 10 => 10 * now + 45, _ => 100 * now + 4950 };
    }

    static long armorCost(Char me, int times)
    {
        // Needs long: from armor 161 on, a hundred raises cost more than an int holds.
        long now = me.baseArmor;
        return times switch { 1 => 100_000 * now + 500_000, 10 => (2 * now + 19) * 500_000, _ => (2 * now + 109) * 5_000_000 };
    }
}

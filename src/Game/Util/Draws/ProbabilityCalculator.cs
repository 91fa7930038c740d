/*
 * Draws a number from 0 up to the total weight and walks the candidates until their running sum
 * exceeds it. A seeded generator makes the choice repeatable for the same candidates in the same
 * order.
 */
namespace Cellora;

/// <summary>Picks one candidate, the heavier the likelier.</summary>
[Guarded(GuardFamily.Utility)]
static class ProbabilityCalculator
{
    public static IProbabilityItem? Calculate(IEnumerable<IProbabilityItem> candidates, Random? random = null) =>
        Calculate(candidates.Select(item => (item.Probability, item)), random);

    public static T? Calculate<T>(IEnumerable<(int Weight, T Value)> candidates, Random? random = null)
    {
        var all = candidates.ToList();
        Debugger.Assert(all.Count > 0, "There are no items. Please check and fix this.");
        if (all.Count == 0)
            return default;

        var total = all.Sum(candidate => candidate.Weight);
        Debugger.Assert(total > 0, "The weights add up to 0, so the first item is returned. Please check and fix this!");
        if (total <= 0)
            return all[0].Value;

        var (drawn, sum) = ((random ?? Chance.Source).Next(0, total), 0);
        // With weights 2, 3 and 5, draws 0 to 1 take the first, 2 to 4 the second and 5 to 9 the
        // third.
        return all.Find(candidate => drawn < (sum += candidate.Weight)).Value;
    }
}

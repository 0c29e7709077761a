namespace Quorvane.Bench;

/// <summary>What was measured, beside what it may be at most.</summary>
sealed class Table
{
    readonly List<(string what, double value, double limit, string unit)> rows = [];

    public int missed => rows.Count(row => row.value > row.limit);

    /// <summary>Without a limit the figure only informs.</summary>
    public void add(string what, double value, string unit, double limit = double.PositiveInfinity) => rows.Add((what, value, limit, unit));

    public void print()
    {
        int width = rows.Max(row => row.what.Length);
        foreach (var (what, value, limit, unit) in rows)
        {
            string allowed = double.IsInfinity(limit) ? "" : $"at most {limit,6:0.##} {(value > limit ? "MISSED" : "ok")}";
            Console.WriteLine($"{what.PadRight(width)}  {value,8:0.00} {unit,-12} {allowed}");
        }
    }
}

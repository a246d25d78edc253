namespace Client;

/// <summary>Lists whose rows are kept and filled anew when their entries change.</summary>
public static class ReusedRows
{
    /// <summary>Builds the rows that are missing, and destroys those that are too many from the end.</summary>
    public static void Resize<T>(this List<T> rows, int count, Func<T> build) where T : Component
    {
        while (rows.Count < count)
            rows.Add(build());
        foreach (var surplus in rows.Skip(count))
            Objects.Destroy(surplus.Object.Hidden());
        rows.RemoveRange(count, rows.Count - count);
    }
}

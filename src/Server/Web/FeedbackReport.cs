namespace Server;

/// <summary>Prints the forms that players have sent.</summary>
public static class FeedbackReport
{
    public static void Print(ServerSettings settings, TextWriter output)
    {
        var rows = Store.ReadFeedback(settings);
        foreach (var row in rows)
        {
            output.WriteLine($"No. {row.Id}, {DateTimeOffset.FromUnixTimeMilliseconds(row.Time):yyyy-MM-dd HH:mm} UTC");

            // Control characters from a stranger must not reach a terminal.
            foreach (var (name, value) in Wire.Read<Dictionary<string, string>>(row.Form) ?? [])
            {
                if (value is not ("" or "-"))
                    output.WriteLine($"  {PlainText.Of(name)}: {string.Join("\n    ", value.Split('\n').Select(PlainText.Of))}");
            }
        }

        output.WriteLine($"forms {rows.Count}");
    }
}

namespace Orvane.Logic;

/// <summary>A fault in a content file. Its message is one line that names file, entry and fault.</summary>
public sealed class ContentException(string file, string entry, string fault)
    : Exception(entry.Length == 0 ? $"{file}: {fault}" : $"{file}: {entry}: {fault}");

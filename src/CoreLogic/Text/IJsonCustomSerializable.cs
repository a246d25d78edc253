namespace Orvane.Logic;

/// <summary>
/// A small object that is stored as a flat dictionary of texts. A class that is read back also has a constructor that takes
/// such a dictionary.
/// </summary>
public interface IJsonCustomSerializable
{
    Dictionary<string, string> toDict();
}

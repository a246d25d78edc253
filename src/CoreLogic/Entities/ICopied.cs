namespace Orvane.Logic;

/// <summary>An object that can be copied so that changes to the copy leave the original as it was.</summary>
public interface ICopied
{
    object GetCopy();
}

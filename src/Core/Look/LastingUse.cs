namespace Core;

/// <summary>Whether a control looks in use: at once when it is, and for <see cref="Theme.Moment"/> longer.</summary>
public sealed class LastingUse
{
    private float _outFor = Theme.Moment;

    /// <summary>Call it once in every frame.</summary>
    public bool Follow(bool isInUse)
    {
        _outFor = isInUse ? 0 : _outFor + Time.Delta;
        return _outFor < Theme.Moment;
    }
}

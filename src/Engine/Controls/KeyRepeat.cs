namespace Engine;

/// <summary>Tells a held key of a text field again and again, as keyboards do for letters.</summary>
internal struct KeyRepeat
{
    private const double First = 0.45, Further = 0.035;

    private Key _key;
    private double _next;

    public bool Strikes(Key key)
    {
        if (FieldKeys.Down(key))
        {
            _key = key;
            _next = Time.Real + First;
            return true;
        }
        if (_key != key || !FieldKeys.Has(key) || Time.Real < _next)
            return false;
        _next = Time.Real + Further;
        return true;
    }

    /// <summary>However long the key is held from here on, it comes again only when it is struck anew.</summary>
    public void End(Key key)
    {
        if (_key == key)
            _key = Key.None;
    }
}

namespace Engine;

/// <summary>Tells a held key again and again, as keyboards do for letters.</summary>
internal struct KeyRepeat
{
    private const double First = 0.45, Further = 0.035;

    private Key _key;
    private double _next;

    public bool Strikes(Key key)
    {
        if (Input.Down(key))
        {
            _key = key;
            _next = Time.Real + First;
            return true;
        }
        if (_key != key || !Input.Held(key) || Time.Real < _next)
            return false;
        _next = Time.Real + Further;
        return true;
    }
}

namespace Spare;

/// <summary>Marks a position that is missing.</summary>
public static class MissingPosition
{
    extension(GlobalConsts_core)
    {
        public static Vector3 InvalidVector => new(2147483648f);
    }
}

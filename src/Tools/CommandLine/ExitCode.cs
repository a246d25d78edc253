namespace Tools;

/// <summary>What a console program ends with.</summary>
public static class ExitCode
{
    public const int Ok = 0;
    public const int Failed = 1;
    public const int WrongUse = 2;
}

namespace Client;

/// <summary>A small movement on a board, in the pictures of the atlas "Board Life".</summary>
/// <param name="Pictures">Their name without the number.</param>
/// <param name="Each">Seconds for each picture.</param>
/// <param name="Color">Of the parts that are white in the pictures; six hexadecimal digits.</param>
internal sealed record BoardMotion(string Pictures, float Each, string Color = "FFFFFF")
{
    /// <summary>It comes once, after a pause of chance, instead of going on for ever.</summary>
    public bool IsEffect { get; init; }

    /// <summary>On the ground instead of upright.</summary>
    public bool Lies { get; init; }

    /// <summary>Gives light of its own.</summary>
    public bool Shines { get; init; }

    public static readonly BoardMotion Wave = new("wave", 0.2f, "BFE0D6") { Lies = true };
    public static readonly BoardMotion Ripple = new("ring", 0.22f, "9DB3A0") { Lies = true };
    public static readonly BoardMotion Smoke = new("smoke", 0.2f, "E9E2D4");
    public static readonly BoardMotion Fire = new("fire", 0.11f) { Shines = true };
    public static readonly BoardMotion Lamp = new("lamp", 0.16f) { Shines = true };
    public static readonly BoardMotion Fountain = new("fountain", 0.12f);
    public static readonly BoardMotion Snowfall = new("snow", 0.2f);
    public static readonly BoardMotion BlueFlag = new("flag", 0.14f, "5C8FC4"), GreenFlag = new("flag", 0.14f, "3E9F94"),
        RedFlag = new("flag", 0.14f, "D2583A");
    public static readonly BoardMotion Leaf = new("leaf", 0.12f, "C2B04A") { IsEffect = true };
    public static readonly BoardMotion Petal = new("leaf", 0.12f, "F0A0B0") { IsEffect = true };
    public static readonly BoardMotion Gull = new("bird", 0.1f, "F4F1E6") { IsEffect = true };
    public static readonly BoardMotion Pigeon = new("bird", 0.1f, "A9B0BC") { IsEffect = true };
    public static readonly BoardMotion Raven = new("bird", 0.1f, "4A4550") { IsEffect = true };
    public static readonly BoardMotion Gust = new("gust", 0.1f, "FBE3B4") { IsEffect = true, Lies = true };
    public static readonly BoardMotion Wisp = new("wisp", 0.14f) { IsEffect = true, Shines = true };
    public static readonly BoardMotion Glint = new("glint", 0.09f, "F4FCFC") { IsEffect = true, Lies = true };
}

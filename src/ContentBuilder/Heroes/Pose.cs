namespace ContentBuilder;

/// <summary>How a hero stands. Left and right are those of the picture: the left hand has a negative x.</summary>
/// <remarks>Angles are in radians and small: up to 0.4 for the body, 0.7 for the head.</remarks>
public sealed record Pose(Hand Left, Hand Right)
{
    /// <summary>The head looks to the right of the picture.</summary>
    public float HeadTurn { get; init; }

    /// <summary>The head looks down.</summary>
    public float HeadNod { get; init; }

    /// <summary>The head leans to the right of the picture.</summary>
    public float HeadTilt { get; init; }

    /// <summary>The body bends towards the eye.</summary>
    public float Lean { get; init; }

    /// <summary>The body bends to the right of the picture.</summary>
    public float Sway { get; init; }

    public Mood Mood { get; init; }
}

/// <summary>What a face shows.</summary>
public enum Mood
{
    Usual,
    Angry,
    Glad,
    Afraid,
    Blinking,
}

/// <summary>Where a hand is, and what it holds.</summary>
/// <param name="At">Shoulders are at x = 0.3, y = 1.4, z = 0; an arm reaches 0.75 from there.</param>
/// <param name="Thing">See <see cref="Things"/>; null for an open hand.</param>
/// <param name="Direction">Where the thing points to, or the fingers of an open hand; left out, upwards.</param>
public readonly record struct Hand(Vector3 At, Carver? Thing = null, Vector3 Direction = default)
{
    public Hand(float x, float y, float z, Carver? thing = null, Vector3 direction = default) : this(new(x, y, z), thing, direction) { }
}

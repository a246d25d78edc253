namespace Client;

/// <summary>One way to show an answer: for which kind of answer it is, and whether this game has needed it yet.</summary>
public sealed class AnimationRow
{
    internal AnimationRow(string name, Func<PerformedActionData_core, AnimationShow, bool> applies,
        Action<PerformedActionData_core, AnimationShow> animate)
    {
        Name = name;
        Applies = applies;
        Animate = animate;
    }

    public string Name { get; }
    public bool WasReached { get; internal set; }

    internal Func<PerformedActionData_core, AnimationShow, bool> Applies { get; }
    internal Action<PerformedActionData_core, AnimationShow> Animate { get; }
}

/// <summary>What the animation of one answer is given.</summary>
/// <param name="Model">The game, which has taken the answer already.</param>
/// <param name="LastDone">The step that holds the answer. The rules may have passed further steps by themselves since.</param>
/// <param name="Finish">Ends the animation; only the first call counts.</param>
/// <param name="Delayed">The same after the usual pause.</param>
internal sealed record AnimationShow(GameModel Model, TimelineElement_core? LastDone, Action Finish, Action Delayed)
{
    /// <summary>The player on whom the step's effect acts.</summary>
    public int EffectTarget => GameModel.GetEffectTargetPlayerID(LastDone?.EAD);
}

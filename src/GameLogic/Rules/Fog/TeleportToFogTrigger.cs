namespace Orvane.Logic;

/// <summary>Works out to which fog spaces the hero can jump.</summary>
public sealed class TeleportToFogTriggerEAD(ToWhatFieldsMoveFighter toWhatFields, int ownerId) : ExpectedActionData_core(ownerId)
{
    public ToWhatFieldsMoveFighter ToWhatFields { get; private set; } = toWhatFields;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ToWhatFields = f.Value(nameof(ToWhatFields), ToWhatFields);
    }
}

public sealed class TeleportToFogTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

/// <summary>To which fog spaces the hero can jump.</summary>
public enum ToWhatFieldsMoveFighter
{
    LastMoved = 0,
    Any = 1,
}

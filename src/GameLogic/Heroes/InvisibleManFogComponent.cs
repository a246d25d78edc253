namespace Orvane.Logic;

/// <summary>The fog tokens of the Invisible Man's player: the one place that knows where they lie.</summary>
public sealed class InvisibleManFogComponent : Component_core
{
    public IReadOnlyList<Fog> FogFields { get; set; } = [];

    /// <summary>For each token the space where its next fog movement starts.</summary>
    public IReadOnlyList<Fog> FogFieldsAtStartOfTurn { get; set; } = [];

    /// <summary>The space to which a finished fog movement last moved a token; -1 before the first.</summary>
    public int LastModifiedFogFieldById { get; set; } = -1;

    public Fog? GetCurrentFogById(int fogId) => Find(FogFields, fogId);

    public Fog? GetStartingFogById(int fogId) => Find(FogFieldsAtStartOfTurn, fogId);

    /// <summary>The spaces under fog; -1 for a token off the board.</summary>
    public List<int> GetFoggedFields() => [.. FogFields.Select(fog => fog.FieldId)];

    public void MoveFog(int fogId, int fieldId) => FogFields = Moved(FogFields, fogId, fieldId);

    public void MoveStartingFog(int fogId, int fieldId) => FogFieldsAtStartOfTurn = Moved(FogFieldsAtStartOfTurn, fogId, fieldId);

    public override void Describe(StateFields f)
    {
        FogFields = f.List(nameof(FogFields), FogFields);
        FogFieldsAtStartOfTurn = f.List(nameof(FogFieldsAtStartOfTurn), FogFieldsAtStartOfTurn);
        LastModifiedFogFieldById = f.Value(nameof(LastModifiedFogFieldById), LastModifiedFogFieldById);
    }

    private static Fog? Find(IReadOnlyList<Fog> fogs, int fogId)
    {
        foreach (var fog in fogs)
        {
            if (fog.FogId == fogId)
                return fog;
        }

        return null;
    }

    private static Fog[] Moved(IReadOnlyList<Fog> fogs, int fogId, int fieldId) =>
        [.. fogs.Select(fog => fog.FogId == fogId ? fog with { FieldId = fieldId } : fog)];
}

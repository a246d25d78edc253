namespace Orvane.Logic.ObjectCore;

/// <summary>A player as far as the engine knows him.</summary>
public abstract class Player_core(int playerID, PlayerType playerType, string name) : Entity_core
{
    public string Name { get; private set; } = name;

    /// <summary>The player's place among the players.</summary>
    public int Id { get; private set; } = playerID;
    public PlayerType PlayerType { get; private set; } = playerType;

    public void SetPlayerType(PlayerType playerType) => PlayerType = playerType;

    public override Player_core GetCopy() => (Player_core)base.GetCopy();

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Name = f.Value(nameof(Name), Name);
        Id = f.Value(nameof(Id), Id);
        PlayerType = f.Value(nameof(PlayerType), PlayerType);
    }
}

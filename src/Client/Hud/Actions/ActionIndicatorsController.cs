namespace Client;

/// <summary>The actions of the turn.</summary>
public class ActionIndicatorsController : Component
{
    public void Refresh(int playerId) { }
}

namespace Spare;

/// <summary>The fog on single spaces, and whether its sign may be seen.</summary>
public static class FogOnSpaces
{
    extension(BoardController board)
    {
        public Fog? GetFogOnSpace(SpaceController? space) => space is null ? null : board.GetFogOnSpace(space.SpaceID);
    }

    extension(FogToken token)
    {
        public void SetCanBeVisible(bool value)
        {
            token.CanBeVisible = value;
            if (!value)
                token.Hide();
        }
    }
}

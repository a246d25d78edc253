namespace Client;

/// <summary>The banner that announces the local player's turn with his hero and his voice.</summary>
public sealed class YourTurnWindow : HeroBanner
{
    private int _currentPlayerId = -1, _lastStartPositionPlayerId = -1;

    /// <summary>It has closed, or was not shown because it was the same player's turn already.</summary>
    public event Action? OnWindowClose;

    public static YourTurnWindow Build(SceneObject canvas) => Build<YourTurnWindow>(canvas, "Your Turn", "LKey_Your Turn Banner");

    public void Open(int playerId)
    {
        if (playerId == _currentPlayerId)
        {
            // A banner that is still up will tell its end by itself.
            if (!IsWaitedFor)
                OnWindowClose?.Invoke();
            return;
        }

        _currentPlayerId = playerId;
        Show(playerId, waitedFor: true);
    }

    /// <summary>Once for each player. The game does not wait for this one, so clicks go through it to the board.</summary>
    public void OpenInStartPosition(int playerId)
    {
        if (playerId == _lastStartPositionPlayerId)
            return;
        _lastStartPositionPlayerId = playerId;
        Show(playerId, waitedFor: false);
    }

    public void ResetCurrentPlayerId() => _currentPlayerId = -1;

    protected override void Closed() => OnWindowClose?.Invoke();

    private void Show(int playerId, bool waitedFor)
    {
        var player = GameModel.Instance?.GetPlayerWithId(playerId);
        var hero = player?.PlayerCharacterType ?? PlayerCharacterType.Invalid;
        if (player?.AreHeroesDefeated() == true)
        {
            Show(SpritesManager.GetLargeEnding(hero, won: false), HeroFallWindow.Tell(player), waitedFor);
            return;
        }

        if (HeroVoices.StartOfTurn(hero) is { } voice)
            SoundType.Play(voice);
        Show(hero == PlayerCharacterType.Invalid ? null : SpritesManager.GetHeroVictoryAvatarSprite(hero), "", waitedFor);
    }
}

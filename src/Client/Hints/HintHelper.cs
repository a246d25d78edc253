namespace Client;

/// <summary>Tells in the player's language what the game asks for, why a card would be wasted, and how a value comes about.</summary>
public sealed partial class HintHelper(GameplayHelper helper)
{
    private readonly GameModel _gameModel = helper.GameModel;

    public enum HintMessageType { Invalid, NotFound, SimpleFound, SetSpecialAbilityIcon, WithWaitAnimation }

    public static string GetLocalizedBoardFieldHint() => Text("LKey_Invisible Mans Fog");

    /// <summary>Names the player's hero, and tells when nobody is there to answer for him.</summary>
    public string GetWaitMessage(int playerId) => WaitFor(playerId, _gameModel.GetFirstExpected()!).ToString();

    /// <inheritdoc cref="GetWaitMessage"/>
    public HintMessage GetWaitHint(int playerId)
    {
        var hint = new HintMessage();
        hint.Wait(playerId, WaitFor(playerId));
        return hint;
    }

    /// <summary>The one hint for this moment: what is asked, what happens, or whom the game waits for.</summary>
    public string GetLocalizedHintMessageForCurrentGameModelState(out HintMessage message) =>
        GetLocalizedHintMessageBasedOnExpectedAction(_gameModel.GetFirstExpected(), out message);

    /// <summary>The hint for one action, which may have been done already: what happens by it, or what it asks.</summary>
    public string GetLocalizedHintMessageBasedOnExpectedAction(ExpectedActionData_core? action, out HintMessage message)
    {
        message = ForTutorial(action) ?? new HintWriter(_gameModel, helper.GetLocalPlayerID(), WaitFor).Write(action);
        // Between the steps of another player's turn, too, the plate says whose it is. A fight shows that by itself.
        if (message.Sentences.Count == 0 && _gameModel.CurrentFightInfo is null && !_gameModel.IsTutorialMode
            && FindOtherPlayer(message.playerId) is { } other)
            message.Wait(other, WaitFor(other));
        return message.ToString();
    }

    public string GetMessageForTakenCard(int taker, CardID card) => Text("LKey_Discards Your Card",
        LocalizationHelper.NameHero(_gameModel.GetPlayerWithId(taker)),
        new Title(LocalizationHelper.GetLocalizedCardName(_gameModel.CardManager.GetCardWithIdOrNULL(card), _gameModel)));

    public string GetLocalizedMessageForShowFightSummaryWinner() => $"{new FightResult(_gameModel).TellWinner()}";

    /// <summary>A line for each fighter who has lost health to effects, and not to the attack.</summary>
    public string GetLocalizedMessageForLossesToEffects() => string.Join('\n', new FightResult(_gameModel).TellLosses());

    private static string Text(string key, params object[] values) => new Sentence(key, values).ToString();

    /// <summary>No key, no text.</summary>
    private static string TextOrNothing(string? key) => key is null ? "" : Text(key);

    private Sentence WaitFor(int playerId) => new(helper.MultiplayerHelper.IsAway(playerId) ? "LKey_Wait Away" : "LKey_Wait",
        LocalizationHelper.NameHero(_gameModel.GetPlayerWithId(playerId)));

    /// <param name="playerId">Who is asked.</param>
    /// <param name="question">What he is asked.</param>
    private Sentence WaitFor(int playerId, ExpectedActionData_core question) =>
        question is SelectNewAttackCardForOpponentEAD && _gameModel.CurrentFightInfo?.PlayerID == helper.GetLocalPlayerID()
            ? new Sentence("LKey_Chooses Your Attack", LocalizationHelper.NameHero(_gameModel.GetPlayerWithId(playerId)))
            : WaitFor(playerId);

    private int? FindOtherPlayer(int playerId) =>
        playerId != helper.GetLocalPlayerID() && _gameModel.GetPlayerWithId(playerId) is not null ? playerId : null;

    /// <summary>How a hint is to be shown.</summary>
    public sealed class HintMessage
    {
        private readonly List<Sentence> _sentences = [];

        public HintMessageType Type { get; set; }

        /// <summary>The player whom the hint concerns; -1 for nobody.</summary>
        public int playerId { get; set; }

        /// <summary>Seconds before it is shown: who knows what to do is not told.</summary>
        public float delay { get; set; }

        /// <summary>The hero whose ability icon stands beside the text.</summary>
        public object? Data { get; set; }

        /// <summary>A line each.</summary>
        public IReadOnlyList<Sentence> Sentences => _sentences;

        public override string ToString() => string.Join('\n', _sentences);

        internal void Add(Sentence sentence)
        {
            _sentences.Add(sentence);
            if (Type == HintMessageType.NotFound)
                Type = HintMessageType.SimpleFound;
        }

        internal void Wait(int player, Sentence sentence)
        {
            _sentences.Add(sentence);
            Type = HintMessageType.WithWaitAnimation;
            playerId = player;
        }

        internal void ShowAbilityOf(PlayerCharacterType hero)
        {
            Type = HintMessageType.SetSpecialAbilityIcon;
            Data = hero;
        }
    }
}

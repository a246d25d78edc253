namespace Workbench;

/// <summary>
/// Fights and the windows that ask. "moment:Sinbad,Medusa,Sarpedon,1,ShowFightSummary" shows a whole action up to the first answer of
/// that kind; the other scenes stand at one moment each.
/// </summary>
public static class FightScenes
{
    private const string Arthur = "KingArthur,Medusa,Sarpedon,1";

    public static void Register()
    {
        Scenes.RegisterFamily("moment", words => ShowAction(words));
        Stand("fight effect", Arthur, IsBoostAsked);
        Stand("fight defence", "Sinbad,KingArthur,Sarpedon,1", (game, _) => game.GetFirstExpected() is SelectCardForDefenceEAD
            && game.CurrentFightInfo!.Attacker is { FighterID.PlayerID: 1, CombatValueChangers.Count: > 0 }, views =>
            views.FightPhaseWindowController.SetLeftPanelAsDefender(PlayerAt(0), FighterType.Hero, false, CardID.Invalid, null));
        Stand("fight defenceless", "SherlockHolmes,InvisibleMan,Soho,1", IsAttacked, views =>
        {
            var window = views.FightPhaseWindowController;
            window.SetLeftPanellAsDefenceless(PlayerAt(0), FighterType.Hero);
            window.PlayDefencelessAnimation();
            window.ShowDefenselessPromptWithAnim();
        });
        Stand("fight summary", "LittleRed,JekyllHyde,Marmoreal,1", (game, _) => game.GetFirstExpected() is FinishFightEAD, views =>
        {
            views.FightPhaseWindowController.CombatSummaryView.ShowAsAttackerWins(true);
            views.FightPhaseWindowController.CombatSummaryView.SetCloseButtonVisible(true);
        });
        Stand("fight value", "SherlockHolmes,Dracula,Soho,1", IsAttacked, views =>
        {
            var window = views.FightPhaseWindowController;
            window.ChooseValueForCardEffectWindow.SetupWindow([0, 1, 2, 3, 4, 5, 6, 7],
                ChooseValueForCardEffectWindow.ToggleDescriptionType.Value);
            window.ChooseValueForCardEffectWindow.Object.SetActive(true);
            window.ChooseValueForCardEffectWindow.SetOptionSelected(3);
            window.PredictionAnimationControllerLeft.ShowModule();
            window.PredictionAnimationControllerLeft.PlayOneShotOfPredictionAnimation(3, PredictionStatus.Success, null);
        });
        Stand("fight one effect", Arthur, IsBoostAsked, views =>
        {
            var question = views.FightPhaseWindowController.ChooseOneEffectDecisionWindowView;
            question.SetupDecision(ChooseOneEffectDecisionWindowView.WhichOptions.MoveFogOrInvisibleMan);
            question.Object.SetActive(true);
        });
        Stand("fight aside", Arthur, IsBoostAsked, views =>
        {
            views.MaximizeOtherWindow.SetLocalizedMessage("LKey_Combat");
            views.MaximizeOtherWindow.RequestOpening();
        });
        RegisterChoices();
    }

    /// <param name="words">Heroes, map, seed and the kind of an answer: "Sinbad,Medusa,Sarpedon,1,ShowFightSummary".</param>
    public static MomentStage ShowAction(string words)
    {
        var comma = Math.Max(0, words.LastIndexOf(','));
        var kind = words[(comma + 1)..].Trim() + "PAD";
        var moment = GameMoment.Find(words[..comma], (_, answer) => answer.GetType().Name == kind);
        return MomentStage.Build(moment, moment.ActionStart);
    }

    private static void RegisterChoices()
    {
        Ask<SelectOptionWindow>("choice scheme", window => window.SetupWindow(SelectOptionWindow.WindowContextType.SelectSchemeOption,
            Options(SelectOptionWindow.cardKeyName, GameModel.Instance!.CardManager.GetCardWithIdOrNULL(new CardID(1, 9, 0))!,
                SelectOptionWindow.OptionType.DiscardOneCard, SelectOptionWindow.OptionType.RobinDrawsCard)));
        Ask<SelectOptionWindow>("choice ability", window =>
        {
            window.SetupWindow(SelectOptionWindow.WindowContextType.SelectSpecialAbilityOption,
                Options(SelectOptionWindow.characterTypeKeyName, PlayerCharacterType.BigfootPlayer,
                    SelectOptionWindow.OptionType.DrawOneCard, SelectOptionWindow.OptionType.SkipDrawing));
            window.SetOptionSelected(0);
        });
        Ask<SelectPlayerWindow>("choice player", window => window.Setup(PlayerAt(1), PlayerAt(3)));
        Ask<ChooseAliceSizeWindow>("choice size");
        Ask<JekyllAndHydePersonalitySelectionWindow>("choice personality");
        Ask<HydeSuidiceWarningWindow>("choice warning");
        Stand("choice door", "Alice,Bigfoot,Zovevu,1", IsFirstTurn, views =>
        {
            var window = views.GetControllerOfType<CloseOrOpenDoorWindow>()!;
            window.Setup(views.BoardController.DoorsController!.Doors[0].Place.Position);
            window.RequestOpening();
        });
    }

    private static Dictionary<string, object> Options(string key, object shown, params List<SelectOptionWindow.OptionType> options) => new()
    {
        [SelectOptionWindow.titleKeyName] = LanguageManager.GetLocalized("LKey_Choose One"),
        [SelectOptionWindow.optionsListKeyName] = options,
        [key] = shown,
    };

    private static Player PlayerAt(int seat) => GameModel.Instance!.Players[seat];

    private static bool IsFirstTurn(GameModel game, PerformedActionData_core answer) => answer is StartYourTurnPAD;

    private static bool IsAttacked(GameModel game, PerformedActionData_core answer) =>
        answer is SelectCardForDefenceTriggerPAD && game.CurrentFightInfo!.Defender!.FighterID.PlayerID == 0;

    private static bool IsBoostAsked(GameModel game, PerformedActionData_core answer) =>
        game.GetFirstExpected() is SelectCardAsFightExtraBoostEAD { OwnerPlayerId: 0 }
        && game.CurrentFightInfo is { CurrentPhase: TimingType.FightDurning, Defender.SelectedCardID.PlayerID: 1 };

    private static void Ask<T>(string name, Action<T>? setup = null) where T : ViewController =>
        Stand(name, "Sinbad,RobinHood,Bigfoot,SherlockHolmes,Sarpedon,1", IsFirstTurn, views =>
        {
            var window = views.GetControllerOfType<T>()!;
            setup?.Invoke(window);
            window.RequestOpening();
        });

    private static void Stand(string name, string game, Func<GameModel, PerformedActionData_core, bool> isThere,
        Action<ViewControllersManager>? then = null) =>
        Scenes.Register(name, () =>
        {
            var moment = GameMoment.Find(game, isThere);
            MomentStage.Build(moment, moment.Answers.Count, then);
        });
}

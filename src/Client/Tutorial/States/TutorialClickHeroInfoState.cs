/*
 * Asks the player to click a hero and answers with the hero that was clicked. Panel and menu icon
 * are both listened to on any device, while RefreshState fits the arrow and the dialog to the
 * device in use. OnExit takes both away.
 */
namespace Client;

/// <summary>The player asks about a hero: on his panel, or with a gamepad by his icon in the upper menu.</summary>
public sealed class TutorialClickHeroInfoState : TutorialState<TutorialClickHeroInfoEAD>
{
    private TutorialCharacterDialog? _dialog;

    private UpperMenuPanel Menu => ViewControllersManager.UpperMenuPanel;

    protected override void OnEnter()
    {
        base.OnEnter();
        // A change of device in the middle of the step runs RefreshState again, which moves the
        // arrow and changes the text.
        OnDeviceChanged(RefreshState);
        Listen<Action<PlayerCharacterType>>(handler => Menu.OnHeroInfoClicked += handler, handler => Menu.OnHeroInfoClicked -= handler,
            OnHeroChosen);
        Listen<Action<PlayerCharacterType>>(handler => HeroesPanel.OnHeroPanelClicked += handler,
            handler => HeroesPanel.OnHeroPanelClicked -= handler, OnHeroChosen);
    }

    protected override void RefreshState()
    {
        var usesGamepad = Device == ControllType.CONTROLLER;
        PointAt(icon: usesGamepad, panel: !usesGamepad);
        var key = $"LKey_Tutorial Dialogue {Step.dialogNum}";
        // For dialog number 4 a gamepad gets "LKey_Tutorial Dialogue 4 Console"; otherwise
        // KeyForPlatform picks the key.
        _dialog = OpenDialog(Step.dialogID, usesGamepad ? key + " Console" : TutorialCharacterDialog.KeyForPlatform(key), false);
    }

    protected override void OnExit()
    {
        // Both go off, as the device may have changed since the step began.
        PointAt(icon: false, panel: false);
        _dialog?.Disable(false);
    }

    private void PointAt(bool icon, bool panel)
    {
        Switch($"Hero_Icon_Info_{Step.playerCharacterType}_Arrow", icon);
        Switch($"Simple_Hero_Panel_{Step.playerCharacterType}_Deck", panel);
    }

    private void OnHeroChosen(PlayerCharacterType hero) =>
        TryAnswer(new TutorialClickHeroInfoPAD(TheGame, hero), PerformType_Core.Manually);
}

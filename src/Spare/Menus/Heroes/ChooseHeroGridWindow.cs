/*
 * Lets the player pick a hero from a grid and hands the pick to whoever asked. BecameActive takes
 * the question from the parameters, and Ask builds the slots for it and marks the hero to start
 * with. Clicks on the slots and steps by button or controller all end in Press, which decides what
 * is chosen and then lets Describe update the sheet and the confirm button. OnConfirmButtonClicked
 * answers with the chosen slot and goes back.
 */
namespace Spare;

/// <summary>
/// Answers the same question as <see cref="ChooseHeroWindow"/> with all flags at a glance and without skins. A double click confirms.
/// </summary>
public sealed class ChooseHeroGridWindow : MainMenuWindowTemplate_core
{
    private const int InFirstRow = 7;
    private const float Gap = 16, Top = 128;

    private readonly List<ChooseHeroSlot> _slots = [];
    private HeroChoice _choice = new(Requester: null);
    private SceneObject _flags = null!, _sheet = null!;
    private SpecialAbilityView _ability = null!;
    private Label _notice = null!;

    /// <summary>The slot that is marked, and the one that would be handed back: the hero of the start is only marked.</summary>
    private ChooseHeroSlot? _marked, _chosen;

    /// <summary>
    /// With no slot marked the focus starts on the first, which is the random one.
    /// </summary>
    public override SelectableComponent? DefaultSelectableComponent => (_marked ?? _slots.FirstOrDefault())?.Focus;

    public static ChooseHeroGridWindow Build(SceneObject parent) =>
        Ui.MenuWindow<ChooseHeroGridWindow>(parent, "LKey_Choose a Hero", (window, page) =>
        {
            page.Add<WindowSky>(sky => sky.Brightness = 0.3f);
            window._flags = Ui.Area(page, "Flags");
            Ui.RoundButton(page, "back", size: 80, clicked: () => window.Step(-1)).Named("Previous Hero").At(80, 426);
            Ui.RoundButton(page, "next", size: 80, clicked: () => window.Step(1)).Named("Next Hero").At(1840, 426);
            window._sheet = Ui.Area(page, "Ability", sheet =>
            {
                Ui.Picture(sheet, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
                window._ability = SpecialAbilityView.Build(sheet, iconSize: 96, Align.MiddleLeft).Box(40, 22, 1126, 96);
                window._notice = Ui.Text(sheet, "", TextStyle.Fact with { Color = Theme.Gold }).Named("Notice").Box(156, 116, 1010, 34);
            }).Box(360, 756, 1200, 170);
            Ui.MainButton(page, window, "LKey_Confirm", "check-mark");
            Ui.HeadButtons(page, window);
        });

    public override void OnConfirmButtonClicked()
    {
        // With nothing chosen the window goes back without giving an answer.
        if (_chosen is not null)
            _choice.Answer(_chosen.Hero, SkinType.Basic);
        BackToPreviousWindow();
    }

    /// <summary>Back from the rulebook it has no parameters, and goes on with its question.</summary>
    protected override void BecameActive()
    {
        if (GetParameters<HeroChoice>() is { } choice)
            Ask(choice);
        base.BecameActive();
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType is ActionType.PrevTab or ActionType.NextTab)
            Step(buttonType == ActionType.NextTab ? 1 : -1);
        base.OnControllerButtonDown(buttonType);
    }

    private void Ask(HeroChoice choice)
    {
        // The question must be stored before the slots are built, since IsForbidden reads it to
        // dim them. The old choice is dropped because its slot is about to be destroyed.
        _choice = choice;
        _chosen = null;
        BuildSlots();
        // Null if the question names no hero to start with or he has no slot; then nothing is
        // marked and the sheet is hidden.
        var first = _slots.Find(slot => slot.Hero == choice.InitialySelectedHero?.ChosenHero());
        Mark(first);
        Describe(first);
        // The random slot counts as pressed from the start, so it can be confirmed at once unless
        // it is forbidden. A named hero has to be pressed first.
        if (first?.Hero == PlayerCharacterType.Invalid)
            Press(first);
    }

    /// <summary>Anew for each question, for a pack may have come out.</summary>
    private void BuildSlots()
    {
        _slots.ForEach(slot => Objects.Destroy(slot.Hidden().Object));
        _slots.Clear();
        List<PlayerCharacterType> heroes =
            [PlayerCharacterType.Invalid, .. HeroDataHelper.GetAvailableHeroList().OrderBy(hero => $"{hero}", StringComparer.Ordinal)];
        var pitch = ChooseHeroSlot.Size + new Vector2(Gap);
        foreach (var (line, row) in heroes.Chunk(InFirstRow).Index())
        {
            foreach (var (place, hero) in row.Index())
            {
                // Centers each row on 960, however short it is. A slot and its gap take 236, so
                // seven slots reach from 142 to 1778 and two from 732 to 1188; half a gap is added
                // because the last slot has none after it.
                var slot = ChooseHeroSlot.Build(_flags, hero).Box(960 + (place - row.Length / 2f) * pitch.X + Gap / 2, Top + line * pitch.Y,
                    ChooseHeroSlot.Size.X, ChooseHeroSlot.Size.Y);
                // This changes the look alone. A dimmed slot still reports its clicks, which is
                // why Press and Confirm ask IsForbidden again.
                slot.SetSlotSelectable(!IsForbidden(slot));
                slot.OnHeroChoosen += Press;
                slot.onDoubleClicked += Confirm;
                _slots.Add(slot);
            }
        }
    }

    private bool IsForbidden(ChooseHeroSlot slot) => slot.Hero == PlayerCharacterType.Invalid
        ? _choice.SelectionRestrictions == HeroSelectionRestrictions.RandomSelectionForbidden
        : !_choice.Allows(slot.Hero);

    /// <summary>A forbidden hero is only described: the choice before him stays.</summary>
    private void Press(ChooseHeroSlot slot)
    {
        // The choice is set before Describe runs, because Describe compares it with the slot to
        // switch the confirm button.
        if (!IsForbidden(slot))
            Mark(_chosen = slot);
        Describe(slot);
    }

    private void Confirm(ChooseHeroSlot slot)
    {
        // The slot has raised its press before this, so the choice is already the clicked one. A
        // forbidden slot must stop here, or a double click on it would confirm the earlier choice.
        if (!IsForbidden(slot))
            OnConfirmButtonClicked();
    }

    private void Step(int by)
    {
        if (_marked is null)
            return;
        var index = _slots.IndexOf(_marked);
        // Both sequences begin beside the marked slot and lead away from it: from index 2 a step
        // back looks at 1, then 0. Forbidden slots are passed over, and at the ends there is no
        // wrapping round.
        var ahead = by > 0 ? _slots.Skip(index + 1) : _slots.Take(index).Reverse();
        if (ahead.FirstOrDefault(slot => !IsForbidden(slot)) is not { } next)
            return;
        Press(next);
        // Brings the focus along to the new slot for keyboard and controller; with mouse or touch
        // it is left alone.
        if (Hub.CurrentControllType != ControllType.MOUSE_OR_TOUCH)
            next.Focus.Enter(by > 0 ? NavigationDirection.RIGHT : NavigationDirection.LEFT);
    }

    private void Mark(ChooseHeroSlot? marked)
    {
        _marked = marked;
        _slots.ForEach(slot => slot.SetSelected(slot == marked));
    }

    private void Describe(ChooseHeroSlot? slot)
    {
        var hero = slot?.Hero ?? PlayerCharacterType.Invalid;
        // Confirming is possible while the described slot is the chosen one, so looking at a
        // forbidden hero switches it off after a named choice. A random choice keeps it on,
        // whatever is described.
        confirmButton!.CustomInteractable = _chosen is not null && (_chosen == slot || _chosen.Hero == PlayerCharacterType.Invalid);
        viewSpecificRuleLocalizationKey = MenuLook.RuleKey(hero);
        _sheet.SetActive(hero != PlayerCharacterType.Invalid);
        // The random slot has no ability to show. The sheet is hidden by now, so its old content
        // can stay.
        if (hero == PlayerCharacterType.Invalid)
            return;
        _ability.SetupAbilityView(hero);
        _notice.Say(_choice.GetNoticeKey(hero));
    }
}

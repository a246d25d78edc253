namespace Client;

/// <summary>
/// Options that cost Beowulf rage. A card with a single one needs no tick: confirming spends the rage, skipping keeps it.
/// </summary>
internal sealed class BeowulfCardsSubstates(FightChoice.Stage stage, SelectOptionsFromListEAD list) : OptionsOnCardChoice(stage, list)
{
    public int RageToSpend => Ticked.Sum(option => RageOf(OpenOptions[option]));

    protected override List<int> Ticked => NeedsTicks ? base.Ticked : [0];
    protected override int MostOptions => OpenOptions.Sum(RageOf) <= Helper.GetFighterRage(PlayerId) ? base.MostOptions : 1;

    private bool NeedsTicks => List.ActionsToChooseFrom!.Count > 1;

    public static bool CostsRage(SelectOptionsFromListEAD list) => list.ActionsToChooseFrom?.Any(option => RageOf(option) > 0) ?? false;

    public static int RageOf(IReadOnlyList<ExpectedActionData_core> option) => option.OfType<SpendRageEAD>().Sum(spend => spend.HowMany);

    public override void Open()
    {
        if (NeedsTicks)
            base.Open();
    }
}

/*
 * Ways to compose the id of a guide: a constant, or a prefix, the name of a hero or figure, and a
 * suffix. TutorialID_core asks IsObjectInitializated until it is true, and then takes the id once
 * and keeps it. A creator whose source arrives late therefore has to report false until the name
 * is known.
 */
namespace Client;

/// <summary>An id that is given as it is.</summary>
public sealed class TutorialIDCreatorConst : ATutorialIdCreator_core
{
    public string tutorialID { get; set; } = "";

    public override string GetTutorialID() => tutorialID;
}

/// <summary>Names a guide after the hero of a player's panel.</summary>
public sealed class TutorialIDCreatorSimpleHeroPanel : ATutorialIdCreator_core
{
    public HeroPanelBarController? heroPanel { get; set; }
    public string suffix { get; set; } = "";

    /// <summary>
    /// Without a player the id is empty, which TutorialID_core does not register.
    /// </summary>
    public override string GetTutorialID() =>
        heroPanel?.player is { } player ? $"Simple_Hero_Panel_{player.PlayerCharacterType}{suffix}" : "";

    public override bool IsObjectInitializated() => heroPanel?.player is not null;
}

/// <summary>Names a guide after a figure.</summary>
public sealed class TutorialIDCreator_FighterController : ATutorialIdCreator_core
{
    public FighterController? fighterController { get; set; }
    public string suffix { get; set; } = "";

    /// <summary>
    /// Relies on the figure being set; IsObjectInitializated is the check to make first.
    /// </summary>
    public override string GetTutorialID() => $"FighterController_{NameOf(fighterController!)}{suffix}";

    public override bool IsObjectInitializated() => fighterController is { FighterCharacterType: not FighterCharacterType.Invalid };

    internal static string NameOf(FighterController figure)
    {
        var character = figure.FighterCharacterType;
        // Whoever is not a sidekick goes by the character alone, so a Medusa that is the hero
        // becomes "Medusa".
        if (figure.FighterType != FighterType.Sidekick)
            return $"{character}";
        var name = EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType(character.ToPlayerCharacterType());
        // These three have sidekicks that share one name, so the fighter index is added to keep
        // the ids apart: index 2 gives the name followed by 2. Other sidekicks go by the bare
        // name, and the table would refuse a second one with the same suffix.
        var isOneOfSeveral = character is FighterCharacterType.Medusa or FighterCharacterType.Dracula or FighterCharacterType.RobinHood;
        return isOneOfSeveral ? $"{name}{figure.FighterModel.fighterID.FighterIndex}" : name;
    }
}

/// <summary>Names a guide after the fighter of a plate.</summary>
public sealed class TutorialIDCreator_FighterInfoHero : ATutorialIdCreator_core
{
    public FighterInfoView? fighterInfoView { get; set; }
    public string suffix { get; set; } = "";

    public override string GetTutorialID() =>
        $"Fighter_Info_Hero_{TutorialIDCreator_FighterController.NameOf(fighterInfoView!.FighterController)}{suffix}";

    public override bool IsObjectInitializated() =>
        fighterInfoView?.FighterController is { FighterCharacterType: not FighterCharacterType.Invalid };
}

/// <summary>Names a guide after the hero of an icon in the upper menu.</summary>
public sealed class TutorialIDCreator_HeroInfoIcon : ATutorialIdCreator_core
{
    private HeroInfoIconElement? _heroInfo;
    private string _suffix = "";

    public void Setup(HeroInfoIconElement heroInfo, string suffix)
    {
        this._heroInfo = heroInfo;
        this._suffix = suffix;
    }

    /// <summary>
    /// This creator counts as ready from the start, so Setup has to come before the id is asked
    /// for. Without an icon the type is left out of the text, and that shortened id would be kept.
    /// </summary>
    public override string GetTutorialID() => $"Hero_Icon_Info_{_heroInfo?.characterType}{_suffix}";
}

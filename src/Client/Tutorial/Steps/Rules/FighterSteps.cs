namespace Client;

/// <summary>Puts a fighter on a space; animated, he appears there once the camera has everybody in view.</summary>
public sealed class ScriptableTutorialSetFighterPosition(
    FighterCharacterType fighterCharacterType, FighterType fighterType, int heroIndexOnList, int targetID, bool animated = false)
    : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialSetFighterPositionEAD(TheGame);

    public override PerformedActionData_core GetPAD() =>
        new TutorialSetFighterPositionPAD(TheGame, fighterCharacterType, fighterType, heroIndexOnList, targetID);

    protected override void Animate(TutorialController tutorial, Action done)
    {
        if (!animated
            || tutorial.Board.GetFighters(fighterCharacterType, fighterType).ElementAtOrDefault(heroIndexOnList) is not { } figure)
        {
            done();
            return;
        }

        tutorial.Board.Refresh(false);
        figure.Hide();
        tutorial.Animations.MoveCameraToAllFighters(() =>
        {
            figure.PlayShowAnimation(done);
            figure.ChangeModelSizeAnimation?.PlayParticles();
        });
    }
}

/// <summary>Moves a fighter: the player does it for his own, the tutorial for those of the computer.</summary>
/// <param name="allowMistakes">The player may walk elsewhere first, and is helped when the goal is out of reach.</param>
public sealed class ScriptableTutorialMoveFighter(
    FighterID fighter, int startPosition, int expectedPosition, bool allowMistakes = false, int maxRange = 2) : TutorialStep
{
    public override TutorialElementExecutionType GetExecutionType() =>
        fighter.PlayerID == TutorialController.LocalPlayerId ? TutorialElementExecutionType.Custom : TutorialElementExecutionType.Automatic;

    public override ExpectedActionData_core GetEAD() =>
        new TutorialMoveEAD(fighter.PlayerID, fighter, startPosition, expectedPosition, allowMistakes, maxRange);

    public override PerformedActionData_core GetPAD() => new TutorialMovePAD(fighter.PlayerID, expectedPosition, maxRange);

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.Board.Refresh(animated);

    protected override void Animate(TutorialController tutorial, Action done)
    {
        if (fighter.PlayerID == TutorialController.LocalPlayerId)
            done();
        else
            tutorial.Start(tutorial.Animations.RefreshBoardAndWaitForAnimations(done));
    }
}

/// <summary>Hurts a fighter. It must leave him alive: a killing blow is another step.</summary>
public sealed class ScriptableTutorialDealDamage(FighterID dealer, int damageDealt, FighterID damaged) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() =>
        new DealDamageEAD(damageDealt, damaged, new DamageSource(DamageSource.DamageSourceType.ConcreteFighter, dealer), TheGame);

    public override PerformedActionData_core GetPAD() => new DealDamagePAD();
}

/// <summary>Gives a fighter health back.</summary>
public sealed class ScriptableTutorialHealHero(FighterID fighter, int healthRecovered) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new RecoverHealthEAD(fighter.PlayerID, healthRecovered, fighter);

    public override PerformedActionData_core GetPAD() => new RecoverHealthPAD(fighter.PlayerID);
}

/// <summary>Lets Alice grow or shrink.</summary>
public sealed class ScriptableTutorialSetAliceSize(int playerId, AliceSize aliceSize = AliceSize.Small) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() =>
        new SetAliceSizeEAD(new FighterID(playerId, 0), [AliceSize.Small, AliceSize.Big], playerId);

    public override PerformedActionData_core GetPAD() => new SetAliceSizePAD(aliceSize, playerId);
}

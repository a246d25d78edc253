/*
 * Names the game's sounds as string constants and plays one of them by its id. The voices of the
 * heroes form three groups, for a victory, a death and the start of a turn, with the same twelve
 * heroes in each. HeroVoices builds these strings at run time from a prefix and a suffix, so a
 * spelling changed on one side has to be changed on the other. Play hands the id to the shared
 * FxSingleton_core, as Fx.Play does, but writes a log line first and can report the end.
 * LeadToImpact is not applied by Play: callers subtract it themselves.
 */
namespace Client;

/// <summary>Every sound of the game by its id, which is also the name of its clip. The order is that of the list of sounds.</summary>
public static class SoundType
{
    /// <summary>
    /// A const is copied into the code that uses it when that is compiled, so after an id changes,
    /// other assemblies that use it have to be built again.
    /// </summary>
    [Untuned] public const string Click = "SOUND_CLICK";
    /// <summary>
    /// The id carries no number although the attribute names three recordings; Play passes it on
    /// just as it stands here.
    /// </summary>
    [Untuned(Recordings = 3)] public const string FighterMoveStart = "SOUND_FIGHTER_MOVE_START";
    [Untuned(Recordings = 3)] public const string FighterMoveEnd = "SOUND_FIGHTER_MOVE_END";
    [Untuned(Recordings = 3)] public const string DrawCard = "SOUND_DRAW_CARD";
    [Untuned] public const string DiscardCard = "SOUND_DISCARD_CARD";
    [Untuned] public const string DiscardCardAI = "SOUND_DISCARD_CARD_AI";
    [Untuned] public const string PlayCard = "SOUND_PLAY_CARD";
    public const string ShowOpponentCard = "SOUND_SHOW_OPPONENT_CARD";

    /// <summary>
    /// The victory ids equal what HeroVoices.Victory returns: "SOUND_END_GAME_WIN_" and the hero's
    /// suffix. A new hero needs an id here, in the death group and in the start-of-turn group.
    /// </summary>
    public const string EndGameWinAlice = "SOUND_END_GAME_WIN_ALICE";
    public const string EndGameWinSindbad = "SOUND_END_GAME_WIN_SINDBAD";
    public const string EndGameWinKingArthur = "SOUND_END_GAME_WIN_KINGARTHUR";
    public const string EndGameWinMedusa = "SOUND_END_GAME_WIN_MEDUSA";
    public const string EndGameWinLittleRed = "SOUND_END_GAME_WIN_LITTLERED";
    public const string EndGameWinBeowulf = "SOUND_END_GAME_WIN_BEOWULF";
    public const string EndGameWinBigfoot = "SOUND_END_GAME_WIN_BIGFOOT";
    public const string EndGameWinRobinHood = "SOUND_END_GAME_WIN_ROBINHOOD";
    public const string EndGameWinDracula = "SOUND_END_GAME_WIN_DRACULA";
    public const string EndGameWinSherlockHolmes = "SOUND_END_GAME_WIN_SHERLOCKHOLMES";
    public const string EndGameWinInvisibleMan = "SOUND_END_GAME_WIN_INVISIBLEMAN";
    /// <summary>
    /// The double K is part of the id, and HeroVoices writes the same suffix by hand; correcting
    /// one alone would part them.
    /// </summary>
    public const string EndGameWinJekyllHyde = "SOUND_END_GAME_WIN_JEKKYLLHYDE";

    public const string EndGameDefeat = "SOUND_END_GAME_DEFEAT";
    [Untuned] public const string DealDamage = "SOUND_DEAL_DAMAGE";
    public const string RecoverHealth = "SOUND_RECOVER_HEALTH";
    /// <summary>
    /// The death sound without a hero. HeroVoices.Death does not lead here: for
    /// PlayerCharacterType.Invalid it returns null, so falling back to this id is up to the caller.
    /// </summary>
    [Untuned] public const string FighterDeath = "SOUND_FIGHTER_DEATH";

    public const string FighterDeathAlice = "SOUND_FIGHTER_DEATH_ALICE";
    public const string FighterDeathSindbad = "SOUND_FIGHTER_DEATH_SINDBAD";
    public const string FighterDeathKingArthur = "SOUND_FIGHTER_DEATH_KINGARTHUR";
    public const string FighterDeathMedusa = "SOUND_FIGHTER_DEATH_MEDUSA";
    public const string FighterDeathLittleRed = "SOUND_FIGHTER_DEATH_LITTLERED";
    public const string FighterDeathBeowulf = "SOUND_FIGHTER_DEATH_BEOWULF";
    public const string FighterDeathBigfoot = "SOUND_FIGHTER_DEATH_BIGFOOT";
    public const string FighterDeathRobinHood = "SOUND_FIGHTER_DEATH_ROBINHOOD";
    public const string FighterDeathDracula = "SOUND_FIGHTER_DEATH_DRACULA";
    public const string FighterDeathSherlockHolmes = "SOUND_FIGHTER_DEATH_SHERLOCKHOLMES";
    public const string FighterDeathInvisibleMan = "SOUND_FIGHTER_DEATH_INVISIBLEMAN";
    public const string FighterDeathJekyllHyde = "SOUND_FIGHTER_DEATH_JEKKYLLHYDE";

    public const string Resurrection = "SOUND_RESURRECTION";
    [Untuned] public const string BeforeFight = "SOUND_BEFORE_FIGHT";
    public const string EndFightAttackerWin = "SOUND_END_FIGHT_ATTACKER_WIN";
    public const string EndFightProtectorWin = "SOUND_END_FIGHT_PROTECTOR_WIN";
    public const string CanConfirmTurn = "SOUND_CAN_CONFIRM_TURN";
    public const string AliceSizeChange = "SOUND_ALICE_SIZE_CHANGE";
    [Untuned] public const string CancelEffect = "SOUND_CANCEL_EFFECT";
    public const string NoDefenceCard = "SOUND_NO_DEFENCE_CARD";
    public const string Boost = "SOUND_BOOST";
    public const string YourTurn = "SOUND_YOUR_TURN";

    /// <summary>
    /// These match HeroVoices.StartOfTurn, while YourTurn above has no hero in its id.
    /// </summary>
    public const string StartTurnAlice = "SOUND_START_TURN_ALICE";
    public const string StartTurnSindbad = "SOUND_START_TURN_SINDBAD";
    public const string StartTurnKingArthur = "SOUND_START_TURN_KINGARTHUR";
    public const string StartTurnMedusa = "SOUND_START_TURN_MEDUSA";
    public const string StartTurnLittleRed = "SOUND_START_TURN_LITTLERED";
    public const string StartTurnBeowulf = "SOUND_START_TURN_BEOWULF";
    public const string StartTurnBigfoot = "SOUND_START_TURN_BIGFOOT";
    public const string StartTurnRobinHood = "SOUND_START_TURN_ROBINHOOD";
    public const string StartTurnDracula = "SOUND_START_TURN_DRACULA";
    public const string StartTurnSherlockHolmes = "SOUND_START_TURN_SHERLOCKHOLMES";
    public const string StartTurnInvisibleMan = "SOUND_START_TURN_INVISIBLEMAN";
    public const string StartTurnJekyllHyde = "SOUND_START_TURN_JEKKYLLHYDE";

    /// <summary>
    /// So many seconds after its start a blow, a stamp or a piece that is set down is loudest. Who shows it begins the sound that much
    /// earlier.
    /// </summary>
    public static float LeadToImpact => 0.1f;

    /// <summary>Plays a sound, and says so in the log.</summary>
    public static void Play(string id, Action? onFinished = null)
    {
        // Written before the sound is asked for, so the log names the id even if playing it fails.
        EngineLog.Write(LogKind.Note, "Sound - " + id);
        // The player's callback takes one argument, which the lambda drops because onFinished has
        // none. Without onFinished a plain null goes on, not an empty callback.
        FxSingleton_core.Instance.PlayFx(id, onFinished is null ? null : _ => onFinished());
    }
}

/*
 * Repeats the two fighters of the current fight in the corners of a covering window. Show decides
 * who stands on the left, hands each CoveredFighter his ID and reports whether there is a fight;
 * who is shown then stays fixed until the next Show. In between, EveryFrame only copies the health
 * from the plates, and Arrange places both heads again when the rectangle changes.
 */
namespace Client;

/// <summary>
/// Stands for the two fighters of a fight while a window covers them: in its upper corners, on the sides of their banners, each with
/// the health that his plate on the board shows.
/// </summary>
public sealed class CoveredFighters : Component
{
    private const float Height = 72, Widest = 420, ShareOfWidth = 0.265f, Side = 16, Top = 8;

    /// <summary>In narrow windows the hint reaches down between the two.</summary>
    private const float NarrowWidth = 1600, NarrowTop = 26, NarrowScale = 0.85f;

    private CoveredFighter _left = null!, _right = null!;

    public static CoveredFighters Build(SceneObject band) => SceneObject.New<CoveredFighters>("Fighters", band, fighters =>
    {
        fighters.Rect!.Stretch();
        fighters._left = new CoveredFighter(fighters.Object, isLeft: true);
        fighters._right = new CoveredFighter(fighters.Object, isLeft: false);
        fighters.Arrange();
    });

    /// <summary>Shows who fights now.</summary>
    /// <returns>False, and nobody is shown, outside of a fight.</returns>
    public bool Show()
    {
        var isFight = false;
        if (GameplayHelper.Instance is { GameModel.CurrentFightInfo: { Attacker: { } attacker, Defender: { } defender } } hub)
        {
            // The same test as in FightHelper.FillLabels, which keeps the sides equal to those of
            // the banners.
            var isAttackerLeft = FightHelper.IsOfLocalTeam(attacker.FighterID.PlayerID, hub.GetLocalPlayerID());
            _left.Show(hub, (isAttackerLeft ? attacker : defender).FighterID);
            _right.Show(hub, (isAttackerLeft ? defender : attacker).FighterID);
            isFight = true;
        }

        Object.SetActive(isFight);
        return isFight;
    }

    protected override void RectangleChanged() => Arrange();

    protected override void EveryFrame()
    {
        _left.Refresh();
        _right.Refresh();
    }

    private void Arrange()
    {
        var isNarrow = Rect!.Size.X < NarrowWidth;
        var (top, scale) = isNarrow ? (NarrowTop, NarrowScale) : (Top, 1);
        // Divided by the scale because LocalScale shrinks the head again. At a width of 1500,
        // 397.5 is wanted, so the head gets about 468. From 1600 on the share is at least 424, so
        // Widest decides.
        var width = Math.Min(Widest, Rect.Size.X * ShareOfWidth) / scale;
        _left.Head.Pin(left: Side, top: top, width: width, height: Height).Place.LocalScale = new Vector3(scale);
        _right.Head.Pin(right: Side, top: top, width: width, height: Height).Place.LocalScale = new Vector3(scale);
    }

    /// <summary>
    /// One head, built from the outer edge inwards: portrait, shield, name. isLeft only mirrors it.
    /// </summary>
    private sealed class CoveredFighter
    {
        private const float ShieldScale = 0.7f, ShieldWidth = HealthShield.Width * ShieldScale, Gap = 10;

        private readonly Portrait _portrait;
        private readonly HealthShield _shield;
        private readonly Label _name;
        private FighterInfoView? _plate;

        public CoveredFighter(SceneObject parent, bool isLeft)
        {
            Head = Ui.Area(parent, isLeft ? "Left" : "Right");
            _portrait = FromOutside(FightLook.BuildPortrait(Head, Height), 0, Height);
            // The area is as wide as the shield after scaling, so the neighbours are placed by
            // what is seen.
            _shield = HealthShield.Build(FromOutside(Ui.Area(Head, "Health"), Height + Gap, ShieldWidth));
            _shield.Place.LocalScale = new Vector3(ShieldScale);
            var name = Height + ShieldWidth + 2 * Gap;
            _name = Ui.Text(Head, "", TextStyle.Title with { Size = 34, Align = isLeft ? Align.MiddleLeft : Align.MiddleRight })
                .Pin(left: isLeft ? name : 0, right: isLeft ? 0 : name, top: 0, bottom: 0);

            // x counts from the outer edge, so the same call pins to the left for one fighter and
            // to the right for the other.
            T FromOutside<T>(T thing, float x, float width) where T : IOnObject =>
                thing.Pin(left: isLeft ? x : null, right: isLeft ? null : x, width: width, height: Height);
        }

        public SceneObject Head { get; }

        public void Show(GameplayHelper hub, FighterID id)
        {
            hub.FightHelper.GetPlayerAndFighterTypeForFighterId(id, out var player, out var type);
            // Without a player the earlier name, portrait and plate stay.
            if (player is null)
                return;
            _name.Text = LocalizationHelper.GetFighterName(player.PlayerCharacterType, type);
            FightLook.ShowFighter(_portrait, player.PlayerCharacterType, type, id.FighterIndex);
            _shield.SetSide(Sides.IsFoe(id.PlayerID));
            _plate = hub.Views?.FighterUICanvasController.GetFighterInfoView(id);
            // Sets the health now instead of leaving the old one until the next frame.
            Refresh();
        }

        /// <summary>
        /// Without a plate the health reads 0.
        /// </summary>
        public void Refresh() => _shield.SetHealth(_plate?.Health ?? 0);
    }
}

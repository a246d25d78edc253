/*
 * Turns the state of a space, its selection, the pointer and fog into sprites, a number badge and
 * particles. SetState and SetInteractionState store the new value and then run one common refresh,
 * which stops running fades, shows state and selection, ends any hover and brings the fog up to
 * date. The effects for a space with a character wait for the next EveryFrame. Fades, badge colors
 * and selection marks are only started while the object is active in the hierarchy.
 */
namespace Client;

/// <summary>How a space shows its mark, its selection and the pointer above it.</summary>
public sealed class SpaceView : Component
{
    private const float BorderTurn = 30; // degrees a second: once around in 12 seconds

    /// <summary>Opacities of the shadow on a marked space and of the veil on one that is out of reach. More would hide the zone.</summary>
    private const float ShadowStrength = 0.06f, VeilStrength = 0.1f;

    /// <summary>The rings of a space on which somebody stands go around its collar.</summary>
    private const float AroundCollar = 1.18f;

    private SpriteFade _fill = null!, _stroke = null!, _shadow = null!;
    private SpriteView _selectedBorder = null!;
    private ShadowWithNumber _shadowWithNumber = null!;
    private FogToken _fogToken = null!;
    /// <summary>
    /// Null on a space built without changing terrain.
    /// </summary>
    private AlternativeTerrainTypeView? _alternativeTerrainTypeView;
    private SpaceEffects _effects = null!;
    private ZoneCollar _collar = null!;
    /// <summary>
    /// The second flag asks the next EveryFrame to update the holy effects.
    /// </summary>
    private bool _hasFogOnSpace, _shouldRefreshHolyParticles;

    public SpaceState SpaceState { get; private set; }
    public SpaceInteractionState SpaceInteractionState { get; private set; }
    public bool IsHovered { get; private set; }
    public bool HasCharacterOnSpace { get; private set; }
    public bool IsAvailable => SpaceState is SpaceState.AVAILABLE or SpaceState.AVAILABLE_MOVE or SpaceState.ENDANGERED;

    private bool IsSelected => SpaceInteractionState == SpaceInteractionState.SELECTED;

    internal static SpaceView Build(SceneObject space, IReadOnlyList<ZoneRecord> zones, bool changesTerrain)
    {
        var view = space.Add<SpaceView>();
        var clear = Color.White.WithAlpha(0);
        view._effects = new SpaceEffects(space);
        view._collar = ZoneCollar.Build(space, zones);
        if (changesTerrain)
            view._alternativeTerrainTypeView = AlternativeTerrainTypeView.Build(space);
        view._shadow = Fading("Shadow", "space_shadow", BoardLayers.SpaceShadow);
        view._fill = Fading("Fill", "space_fill", BoardLayers.SpaceFill);
        BoardSprite.Trim(view._fill.Sprite, 0.76f);
        BoardSprite.Trim(view._shadow.Sprite, 0.86f);
        view._stroke = Fading("Stroke", "space_stroke", BoardLayers.SpaceStroke);
        // Not wrapped in a fade like the others: the border is switched on and off at once.
        view._selectedBorder = BoardSprite.Lying(space, "Selected Border", "space_selected", BoardLayers.SpaceBorder);
        view._selectedBorder.Object.SetActive(false);
        view._shadowWithNumber = ShadowWithNumber.Build(space);
        view._fogToken = FogToken.Build(space);
        return view;

        SpriteFade Fading(string name, string sprite, int layer)
        {
            // Starts clear and inactive, so nothing is seen before the first fade.
            var made = BoardSprite.Lying(space, name, sprite, layer, clear);
            made.Object.SetActive(false);
            return new SpriteFade(made);
        }
    }

    public void SetState(SpaceState state)
    {
        SpaceState = state;
        // Keeps the rule that only an available space can be selected. Going from AVAILABLE to
        // NORMAL therefore also drops the selection.
        if (!IsAvailable)
            SpaceInteractionState = SpaceInteractionState.NONE;
        RefreshViewBasedOnCurrentStates();
    }

    public void SetInteractionState(SpaceInteractionState state)
    {
        // NONE is accepted in every state, SELECTED only on an available space. The refresh runs
        // even if the request was ignored.
        if (state == SpaceInteractionState.NONE || IsAvailable)
            SpaceInteractionState = state;
        RefreshViewBasedOnCurrentStates();
    }

    public void SetNumber(int number) => _shadowWithNumber.SetNumber(number);

    public void SetCanMoveNumberBeVisible(bool value) => _shadowWithNumber.SetCanMoveNumberBeVisible(value);

    /// <summary>Counts from the next refresh of the marks.</summary>
    public void SetHasCharacterOnSpace(bool value) => HasCharacterOnSpace = value;

    public void SetHasFogOnSpace(bool value)
    {
        if (value == _hasFogOnSpace)
            return;
        _hasFogOnSpace = value;
        ShowFog();
    }

    /// <summary>A piece is seen on the space.</summary>
    public void SetCovered(bool isCovered)
    {
        // The collar's own active flag serves as the memory of whether the space is covered.
        if (isCovered == _collar.Object.ActiveSelf)
            return;
        _collar.Object.SetActive(isCovered);
        _stroke.Sprite.Place.LocalScale = _selectedBorder.Place.LocalScale = new Vector3(isCovered ? AroundCollar : 1);
    }

    public void Refresh(TerrainType defaultTerrain, TerrainType currentTerrain)
    {
        // The collar follows the current zones even where there is no terrain view.
        _alternativeTerrainTypeView?.Setup(defaultTerrain, currentTerrain);
        _collar.SetZones(currentTerrain);
    }

    public void StartHover()
    {
        IsHovered = true;
        if (Object.ActiveInHierarchy)
        {
            // A selected space has stronger effects of its own, so the hover particles are left
            // out.
            if (!IsSelected)
                _effects.SetHover(SpaceState == SpaceState.ENDANGERED, SpaceState != SpaceState.ENDANGERED);
            if (SpaceState == SpaceState.AVAILABLE_MOVE)
                _shadowWithNumber.Show(Colors.GetColor(Colors.Hover));
            ShowStroke();
        }

        _effects.ShowHovered(true);
    }

    /// <summary>
    /// Also called by every refresh, not just when the pointer leaves. After a change of state the
    /// space counts as not hovered until StartHover is called again.
    /// </summary>
    public void StopHover()
    {
        IsHovered = false;
        if (Object.ActiveInHierarchy)
        {
            _effects.SetHover(false, false);
            ShowStroke();
            if (SpaceState == SpaceState.AVAILABLE_MOVE)
                _shadowWithNumber.Show(Theme.Playable);
        }

        _effects.ShowHovered(false);
    }

    public void PlayHealingParticles()
    {
        _effects.Healing.Object.SetActive(true);
        Start(Heal());

        Routine Heal()
        {
            _effects.Healing.Play();
            // Lets the frame in which Play was called pass before IsAlive is asked.
            yield return Wait.EndOfFrame;
            yield return Wait.While(() => _effects.Healing.IsAlive);
            _effects.Healing.Object.SetActive(false);
        }
    }

    protected override void EveryFrame()
    {
        // The angle comes from the clock and not from a sum, so all borders turn in step: at 13
        // seconds it is 390 % 360 = 30 degrees. The 90 keeps the sprite lying flat.
        if (_selectedBorder.Object.ActiveSelf)
            _selectedBorder.Place.LocalAngles = new Vector3(90, (float)(Time.Now * BorderTurn % 360), 0);
        if (!_shouldRefreshHolyParticles)
            return;
        // Several changes between two frames lead to one update, and a character set after the
        // state, but before this runs, still counts.
        _shouldRefreshHolyParticles = false;
        _effects.SetHoly(
            HasCharacterOnSpace && !IsSelected && (SpaceState is SpaceState.AVAILABLE or SpaceState.AVAILABLE_MOVE),
            HasCharacterOnSpace && IsSelected);
    }

    private void RefreshViewBasedOnCurrentStates()
    {
        // Fades from the previous state must not run on into the new one, so they are stopped even
        // if the object is inactive and no new ones start.
        _fill.Stop();
        _stroke.Stop();
        _shadow.Stop();
        if (Object.ActiveInHierarchy)
        {
            ShowState();
            ShowSelection();
        }

        // Comes after the selection is shown, so that effects just made get their look without the
        // pointer, and the stroke is chosen again with IsHovered false.
        StopHover();
        _shouldRefreshHolyParticles = true;
        ShowFog();
    }

    /// <summary>The colors of the marks have changed.</summary>
    internal void Recolor()
    {
        _effects.Recolor();
        if (Object.ActiveInHierarchy)
            ShowState();
    }

    private void ShowState()
    {
        // INVALID leaves the fill, shadow and badge as they are.
        if (SpaceState == SpaceState.INVALID)
            return;
        if (SpaceState == SpaceState.UNAVAILABLE)
            _fill.To(Color.Black.WithAlpha(VeilStrength));
        else
            _fill.ToAlpha(0);
        ShowStroke();
        // A space under attack glows orange instead.
        _shadow.ToAlpha(IsAvailable && !(SpaceState == SpaceState.ENDANGERED && IsSelected) && App.Quality != Quality.Low
            ? ShadowStrength
            : 0);
        // Show does nothing while numbers are not allowed, so a space marked for a move may still
        // have no badge.
        if (SpaceState == SpaceState.AVAILABLE_MOVE)
            _shadowWithNumber.Show(GetStrokeColor());
        else
            _shadowWithNumber.Hide();
    }

    private void ShowSelection()
    {
        var isEndangered = SpaceState == SpaceState.ENDANGERED;
        // At most one of the two flags is true; without a selection both are false and hide what
        // exists.
        _effects.SetSelected(IsSelected && !isEndangered, IsSelected && isEndangered);
        _selectedBorder.Object.SetActive(IsSelected);
        if (IsSelected)
            _selectedBorder.Color = Colors.GetColor(isEndangered ? Colors.Endangered : Colors.Selected);
    }

    private void ShowStroke()
    {
        var color = GetStrokeColor();
        // The clear color is white, and fading to it would whiten the stroke on its way out.
        // Fading the opacity alone keeps its color.
        if (color.A > 0)
            _stroke.To(color);
        else
            _stroke.ToAlpha(0);
    }

    /// <summary>
    /// Can be repeated freely: Show returns early if the fog is already visible, and Hide if its
    /// object is inactive.
    /// </summary>
    private void ShowFog()
    {
        if (_hasFogOnSpace)
            _fogToken.Show();
        else
            _fogToken.Hide();
    }

    private Color GetStrokeColor()
    {
        // The pointer and the selection go before the state. An ENDANGERED space thus has the
        // endangered stroke only when hovered or selected, and Theme.Playable otherwise.
        if (IsHovered || IsSelected)
            return Colors.GetColor(SpaceState == SpaceState.ENDANGERED ? Colors.Endangered : Colors.Hover);
        return IsAvailable ? Theme.Playable : Color.White.WithAlpha(0);
    }
}

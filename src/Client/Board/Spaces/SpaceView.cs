namespace Client;

/// <summary>How a space shows its mark, its selection and the pointer above it.</summary>
public sealed class SpaceView : Component
{
    private const float BorderTurn = 30; // degrees a second: once around in 12 seconds

    /// <summary>Opacities of the shadow on a marked space and of the veil on one that is out of reach. More would hide the zone.</summary>
    private const float ShadowStrength = 0.06f, VeilStrength = 0.1f;

    /// <summary>The rings of a space on which somebody stands go around its collar.</summary>
    private const float AroundCollar = 1.18f;

    private SpriteFade fill = null!, stroke = null!, shadow = null!;
    private SpriteView selectedBorder = null!;
    private ShadowWithNumber shadowWithNumber = null!;
    private FogToken fogToken = null!;
    private AlternativeTerrainTypeView? alternativeTerrainTypeView;
    private SpaceEffects _effects = null!;
    private ZoneCollar _collar = null!;
    private bool hasFogOnSpace, shouldRefreshHolyParticles;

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
            view.alternativeTerrainTypeView = AlternativeTerrainTypeView.Build(space);
        view.shadow = Fading("Shadow", "space_shadow", BoardLayers.SpaceShadow);
        view.fill = Fading("Fill", "space_fill", BoardLayers.SpaceFill);
        BoardSprite.Trim(view.fill.Sprite, 0.76f);
        BoardSprite.Trim(view.shadow.Sprite, 0.86f);
        view.stroke = Fading("Stroke", "space_stroke", BoardLayers.SpaceStroke);
        view.selectedBorder = BoardSprite.Lying(space, "Selected Border", "space_selected", BoardLayers.SpaceBorder);
        view.selectedBorder.Object.SetActive(false);
        view.shadowWithNumber = ShadowWithNumber.Build(space);
        view.fogToken = FogToken.Build(space);
        return view;

        SpriteFade Fading(string name, string sprite, int layer)
        {
            var made = BoardSprite.Lying(space, name, sprite, layer, clear);
            made.Object.SetActive(false);
            return new SpriteFade(made);
        }
    }

    public void SetState(SpaceState state)
    {
        SpaceState = state;
        if (!IsAvailable)
            SpaceInteractionState = SpaceInteractionState.NONE;
        refreshViewBasedOnCurrentStates();
    }

    public void SetInteractionState(SpaceInteractionState state)
    {
        if (state == SpaceInteractionState.NONE || IsAvailable)
            SpaceInteractionState = state;
        refreshViewBasedOnCurrentStates();
    }

    public void SetNumber(int number) => shadowWithNumber.SetNumber(number);

    public void SetCanMoveNumberBeVisible(bool value) => shadowWithNumber.SetCanMoveNumberBeVisible(value);

    /// <summary>Counts from the next refresh of the marks.</summary>
    public void SetHasCharacterOnSpace(bool value) => HasCharacterOnSpace = value;

    public void SetHasFogOnSpace(bool value)
    {
        if (value == hasFogOnSpace)
            return;
        hasFogOnSpace = value;
        ShowFog();
    }

    /// <summary>A piece is seen on the space.</summary>
    public void SetCovered(bool isCovered)
    {
        if (isCovered == _collar.Object.ActiveSelf)
            return;
        _collar.Object.SetActive(isCovered);
        stroke.Sprite.Place.LocalScale = selectedBorder.Place.LocalScale = new Vector3(isCovered ? AroundCollar : 1);
    }

    public void Refresh(TerrainType defaultTerrain, TerrainType currentTerrain)
    {
        alternativeTerrainTypeView?.Setup(defaultTerrain, currentTerrain);
        _collar.SetZones(currentTerrain);
    }

    public void StartHover()
    {
        IsHovered = true;
        if (Object.ActiveInHierarchy)
        {
            if (!IsSelected)
                _effects.SetHover(SpaceState == SpaceState.ENDANGERED, SpaceState != SpaceState.ENDANGERED);
            if (SpaceState == SpaceState.AVAILABLE_MOVE)
                shadowWithNumber.Show(Colors.GetColor(Colors.Hover));
            ShowStroke();
        }

        _effects.ShowHovered(true);
    }

    public void StopHover()
    {
        IsHovered = false;
        if (Object.ActiveInHierarchy)
        {
            _effects.SetHover(false, false);
            ShowStroke();
            if (SpaceState == SpaceState.AVAILABLE_MOVE)
                shadowWithNumber.Show(Theme.Playable);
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
            yield return Wait.EndOfFrame;
            yield return Wait.While(() => _effects.Healing.IsAlive);
            _effects.Healing.Object.SetActive(false);
        }
    }

    protected override void EveryFrame()
    {
        if (selectedBorder.Object.ActiveSelf)
            selectedBorder.Place.LocalAngles = new Vector3(90, (float)(Time.Now * BorderTurn % 360), 0);
        if (!shouldRefreshHolyParticles)
            return;
        shouldRefreshHolyParticles = false;
        _effects.SetHoly(
            HasCharacterOnSpace && !IsSelected && (SpaceState is SpaceState.AVAILABLE or SpaceState.AVAILABLE_MOVE),
            HasCharacterOnSpace && IsSelected);
    }

    private void refreshViewBasedOnCurrentStates()
    {
        fill.Stop();
        stroke.Stop();
        shadow.Stop();
        if (Object.ActiveInHierarchy)
        {
            ShowState();
            ShowSelection();
        }

        StopHover();
        shouldRefreshHolyParticles = true;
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
        if (SpaceState == SpaceState.INVALID)
            return;
        if (SpaceState == SpaceState.UNAVAILABLE)
            fill.To(Color.Black.WithAlpha(VeilStrength));
        else
            fill.ToAlpha(0);
        ShowStroke();
        // A space under attack glows orange instead.
        shadow.ToAlpha(IsAvailable && !(SpaceState == SpaceState.ENDANGERED && IsSelected) && App.Quality != Quality.Low
            ? ShadowStrength
            : 0);
        if (SpaceState == SpaceState.AVAILABLE_MOVE)
            shadowWithNumber.Show(getStrokeColor());
        else
            shadowWithNumber.Hide();
    }

    private void ShowSelection()
    {
        var isEndangered = SpaceState == SpaceState.ENDANGERED;
        _effects.SetSelected(IsSelected && !isEndangered, IsSelected && isEndangered);
        selectedBorder.Object.SetActive(IsSelected);
        if (IsSelected)
            selectedBorder.Color = Colors.GetColor(isEndangered ? Colors.Endangered : Colors.Selected);
    }

    private void ShowStroke()
    {
        var color = getStrokeColor();
        if (color.A > 0)
            stroke.To(color);
        else
            stroke.ToAlpha(0);
    }

    private void ShowFog()
    {
        if (hasFogOnSpace)
            fogToken.Show();
        else
            fogToken.Hide();
    }

    private Color getStrokeColor()
    {
        if (IsHovered || IsSelected)
            return Colors.GetColor(SpaceState == SpaceState.ENDANGERED ? Colors.Endangered : Colors.Hover);
        return IsAvailable ? Theme.Playable : Color.White.WithAlpha(0);
    }
}

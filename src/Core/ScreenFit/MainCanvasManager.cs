/*
 * Gives a canvas a height in units that suits the screen's pixels, density and platform, takes the
 * width from the screen's shape, and from the result tells small screens from regular ones.
 * Creation sets the resolution at once but classifies it only at the end of the frame, and
 * listeners get the first class after that. Later each frame compares the screen with the one last
 * seen; on a difference the resolution is set first and classified second, because the class is
 * read from it.
 */
using Core;

namespace Orvane.Managers;

/// <summary>Sets the units of its canvas from the size of the screen, and tells whether that counts as small or regular.</summary>
public sealed class MainCanvasManager : Component
{
    private const string GlobalBreakpointRulesPath = "Configuration Data/GlobalBreakpointRules";
    private const float MinimalInchesOnDiagonalOnMobile = 6, HowManyPixelAddForInchOnDiagonalOnMobile = 70;
    private const float MinPixelAddForInchOnHeightOnPC = 100, MaxPixelAddForInchOnHeightOnPC = 160;

    public int minimalCustomHeight = 700, maximalCustomHeight = 1080, maximalCustomHeightOnPC = 1350;

    /// <summary>That of a window of 1280 x 720. In a smaller one everything gets smaller, so nothing runs into its neighbours.</summary>
    public int minimalCustomHeightOnPC = 936;

    /// <summary>The panels in the upper corners and the hint between them need it.</summary>
    public int minimalCustomWidth = 1040;

    /// <summary>
    /// Both limits are in canvas units, not pixels, and belong to the class below them. On a
    /// standalone platform the default lower bound of 936 already exceeds 800, so there only a rule
    /// makes a screen small.
    /// </summary>
    public float smallScreenHeightLimit = 800, regularScreenHeightLimit = float.PositiveInfinity;
    public CheckForBreakpointRules checkForLocalBreakpointRules;
    public IReadOnlyList<BreakpointSpecialRuleStruct>? breakpointLocalSpecialRuleStructs;

    private ScriptableGlobalBreakpointRules? _scriptableGlobalBreakpointRules;
    private bool _breakpointInitialized;
    private int _lastScreenWidthInPixels, _lastScreenHeightInPixels;
    private float _lastScreenScale;

    /// <summary>Once when the class of the screen is first known, then with every change.</summary>
    public event Action<ScreenSizeType>? OnScreenBreakpointChanged;
    /// <summary>
    /// Raised only when the resolution really differs and this component is on; the new layout is
    /// done by then.
    /// </summary>
    public event Action<MainCanvasManager>? OnMainCanvasReferenceResolutionChanged;

    public enum CheckForBreakpointRules { Invalid = 0, Check = 1, DontCheck = 2 }

    public ScreenSizeType CurrentScreenSizeType { get; private set; }
    public Vector2 ReferenceResolution => Canvas.ReferenceResolution;

    private Canvas Canvas => field ??= Object.Get<Canvas>()!;

    /// <summary>Builders may call it, so that what they place can read the canvas's size.</summary>
    public void refreshUIResolution()
    {
        // Noted before the early return below, so that EveryFrame does not come back for a screen
        // that leads to the same resolution.
        _lastScreenWidthInPixels = Screen.Width;
        _lastScreenHeightInPixels = Screen.Height;
        _lastScreenScale = Screen.Scale;
        var height = ReferenceHeight();
        var wanted = new Vector2((float)Screen.Width / Screen.Height * height, height);
        if (Approx.Equal(wanted, ReferenceResolution))
            return;
        Canvas.ReferenceResolution = wanted;
        if (!IsOn)
            return;
        Layout.Now();
        OnMainCanvasReferenceResolutionChanged?.Invoke(this);
    }

    protected override void Created()
    {
        _scriptableGlobalBreakpointRules = Resources.Data<ScriptableGlobalBreakpointRules>(GlobalBreakpointRulesPath);
        refreshUIResolution();
        Start(InitializeBreakpoint());
    }

    protected override void FirstFrame() => Start(InitialScreenTypePropagation());

    protected override void EveryFrame()
    {
        if (Screen.Width != _lastScreenWidthInPixels || Screen.Height != _lastScreenHeightInPixels || Screen.Scale != _lastScreenScale)
        {
            refreshUIResolution();
            CheckIfBreakpointPassed();
        }
    }

    private float ReferenceHeight()
    {
        // The current height stays the proposal where no branch below applies, as on a handheld
        // that reports no density.
        var (height, upper) = (ReferenceResolution.Y, maximalCustomHeight);
        var lower = PlatformVerifier.IsStandalonePlatform ? minimalCustomHeightOnPC : minimalCustomHeight;
        var isHandheld = PlatformVerifier.IsCurrentPlatformAnyAndroidPlatform
            || PlatformVerifier.IsCurrentPlatform(PlatformVerifier.PlatformType.iOS);
        if (Screen.Dpi != 0 && isHandheld)
        {
            // The diagonal in inches. Up to 6 inches the height is 700; a 10 inch tablet gets 700
            // + 4 x 70 = 980. The small class ends near 7.4 inches, where the height passes 800.
            var diagonal = MathF.Sqrt(Screen.Width * Screen.Width + Screen.Height * Screen.Height) / Screen.Dpi;
            height =
                minimalCustomHeight + Math.Max(0, diagonal - MinimalInchesOnDiagonalOnMobile) * HowManyPixelAddForInchOnDiagonalOnMobile;
        }
        else if (Screen.Dpi != 0 && PlatformVerifier.IsStandalonePlatform)
        {
            // Inches of height times units per inch, the latter held between 100 and 160: 1080
            // pixels at 96 dpi give 11.25 x 100 = 1125.
            height = Screen.Height / Screen.Dpi * Math.Clamp(Screen.Dpi, MinPixelAddForInchOnHeightOnPC, MaxPixelAddForInchOnHeightOnPC);
            upper = maximalCustomHeightOnPC;
        }
        else if (PlatformVerifier.IsStandalonePlatform)
        {
            // Without a density the scaled window height decides: 720 pixels at scale 1 give 936.
            // The upper bound stays 1080 here, not 1350.
            height = Screen.Height / Screen.Scale * 1.3f;
        }

        height = Math.Max(lower, Math.Min(height, upper));
        // Comes after the bounds and may exceed the upper one, since the width matters more: a
        // screen of 1080 x 1920 gets a height of about 1849, which makes it 1040 wide.
        return Math.Max(height, (float)minimalCustomWidth * Screen.Height / Screen.Width);
    }

    private ScreenSizeType Classify()
    {
        var size = ReferenceResolution;
        // A canvas's own rules replace the global ones instead of adding to them, so an empty list
        // of its own switches them off. Any setting but Check leaves the global rules in force.
        var rules = checkForLocalBreakpointRules == CheckForBreakpointRules.Check && breakpointLocalSpecialRuleStructs is { } own
            ? own
            : _scriptableGlobalBreakpointRules?.BreakpointSpecialRuleStructs ?? [];
        if (size.Y <= smallScreenHeightLimit || rules.Any(rule => rule.MakesSmall(size.X / size.Y)))
            return ScreenSizeType.Small;
        return size.Y <= regularScreenHeightLimit ? ScreenSizeType.Regular : ScreenSizeType.Unknown;
    }

    private Routine InitializeBreakpoint()
    {
        yield return Wait.EndOfFrame;
        CurrentScreenSizeType = Classify();
        _breakpointInitialized = true;
    }

    private Routine InitialScreenTypePropagation()
    {
        // The first frame may come before the class is known; listeners must not be handed Unknown
        // just because of that order.
        if (!_breakpointInitialized)
            yield return Wait.Until(() => _breakpointInitialized);
        OnScreenBreakpointChanged?.Invoke(CurrentScreenSizeType);
    }

    private void CheckIfBreakpointPassed()
    {
        var type = Classify();
        // While the class is still Unknown a change is left to InitializeBreakpoint, which
        // classifies whatever resolution holds by then.
        if (CurrentScreenSizeType == ScreenSizeType.Unknown || type == ScreenSizeType.Unknown || type == CurrentScreenSizeType)
            return;
        CurrentScreenSizeType = type;
        OnScreenBreakpointChanged?.Invoke(type);
    }
}

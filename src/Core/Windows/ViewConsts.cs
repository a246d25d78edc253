/*
 * Publishes values set on a component as static properties, which can be read without an instance.
 * They are copied whenever the component becomes active; before that, and after Reset, the
 * fallbacks 0.4 and 0.25 apply. The instance is made from its template on first demand, or claims
 * its place when it is created in another way.
 */
namespace Core;

/// <summary>What all windows of the game screen share: the panels at the screen's edges, and how long a change takes.</summary>
public sealed class ViewConsts : Component
{
    public const string TemplatePath = "Prefabs/View Consts";

    private const float UnpublishedDuration = 0.25f, UsualScreenShare = 0.4f;

    private static ViewConsts? _instance;

    public Rectangle? upperPanel, bottomPanel;
    public float minimalPercentageScreenHeight = UsualScreenShare;
    public float windowChangeStateAnimationDuration = 0.35f;

    public event Action<ViewConsts>? OnVariablesChanged;

    public static float MinimalPercentageScreenHeight { get; private set; } = UsualScreenShare;
    public static float WindowChangeStateAnimationDuration { get; private set; } = UnpublishedDuration;
    /// <summary>
    /// Asks without making one, whereas Instance may create it.
    /// </summary>
    public static bool IsInstanceActive => Objects.Exists(_instance);
    public static ViewConsts? Instance => SingleInstance.Get(ref _instance, TemplatePath);

    public Rectangle? UpperPanel => upperPanel;
    public Rectangle? BottomPanel => bottomPanel;

    /// <summary>
    /// A field changed while the component is active reaches the static properties only through
    /// this call.
    /// </summary>
    public void updateStaticVariables()
    {
        MinimalPercentageScreenHeight = minimalPercentageScreenHeight;
        WindowChangeStateAnimationDuration = windowChangeStateAnimationDuration;
        OnVariablesChanged?.Invoke(this);
    }

    /// <summary>
    /// Forgets the instance without destroying its object.
    /// </summary>
    internal static void Reset()
    {
        _instance = null;
        MinimalPercentageScreenHeight = UsualScreenShare;
        WindowChangeStateAnimationDuration = UnpublishedDuration;
    }

    protected override void Created() => SingleInstance.Claim(ref _instance, this);

    /// <summary>
    /// Only the instance is released; the published values stay.
    /// </summary>
    protected override void Destroyed() => SingleInstance.Release(ref _instance, this);

    protected override void BecameActive() => updateStaticVariables();
}

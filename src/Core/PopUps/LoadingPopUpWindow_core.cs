namespace Core;

/// <summary>Stays on the screen until the last of overlapping waits has ended.</summary>
public class LoadingPopUpWindow_core : PopUpWindow
{
    public const string TemplatePath = pathToPopUpPrefabs + "PopUp Loading";

    private static LoadingPopUpWindow_core? _instance;

    public static LoadingPopUpWindow_core Instance => SingleInstance.Get(ref _instance, TemplatePath)!;
    public static bool IsAnyInstanceLive => Objects.Exists(_instance);

    /// <summary>Asks without making it.</summary>
    public static bool IsShown => IsAnyInstanceLive && _instance!.IsVisbile;

    public int triggerCount { get; private set; }

    public void Show() => Show(note: "");

    /// <param name="note">The key of a text that explains a long wait. It stays until the last wait has ended.</param>
    public void Show(string note)
    {
        if (note != "" || triggerCount == 0)
        {
            MessageLabel?.Say(note);
            MessageLabel?.Object.SetActive(note != "");
        }

        triggerCount++;
        ShowWindow();
    }

    public override void Close()
    {
        triggerCount = Math.Max(0, triggerCount - 1);
        if (triggerCount == 0)
            base.Close();
    }

    /// <summary>It has nothing to focus on.</summary>
    public override void TakeFocus() { }

    protected override void OnInstanceAwake()
    {
        SingleInstance.Claim(ref _instance, this);
        _closesOnlyByItsButtons = true; // and it has none
    }

    protected override void OnInstanceDestroy() => SingleInstance.Release(ref _instance, this);
}

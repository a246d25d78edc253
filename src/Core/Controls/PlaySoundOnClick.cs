namespace Core;

/// <summary>Plays a sound when its object is clicked.</summary>
[Cloneable]
public class PlaySoundOnClick : Component
{
    public const int Click = 0, InactiveClick = 1;

    /// <summary>The sound's number in the list of all sounds.</summary>
    [Configured] public int SoundId = Click;

    [Configured] public bool SilentButton { get; set; }

    public void RefreshListener() => (Object.Get<UIOnClickEventDetector>() ?? Object.Add<UIOnClickEventDetector>()).OnClick += Play;

    protected override void Created() => RefreshListener();

    private void Play(SceneObject clicked)
    {
        if (Enabled && !SilentButton && Object.Get<Control>() is not { Interactable: false })
            FxSingleton_core.Instance.PlayFx(SoundId);
    }
}

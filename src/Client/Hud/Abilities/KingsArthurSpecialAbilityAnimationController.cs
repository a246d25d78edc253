#pragma warning disable CS0067
namespace Client;

/// <summary>Presents King Arthur's ability.</summary>
public sealed class KingsArthurSpecialAbilityAnimationController : Component
{
    public event Action? OnAnimationShowed;
    public event Action? OnAnimationFinished;
    public bool IsPlaying { get; private set; }
    public Vector3 GetIconWorldPos() => default;
    public Vector2 GetIconSize() => default;
    public void Play() => OnAnimationShowed?.Invoke();
    public void Stop() { }
}

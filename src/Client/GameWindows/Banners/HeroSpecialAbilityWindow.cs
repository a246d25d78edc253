#pragma warning disable CS0067
namespace Client;

/// <summary>Announces an ability.</summary>
public sealed class HeroSpecialAbilityWindow : Component
{
    public event Func<bool>? OnHeroSpecialAbilityWindowShowed;
    public bool IsVisible { get; private set; }
    public Vector3 GetHeroIconWorldPos() => default;
    public Vector2 GetHeroIconSize() => default;
    public void Open(PlayerCharacterType hero, Action? done, Action? shown = null) { shown?.Invoke(); done?.Invoke(); }
    public void Close() { }
}

namespace Client;

/// <summary>Sherlock Holmes sees through a card.</summary>
public sealed class SherlockSpecialAbilityAnimation : Component
{
    public enum IconSource { Invalid, LeftPanel, RightPanel }
    public static SherlockSpecialAbilityAnimation Build(SceneObject parent, Rectangle leftIcon, Rectangle rightIcon) =>
        SceneObject.New<SherlockSpecialAbilityAnimation>("Sherlock Holmes", parent);
    public void Show(IconSource iconSource, Action? done) => done?.Invoke();
}

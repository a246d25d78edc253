/*
 * Keeps a static table from id to guide, which Find reads for the steps. Setup gives an entry its
 * guide and the creator of its id; the entry then registers itself as soon as the creator reports
 * that its object is ready, tried on creation and in every frame. InitializeTutorialIDs does it at
 * once for a whole tree. The first entry under an id keeps it, and later ones are only logged.
 */
namespace Client;

/// <summary>Registers a guide under the id by which the steps of the tutorial name it.</summary>
public sealed class TutorialID_core : Component
{
    private static readonly Dictionary<string, TutorialID_core> TutorialElements = [];

    private ATutorialVisualElement_core? _element;
    private ATutorialIdCreator_core? _tutorialIdCreator;
    private string _tutorialID = "";
    private bool _initialized;

    /// <summary>An id that nobody has is logged.</summary>
    public static ATutorialVisualElement_core? Find(string id)
    {
        if (TutorialElements.TryGetValue(id, out var entry))
            return entry._element;
        EngineLog.Write(LogKind.Error, $"Nie znaleziono elementu o id {id}");
        return null;
    }

    /// <summary>
    /// Empties the table but leaves the entries marked as initialized, so those that live on do not
    /// register again.
    /// </summary>
    public static void Clear() => TutorialElements.Clear();

    /// <summary>Registers all ids below an object, also those that are inactive.</summary>
    public static void InitializeTutorialIDs(SceneObject parent)
    {
        var ids = new List<TutorialID_core>();
        parent.GetAllInChildren(ids, inactive: true);
        // Calls Init directly, without asking whether the creator is ready, so the objects must
        // know by now what they show.
        ids.ForEach(id => id.Init());
    }

    public void Setup(ATutorialVisualElement_core element, ATutorialIdCreator_core tutorialIdCreator)
    {
        // After registration the guide and its id stay as they are.
        if (_initialized)
            return;
        this._element = element;
        this._tutorialIdCreator = tutorialIdCreator;
    }

    public string GetTutorialID()
    {
        // The first id that is not empty is kept, so later changes of the object do not alter it,
        // and Destroyed finds the same key.
        if (_tutorialID == "" && _tutorialIdCreator is not null)
            _tutorialID = _tutorialIdCreator.GetTutorialID();
        return _tutorialID;
    }

    public void Init()
    {
        if (_initialized)
            return;
        // Set before the id is checked: an empty or taken id is logged once, not in every frame.
        _initialized = true;
        var id = GetTutorialID();
        if (id == "")
            EngineLog.Write(LogKind.Error, "TutorialID is Null or Empty");
        else if (!TutorialElements.TryAdd(id, this))
            EngineLog.Write(LogKind.Error, $"TutorialElements contains key {id}");
    }

    protected override void Created() => RegisterWhenReady();

    protected override void EveryFrame() => RegisterWhenReady();

    // The id may belong to another component, which came first.
    protected override void Destroyed()
    {
        if (TutorialElements.GetValueOrDefault(_tutorialID) == this)
            TutorialElements.Remove(_tutorialID);
    }

    private void RegisterWhenReady()
    {
        if (!_initialized && _tutorialIdCreator?.IsObjectInitializated() == true)
            Init();
    }
}

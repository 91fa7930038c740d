namespace Cellora;

/// <summary>
/// The one door of a folder: what it does in each phase of the start. All folders pass a phase, from the ground floor upwards,
/// before the next one begins. The list is in <c>RuntimeGeneratedInitializer</c>.
/// </summary>
abstract class FolderSetup
{
    /// <summary>Before everything else, on the thread that will run the frames.</summary>
    public virtual void Register() { }

    /// <summary>Its scenes, pages, popups and widgets, by name. Nothing is built yet.</summary>
    public virtual void AddTemplates() { }

    /// <summary>Hands its implementations to the folders that ask for them, and listens to their events. Starts nothing.</summary>
    public virtual void AssembliesLoaded() { }

    /// <summary>Whatever runs here delays the first picture.</summary>
    public virtual void BeforeFirstScene() { }

    /// <summary>The first scene is created and enabled, and has not had a frame yet.</summary>
    public virtual void AfterFirstScene() { }
}

namespace Cellora.Consent;

sealed class ConsentSetup : FolderSetup
{
    public override void AfterFirstScene() => Controllers.AutoStart();
}

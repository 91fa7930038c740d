namespace Cellora.Tools;

/// <summary>The game's side of the play records.</summary>
interface IPlayRecordHandler
{
    string GetGoogleSheetId();
}

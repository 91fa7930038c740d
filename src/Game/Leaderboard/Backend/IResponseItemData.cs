namespace Cellora.Leaderboard;

/// <summary>An entry of any list that the service answers with.</summary>
interface IResponseItemData;

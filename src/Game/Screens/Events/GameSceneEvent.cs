namespace Cellora;

/// <summary>Tells of pages and scenes that come and go.</summary>
abstract class GameSceneEvent : ScreenEvent<GameSceneEvent>;

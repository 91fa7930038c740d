namespace Cellora;

/// <summary>Tells of popups that come and go.</summary>
abstract class PopupEvent : ScreenEvent<PopupEvent>;

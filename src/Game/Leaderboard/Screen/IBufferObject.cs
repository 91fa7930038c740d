namespace Cellora.Leaderboard;

/// <summary>One of two things that are shown in turn.</summary>
interface IBufferObject
{
    void SetActiveObject(bool isActive);

    void OnChangedToFrontBuffer();

    void OnChangedToBackBuffer();
}

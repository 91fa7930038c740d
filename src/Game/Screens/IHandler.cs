namespace Cellora;

/// <summary>The four moments in the life of a page, popup or overlay. Its animation runs between "will" and "did".</summary>
interface IHandler
{
    void OnWillEnter(object? param);

    void OnDidEnter(object? param);

    void OnWillLeave();

    void OnDidLeave();
}

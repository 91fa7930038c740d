namespace Cellora;

interface IPageHandler : IHandler, IEscapeListener
{
    void Show();

    void Hide();

    string GetName();
}

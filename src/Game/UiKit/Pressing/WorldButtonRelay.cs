using System.Numerics;

namespace Cellora;

/// <summary>
/// Makes a collider in the world a button: a tap calls a method, by its name, on this object and on all above it.
/// </summary>
sealed class WorldButtonRelay : Component
{
    public string clickMethodName = "";

    bool isPressed;

    protected override void OnFrame()
    {
        for (var i = 0; i < Input.LeftButton.Count; i++)
        {
            var (isDown, place, isCancelled) = Input.LeftButton[i];
            var wasPressed = isPressed;
            isPressed = isDown && IsAt(place);
            if (!isDown && !isCancelled && wasPressed && IsAt(place))
                Relay();
        }
    }

    protected override void OnDisabled() => isPressed = false;

    bool IsAt(Vector2 place) => !Alerts.IsOpen && !PopupManager.Covers(Owner)
        && Scenes.FindAll<Camera>().Exists(camera => camera.Enabled && Ray.First(camera, place)?.Object == Owner);

    void Relay()
    {
        if (clickMethodName.Length == 0)
            return;
        for (var receiver = Owner; receiver is not null; receiver = receiver.Parent)
            receiver.Send(clickMethodName);
    }
}

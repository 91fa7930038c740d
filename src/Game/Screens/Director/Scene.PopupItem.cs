namespace Cellora;

static partial class Scene
{
    /// <summary>A popup on the stack, with those that will take its place one after the other.</summary>
    sealed class PopupItem(SceneObject popup, object? param, Action<object?>? callback)
    {
        public SceneObject Popup => popup;

        public object? Param => param;

        public Action<object?>? Callback => callback;

        public bool HasShown { get; set; }

        public Queue<PopupItem> Queue { get; private set; } = [];

        /// <summary>The first that waits, which takes the rest of the queue along.</summary>
        public PopupItem? Next()
        {
            if (Queue.TryDequeue(out var next))
                next.Queue = Queue;
            return next;
        }
    }
}

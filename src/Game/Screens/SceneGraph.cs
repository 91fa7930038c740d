using System.Text.Json;

namespace Cellora;

/// <summary>Which scenes hold which pages and popups, as a shipped file describes it.</summary>
sealed class SceneGraph
{
    const string Resource = "SceneGraph";

    public EngineScene[] uScenes = [];

    /// <summary>Nothing, and a line in the log, when the file is missing or broken.</summary>
    public static SceneGraph? Get
    {
        get
        {
            if (Resources.Text(Resource) is not { } text)
            {
                Debugger.Error("SceneGraph.txt is not exist");
                return null;
            }

            try
            {
                return Json.Read<SceneGraph>(text);
            }
            catch (JsonException broken)
            {
                var place = $"Line:{broken.LineNumber + 1}  Col:{broken.BytePositionInLine + 1}"; // the reader counts from 0
                Debugger.Error($"SceneGraph JsonDeserializationException : {broken.Message} on {place}");
                return null;
            }
        }
    }

    public sealed class EngineScene
    {
        public string? name;
        public string[] scenes = [];
        public string[] popups = [];
    }
}

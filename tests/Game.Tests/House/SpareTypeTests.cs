using System.Reflection;
using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Quests;
using Cellora.Teams;
using Cellora.Tools;

namespace Cellora.Game.Tests;

/// <summary>What nothing in the game calls yet is tried once here, the way its first caller will.</summary>
public sealed class SpareTypeTests : GameTest
{
    static string heard = "";

    public SpareTypeTests() => heard = "";

    public static TheoryData<string, Func<object?>, object?> Tries => new()
    {
        { "The ads' log has a listener for each kind of line", TellAds, "v1 w2 e3 " },
        { "An event's name reaches who listens", FireEvent, "level_up" },
        { "The mock keeps the last log", LogToMock, "b|1,,2" },
        { "Blocks on the same points are the same", CountBlocks, 2 },
        { "Authors choose objects by name", NameResources, "tree|lamp" },
        { "A swap finds its lost object again", FindLost, "root/hall/lamp" },
        { "One child of several is shown", ShowChild, 1 },
        { "Ways up the tree", ClimbTree, "hall,root|root|" },
        { "A held key of no screen goes on", HoldKey, "qqq" },
        { "A learning agent is asked for in any letter case", StartAgent, "agent 7" },
        { "A system without a store answers what it is told", static () => new DummyNativeDataStore().GetInt("key", 5), 5 },
    };

    [Theory]
    [MemberData(nameof(Tries))]
    public void It_works(string what, Func<object?> attempt, object? result)
    {
        StartSetups();
        var found = attempt();
        Assert.True(Equals(result, found), $"{what}: {found}");
    }

    static string TellAds()
    {
        PromotionLog.LogVerboseAction = static line => heard += $"v{line} ";
        PromotionLog.LogWarningAction = static line => heard += $"w{line} ";
        PromotionLog.LogErrorAction = static line => heard += $"e{line} ";
        PromotionLog.Verbose("1");
        PromotionLog.Warning("2");
        PromotionLog.Error("3");
        PromotionLog.Assert(true, "4");
        return heard;
    }

    static string FireEvent()
    {
        FirebaseEvent.OnLogEvent += static name => heard = name;
        FirebaseEvent.FireOnLogEvent("level_up");
        return heard;
    }

    static string LogToMock()
    {
        var mock = new MockAnalytics();
        LogHelper.AnalyticsTemplate = mock;
        LogHelper.Log("a");
        LogHelper.Log("b", 1, null, 2);
        return $"{mock.LastLog?.LogName}|{string.Join(',', mock.LastLog?.Parameters ?? [])}";
    }

    static object CountBlocks()
    {
        var blocks = new[] { 1, 1, 2 }.Select(static x =>
        {
            var block = new BoxRootWidgetHandler();
            block.points.Add(new(x, 0));
            return block;
        });
        return blocks.Distinct(new BoxRootWidgetHandlerComparer()).Count();
    }

    static string NameResources()
    {
        var data = new SEMSubData { ResourceList = [new(new(), "tree")], PrefabList = [new(new(), "lamp")] };
        return string.Join('|', data.GetResourcePopup().Concat(data.GetPrefabPopup()));
    }

    static string FindLost()
    {
        var lamp = new SceneObject("lamp") { new SceneObjectDataHolder() };
        Scenes.Add(new SceneObject("root") { new SceneObject("hall") { lamp } });
        var swap = new ResourcesHierarchy("season", path: SceneObjectDataHolder.GetFullNameOfObject(lamp));
        SceneObjectDataHolder.HandleObjectNoneError([swap, new("season", path: "root/lamp")]);
        return swap.Info.Self == lamp ? swap.Path : "";
    }

    static object ShowChild()
    {
        var decoration = new SceneObject { new SceneObject(), new SceneObject(), new SceneObject(), new SeasonDecoRandomChild() };
        return Scenes.Add(decoration).Children.Count(static child => child.Active);
    }

    static string ClimbTree()
    {
        var lamp = new SceneObject("lamp");
        _ = new SceneObject("root") { new SceneObject("hall") { lamp } };
        return $"{string.Join(',', lamp.TraverseParents().Select(static above => above.Name))}|"
            + $"{lamp.FindParentRecursive("root")?.Name}|{lamp.FindParentRecursive("lamp")?.Name}";
    }

    static string HoldKey()
    {
        HotKeyHelper.Initialize();
        var method = typeof(SpareTypeTests).GetMethod(nameof(Walk), BindingFlags.Static | BindingFlags.NonPublic)!;
        HotKeyHelper.HotKeyView!.AddKeyRegistry(KeyRegistry.Of<GlobalHotKeyAttribute>(null, [method]).Single());
        Input.KeyDown(Key.Q);
        for (var frame = 0; frame < 4; frame++)
            App.Step(0.02f);
        return heard;
    }

    static string StartAgent()
    {
        EnvironmentArgumentHelper.AddHandler(new Agent());
        EnvironmentArgumentHelper.ActivateHandler();
        EnvironmentArgumentHelper.ParseArguments(["mlAGENT=7"]);
        EnvironmentArgumentHelper.ActivateHandler();
        return heard;
    }

    [GlobalContinuousHotKey("Walk", Key.Q)]
    static void Walk() => heard += "q";

    sealed class Agent : MLAgentEnvironmentArgumentHandler
    {
        public override void Activate(IReadOnlyDictionary<string, string> environmentArguments) =>
            heard += $"agent {environmentArguments["MLAgent"]}";
    }
}

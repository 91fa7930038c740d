namespace Cellora.Shop;

/// <summary>The schedule of discounts, gifts and events, and which of them are running for this player.</summary>
static partial class PromotionPlanner
{
    public const string Discount = "discount";
    public const string Gift = "gift";
    public const string Event = "event";

    /// <summary>The resource that lists the plans.</summary>
    const string FileName = "PromotionPlans";

    static PromotionPlanner() => App.Resetting += static () => Schedules = null;

    /// <summary>Nothing until they are loaded, or when the build has none.</summary>
    public static List<Plan>? Schedules { get; set; }

    public static Plan? CurrentPlan => Running(Discount)?.FirstOrDefault();

    public static Plan? CurrentGift => Running(Gift)?.FirstOrDefault();

    public static List<Plan>? CurrentEvent => Running(Event)?.ToList();

    /// <summary>Answers whether there is a schedule.</summary>
    public static void LoadSchedules(Action<bool>? callback)
    {
        Schedules ??= ReadSchedules();
        callback.Raise(Schedules is not null);
    }

    [Guarded]
    static List<Plan>? ReadSchedules() => Resources.Text(FileName) is { } text ? Json.Read<List<Plan>>(text) : null;

    static IEnumerable<Plan>? Running(string type) => Schedules?.Where(plan => plan.type == type && plan.IsActive);
}

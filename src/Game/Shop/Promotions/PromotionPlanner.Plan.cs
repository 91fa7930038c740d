using Cellora.Store;

namespace Cellora.Shop;

partial class PromotionPlanner
{
    /// <summary>One promotion. The fields have the names that they have in the schedule's file.</summary>
    public sealed class Plan
    {
        public enum Repeat { None, Daily }

        public enum ItemTag { None, Value, Pop, Super }

        /// <summary>New players are those who have installed the game within the plan's dates.</summary>
        public enum TargetUser { All, New, Existing }

        public enum TargetDevice { None, iPhone, iPad, Google, Amazon }

        public string name = "";
        public string? type;
        public bool useUTC;

        /// <summary>Without one the plan always runs. Of a daily plan only the times of day count.</summary>
        public DateTime begin;
        public DateTime end;
        public Repeat repeat;
        public List<Item> items = [];

        /// <summary>Country codes. Without the list the plan holds everywhere; likewise for the devices.</summary>
        public List<string>? regions;
        public List<TargetDevice>? devices;
        public string? text;
        public TargetUser user;

        public static TargetDevice CurrentDeviceType => PlatformContext.StoreType switch
        {
            StoreType.GoogleStore => TargetDevice.Google,
            StoreType.AmazonStore => TargetDevice.Amazon,
            _ => TargetDevice.None,
        };

        public bool IsActive => !GiftDelivered && IsForThisPlayer && IsForThisDevice && IsRunning;

        public bool IsTemporal => begin != default;

        /// <summary>Below zero once it has ended; zero for a plan without dates.</summary>
        public TimeSpan EndsAfter =>
            !IsTemporal ? TimeSpan.Zero : repeat == Repeat.Daily ? end.TimeOfDay - Now.TimeOfDay : end - Now;

        public bool GiftDelivered => type == Gift && Preferences.Has(DeliveredKey);

        public DateTime Now => useUTC ? Clock.UtcNow : Clock.Now;

        string DeliveredKey => "PromotionPlanner." + name;

        bool IsForThisPlayer => user switch
        {
            TargetUser.New => IsPlayerNew,
            TargetUser.Existing => !IsPlayerNew,
            _ => true,
        };

        bool IsPlayerNew => Holds(PlatformContext.Instance!.Installed.Date);

        bool IsForThisDevice => regions?.Contains(NativeInterface.GetCurrentLocaleID()) != false
            && (CurrentDeviceType == TargetDevice.None || devices?.Contains(CurrentDeviceType) != false);

        bool IsRunning => !IsTemporal
            || (repeat == Repeat.Daily ? begin.TimeOfDay <= Now.TimeOfDay && Now.TimeOfDay <= end.TimeOfDay : Holds(Now));

        /// <summary>Whether it is a gift, and still due, is for the caller to ask.</summary>
        [Guarded]
        public void DeliverGift() => Preferences.InOneSave(() => // the mark without the goods would be a gift lost
        {
            foreach (var entry in items)
            {
                var item = entry.AsShopItem;
                Debugger.Assert(item is not null, $"The gift '{name}' names '{entry.item}', which the catalogue doesn't know.");
                if (item is not null)
                    Wallet.Gain(item, Gift);
            }
            if (Wallet.Save())
                Preferences.Set(DeliveredKey, 1);
        });

        [Guarded]
        public float GetSaveForItem(string itemId) => items.Find(entry => entry.item == itemId)?.save ?? 0;

        bool Holds(DateTime time) => begin <= time && time <= end;

        public sealed class Item
        {
            /// <summary>Its id in the store's catalogue.</summary>
            public string item = "";

            /// <summary>What the player saves on it.</summary>
            public float save;
            public ItemTag tag;

            public bool IsValue => tag == ItemTag.Value;

            public bool IsPop => tag == ItemTag.Pop;

            public bool IsSuper => tag == ItemTag.Super;

            public ShopItem? AsShopItem => StoreHelper.FindItem(item);
        }
    }
}

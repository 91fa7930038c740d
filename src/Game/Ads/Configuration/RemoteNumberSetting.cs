namespace Cellora.Ads;

/// <summary>A number that the server may change to anything but 0.</summary>
[Guarded(GuardFamily.Platform)]
abstract class RemoteNumberSetting(string title)
{
    public abstract int Value { get; set; }

    public bool ApplyRemote(int value)
    {
        if (value == 0)
            RemotePromotion.Log($"{title} not Changed by Remote Config: {Value}");
        else
        {
            RemotePromotion.Log($"{title} Changed by Remote Config: {value}");
            Value = value;
        }
        return true;
    }
}

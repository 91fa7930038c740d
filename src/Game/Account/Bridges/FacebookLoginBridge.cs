/*
 * Keeps the Facebook login, which is token, user id and picture, in memory and in the credential
 * store, and offers it to the account code as UniqueId and Proof. Info loads it on first use and
 * saves what a login sets; Reset removes both copies, and Logout also signs out of the service.
 */
namespace Cellora.Account;

/// <summary>The sign-in that brings a picture and friends. It asks whatever <see cref="ISignIn"/> is there.</summary>
[SendInterface(typeof(LoginBridge))]
sealed partial class FacebookLoginBridge : LoginBridge
{
    const string Key = "FB_LB_INFO";
    const string LogName = "TaloranFacebook ::";

    LoginInfo? info;

    /// <summary>
    /// Listening from the start lets OnApplicationPause notice a player who returns in the middle
    /// of a login.
    /// </summary>
    public FacebookLoginBridge() => ApplicationEventHelper.AddListener(this);

    public override string BridgeName { get; protected set; } = "FACEBOOK";

    public override bool IsReady => SignIn.IsReady;

    public override bool IsCurrentPlatformSupported => true;

    public override TYPE Type => TYPE.FACEBOOK;

    public override string? UniqueId
    {
        get
        {
            if (Info == null)
                R7NLogger.Log($"{LogName} FacebookLoginBridge's Info is null !!");
            return Info?.userId;
        }
    }

    public override string? Proof => Info?.token;

    /// <summary>It holds a token, so it lies with the credentials. Setting nothing keeps what is stored.</summary>
    public LoginInfo? Info
    {
        // Only a found login is cached; while there is none, each read asks the store again. For
        // the same reason, setting null doesn't log out: the next read brings the stored login
        // back.
        get => info ??= Load();
        set
        {
            if (value != null)
                CredentialStore.Set(Key, value);
            info = value;
        }
    }

    [Guarded(GuardFamily.Platform)]
    public override void Logout()
    {
        R7NLogger.Log("FacebookLoginBridge :: Logout !!");
        Reset();
        SignIn.SignOut(revokesAccess: false);
    }

    [Guarded(GuardFamily.Platform)]
    public override void Reset()
    {
        R7NLogger.Log("FacebookLoginBridge :: Reset");
        // Both copies have to go. With the stored one left, the next read of Info would load it,
        // and Login would succeed without a sign-in.
        info = null;
        if (CredentialStore.Delete(Key))
            R7NLogger.Log("Remove FacebookLoginBridge Info");
    }

    [Guarded(GuardFamily.Platform)]
    static LoginInfo? Load() => CredentialStore.Get<LoginInfo>(Key);

    public sealed class LoginInfo
    {
        public string? token;
        public string? userId;
        public string? picture;
    }
}

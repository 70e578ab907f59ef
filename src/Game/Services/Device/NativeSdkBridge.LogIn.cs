namespace Cubegrove.Game.Services;

/// <summary>Login to social accounts. The phone returns an account as "id|name".</summary>
partial class NativeSdkBridge
{
    public static void FollowOnFacebook() => CallStatic("followUsOnFacebook");
    /// <summary>Starts the login. The result arrives as a message.</summary>
    public static void FacebookLogin() => CallStatic("FacebookLogin");
    public static void FacebookLogOut() => CallStatic("FacebookLogOut");
    public static bool HasLoginFacebook() => CallStaticInt("HasLoginFacebook") == 1;
    public static string GetSelfFacebookInfo() => CallStaticString("GetSelfFacebookInfo");

    /// <summary>Id and name of the account. Each is empty if it is unknown.</summary>
    public static (string Id, string Name) FacebookAccount
    {
        get
        {
            var (id, name) = ("", "");
            GetFacebookInfo(ref id, ref name);
            return (id, name);
        }
    }

    /// <summary>Reads the id and name of the account. Leaves a value unchanged if it is unknown.</summary>
    public static void GetFacebookInfo(ref string id, ref string name)
    {
        var parts = GetSelfFacebookInfo().Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length > 0) id = parts[0];
        if (parts.Length > 1) name = parts[1];
    }

    // accounts that exist only on iOS
    public static bool IsAppleLoginAvailable() => false;
    public static bool IsAppleLoggedIn() => false;
    public static void StartAppleLogin() { }
    public static void AppleLogOut() { }
    public static string GetSelfAppleInfo() => "";
}

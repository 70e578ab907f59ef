namespace Cubegrove.Game.Services;

/// <summary>What has one answer on every phone, and what the host no longer listens to.</summary>
partial class NativeSdkBridge
{
    public static bool ShowRemoveAdsMark() => true;
    public static bool AllowsDirectFirstLevel() => true;

    public static bool CanVibrate() => false;
    public static void Vibrate(int kind) { }

    public static void LevelEndHook(int level, int flag) { }
    public static void PurchaseRevenueHook(float price) { }
    public static void ActiveDaysHook() { }
    public static void PauseInterstitialHook() { }
    public static void FailInterstitialHook() { }
}

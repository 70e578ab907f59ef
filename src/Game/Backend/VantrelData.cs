using System.Globalization;
namespace Cubegrove.Game.Backend;

/// <summary>The player as the servers keep and show it. Names and order are those of the saved text.</summary>
public sealed class VantrelData
{
    public int PortraitId;
    public string Name = "", FbId = "";
    public int CurLevel, Coin, PreProp1, PreProp2, PreProp3, Prop1, Prop2, Prop3, Life;
    /// <summary>A date, like all texts that hold one.</summary>
    public string Life_Infinite = "";
    public int Remove_Ads, HasRating, TotalStarNum;
    public string GoldPortrait = "";
    public int weeklyHelps, CupCount, BattleCnt, TeamTreasureCnt;
    public string TeamId = "", TeamName = "";
    public int SkyRaceCnt;
    public string SkyRaceTime = "";
    public int SpaceMissionCnt;
    public string SpaceMissionTime = "";
    public int RoundCompCnt;

    public bool HasGoldFrame() => Clock.UtcNow < Str2Dt(GoldPortrait);

    /// <summary>Like "3/5/2023 4:07:09 PM", on every device.</summary>
    public static string Dt2Str(DateTime date) => date.ToString("M/d/yyyy h:mm:ss tt", CultureInfo.InvariantCulture);

    /// <summary>The minimum date for a text that is none.</summary>
    public static DateTime Str2Dt(string text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
}

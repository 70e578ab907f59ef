using System.Globalization;
namespace Cubegrove.Game.Backend;

/// <summary>Data of a player as stored on the servers. Names and order of the fields are part of the saved format.</summary>
public sealed class VantrelData
{
    public int PortraitId;
    public string Name = "", FbId = "";
    public int CurLevel, Coin;
    /// <summary>Numbers of boosters for the start of a level: rockets, bombs, colour balls.</summary>
    public int PreProp1, PreProp2, PreProp3;
    /// <summary>Numbers of boosters for use during a level: hammers, cross rockets, ferris wheels.</summary>
    public int Prop1, Prop2, Prop3;
    public int Life;
    /// <summary>Date as text in the format of <see cref="Dt2Str"/>, like the other dates of this class.</summary>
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

    /// <summary>Returns a date as text, such as "3/5/2023 4:07:09 PM", independent of the language of the device.</summary>
    public static string Dt2Str(DateTime date) => date.ToString("M/d/yyyy h:mm:ss tt", CultureInfo.InvariantCulture);

    /// <summary>Returns the date in a text, or the minimum date if the text contains none.</summary>
    public static DateTime Str2Dt(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
}

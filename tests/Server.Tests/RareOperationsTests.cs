namespace Cubegrove.Server.Tests;

/// <summary>Operations of the server that no game uses yet.</summary>
public sealed class RareOperationsTests : ServerTestBase
{
    readonly Client anna;

    public RareOperationsTests() => anna = host.AddClient().LogIn("Anna");

    [Fact]
    public void An_account_can_be_created_read_replaced_and_deleted()
    {
        var id = anna.Ask(sdk => sdk.UserUidRegister())!.Value!.userId;
        anna.Ask(sdk => sdk.UserSaveData(id, """{"userData":{"Coin":1}}"""));
        Assert.True(anna.Ask(sdk => sdk.UserOverrideData(id, """{"userData":{"Life":2}}"""))!.IsDone);
        Assert.Equal("""{"userData":{"Life":2}}""", anna.Ask(sdk => sdk.QueryUserData(id))!.Value!.data);
        Assert.Equal(id, anna.Ask(sdk => sdk.UserLogin(id))!.Value!.userId);

        Assert.True(anna.Ask(sdk => sdk.DeleteUser(id))!.IsDone);

        Assert.Equal(Codes.UnknownPlayer, anna.Ask(sdk => sdk.UserLogin(id))!.Code);
    }

    [Fact]
    public void Launch_returns_all_requested_data()
    {
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!.id;

        var all = anna.Ask(sdk => sdk.Launch(anna.Id, Enum.GetValues<LaunchKey>(), [1, 4], []))!.Value!;
        var settings = anna.Ask(sdk => sdk.QueryConfigInfo(anna.Id, new() { [1] = all.configInfoList![0].md5 }))!.Value!;

        Assert.Equal((host.Now.ToUnixTimeMilliseconds(), anna.Id, team), (all.serverTime, all.serverUserInfo!.userId, all.userTeamId));
        Assert.Equal((100, true), (all.rankings!.players[1].Count, all.rankings.teams.ContainsKey(4)));
        Assert.Equal(
            (0, 0, true, false),
            (all.userEmailsList!.Count, all.userStrategyList!.Count, all.configInfoList![0].isUpdate, settings[0].isUpdate));
        Assert.Equal(3, anna.Ask(sdk => sdk.QueryFameInfo())!.Value!.Count);
        Assert.False(anna.Ask(sdk => sdk.QueryVersionUpdateInfo(anna.Id))!.Value!.isUpdate);
    }

    [Fact]
    public void An_uploaded_file_is_downloaded_unchanged()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        byte[] content = [0, 255, 13, 10, 45, 45, 200];
        File.WriteAllBytes(Path.Combine(folder, "mine.bin"), content);

        var stored = anna.Ask(sdk => sdk.UploadArchive(anna.Id, folder, "mine.bin", ""));
        File.Delete(Path.Combine(folder, "mine.bin"));
        var back = anna.Ask(sdk => sdk.DownloadArchive(anna.Id, folder, "mine.bin"));

        Assert.Equal((Codes.Done, stored.Value), (stored.Code, back.Value));
        Assert.Equal(content, File.ReadAllBytes(Path.Combine(folder, "mine.bin")));
        Assert.Throws<AggregateException>(() => anna.Ask(sdk => sdk.DownloadArchive(anna.Id, folder, "../mine.bin")));
        Directory.Delete(folder, recursive: true);
    }
}

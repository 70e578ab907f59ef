using System.Globalization;
using System.Net.Http.Json;
using System.Text;
namespace Cubegrove.BackendSdk;

/// <summary>
/// Uploads and downloads a player's archive file, which the server stores unchanged. The answer contains the code of the
/// stored version.
/// </summary>
partial class VantrelSdk
{
    static readonly TimeSpan TransferLimit = TimeSpan.FromSeconds(30);

    /// <summary>Uploads a file. Returns code 100 if that fails.</summary>
    public async Task<Answer<string>> UploadArchive(string userId, string folder, string fileName, string uploadCode)
    {
        var file = await File.ReadAllBytesAsync(PathOf(folder, fileName));
        try
        {
            var boundary = $"{DateTime.Now.Ticks:x}";
            (string Name, string Value)[] fields = [("userId", userId), ("projectId", config.ProjectId), ("uploadCode", uploadCode)];
            var fieldParts = fields.Select(field => $"\r\n--{boundary}\r\n{Field(field.Name)}\r\n\r\n{field.Value}");
            using var form = new ByteArrayContent(
            [
                .. Encoding.UTF8.GetBytes($"--{boundary}\r\n{Field("file")}; filename=\"{fileName}\"\r\n\r\n"),
                .. file,
                .. Encoding.UTF8.GetBytes(string.Concat(fieldParts)),
                .. Encoding.UTF8.GetBytes($"\r\n--{boundary}--"),
            ]) { Headers = { { "Content-Type", $"multipart/form-data; boundary={boundary}" } } };

            using var limit = new CancellationTokenSource(TransferLimit);
            using var response = (await client.Value.PostAsync("v1/uploadArchive", form, limit.Token)).EnsureSuccessStatusCode();
            var line = (await response.Content.ReadAsStringAsync(limit.Token)).Split('\n')[0].Trim();
            log($"### UploadArchive res:{line}");
            return line.Split('#') switch
            {
                ["200", var code, ..] => new(Codes.Done, code),
                [var other, ..] when other != "200" && int.TryParse(other, CultureInfo.InvariantCulture, out var code) => new(code),
                _ => new(Codes.OtherAccount),
            };
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            log($"### UploadArchive error...{error}");
            return new(Codes.OtherAccount);
        }
    }

    static string Field(string name) => $"Content-Disposition: form-data; name=\"{name}\"";

    /// <summary>
    /// Downloads the file and replaces the local one once it is complete. Throws if the server can't be reached or its
    /// answer is invalid.
    /// </summary>
    public async Task<Answer<string>> DownloadArchive(string userId, string folder, string fileName)
    {
        var path = PathOf(folder, fileName);
        using var body = JsonContent.Create(new Dictionary<string, string> { ["projectId"] = config.ProjectId, ["userId"] = userId });
        using var limit = new CancellationTokenSource(TransferLimit);
        using var response = await client.Value.PostAsync("v1/downloadArchive", body, limit.Token);
        var code = int.Parse(response.Headers.GetValues("code").First(), CultureInfo.InvariantCulture);
        if (code != Codes.Done) return new(code);

        log("### Download archive success.");
        await File.WriteAllBytesAsync(path + ".new", await response.Content.ReadAsByteArrayAsync(limit.Token));
        File.Move(path + ".new", path, overwrite: true);
        return new(code, response.Headers.GetValues("uploadCode").First());
    }

    /// <summary>Path of a file; throws if the name would lead out of the folder.</summary>
    static string PathOf(string folder, string fileName)
    {
        var isFileName = fileName != "" && Path.GetFileName(fileName) == fileName && !fileName.Contains('"');
        return isFileName ? Path.Combine(folder, fileName) : throw new ArgumentException($"\"{fileName}\" is no name of a file.");
    }
}

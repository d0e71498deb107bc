/*
 * Exercises the feedback form and its upload from both ends: taps and typing on the game's side,
 * and the files and requests that arrive at the test server. Open, Write and AddPicture are the
 * single steps, and Send strings them into one complete submission. Two tests leave out the form
 * and build a FeedbackEngine with a key and secret of their own. What counts as success is read
 * from two folders: the cache that holds the copies of picked pictures, and the server's inbox
 * with its "pictures" subfolder.
 */
using System.Text.Json.Nodes;
using Device.Kit;
using Engine.Web;
using Game;
using Game.Home;
using Game.Platform.Identifier;
using Game.Shell.Dialogs;
using Game.Surveys.Feedback;
using Game.Surveys.Feedback.Upload;

namespace Tests.Surveys.Feedback;

/// <summary>
/// The secret set here is the one that the signing theory at the end must repeat for its upload to
/// be kept.
/// </summary>
public sealed class FeedbackTests() : OnlineGame("keys.feedbackSecret=abc123")
{
    FeedbackDialog Form => game.One<FeedbackDialog>();
    string Inbox => Path.Combine(server.Folder, "feedback");
    static string[] Copies => FilesIn(FeedbackEngine.FeedbackCacheDir);
    string[] Uploads => FilesIn(Path.Combine(Inbox, "pictures"));

    /// <summary>
    /// A missing folder counts as empty, because GetFiles would throw on it. Subfolders are not
    /// searched, so the inbox listing holds the forms without their pictures.
    /// </summary>
    static string[] FilesIn(string folder) => Directory.Exists(folder) ? Directory.GetFiles(folder) : [];

    /// <summary>
    /// The name may include a subfolder, which must already exist because WriteAllBytes creates
    /// none. An existing file of that name is overwritten.
    /// </summary>
    string Picture(string name, SKEncodedImageFormat format = SKEncodedImageFormat.Png)
    {
        using var bitmap = new SKBitmap(30, 20);
        bitmap.Erase(SKColors.Teal);
        using var encoded = bitmap.Encode(format, 90);
        var path = Path.Combine(folder, name);
        File.WriteAllBytes(path, encoded.ToArray());
        return path;
    }

    void Open()
    {
        game.Tap(game.One<HomePageUI>().Feedback);
        game.Run(.4f);
    }

    void Write(InputField field, string text)
    {
        game.Tap(field);
        game.Type(text);
    }

    void AddPicture()
    {
        game.Tap(Form.FeedBackImageSelector.AddImageButton);
        game.Run(.4f);
    }

    /// <summary>
    /// Also used where sending is made to fail, so the closing check demands that the form
    /// disappears whether or not anything arrived.
    /// </summary>
    void Send(params string[] pictures)
    {
        Open();
        // Tapped in the reverse of the order in which the server is expected to list them, which
        // shows that the list does not follow the taps.
        game.Tap(Form.OtherToggle);
        game.Tap(Form.BugsToggle);
        Write(Form.ContactField, "ada@example.org");
        // The outer spaces must be gone on arrival, while the ampersand and the two scripts must
        // survive the encoding.
        Write(Form.DetailField, " 盤面 & لوحة ");
        foreach (var picture in pictures)
        {
            game.WillPick(picture);
            AddPicture();
        }
        // The position is read before the first tap because the form may be closing by the second.
        // Both taps hit the same point, as a hasty double tap would, and must send only one form.
        var submit = Form.SubmitBtn.WorldCenter;
        game.Tap(submit);
        game.Tap(submit);
        game.Run(1);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.Feedback));
    }

    [Fact]
    public void A_form_and_its_pictures_reach_the_server_once_and_the_originals_stay()
    {
        // The file names contain a word that can be searched for in the stored form, to prove that
        // the player's own names are not passed on.
        string[] originals = [Picture("private.png"), Picture("private.jpg", SKEncodedImageFormat.Jpeg)];
        Send(originals);

        var kept = File.ReadAllText(Assert.Single(FilesIn(Inbox)));
        var form = JsonNode.Parse(kept)!;
        string Field(string name) => (string)form["fields"]![name]!;
        Assert.Equal(
            ("Crash/Freeze/Bugs, Others", "ada@example.org", "盤面 & لوحة", "English"),
            (Field("type"), Field("contact"), Field("feedback"), Field("language"))
        );
        // Compares contents byte by byte and in order, so swapped or re-encoded pictures would
        // fail.
        Assert.Equal(
            originals.Select(File.ReadAllBytes),
            form["pictures"]!.AsArray().Select(name => File.ReadAllBytes(Path.Combine(Inbox, (string)name!)))
        );
        Assert.DoesNotContain("private", kept);
        Assert.DoesNotContain(LuidManager.GetLuid()!, kept);
        Assert.Empty(Copies);

        // Other traffic of the game is filtered out, so the exact sequence below covers only the
        // feedback exchange: three POSTs, the last with the form's fields, and then one PUT for
        // each picture.
        var sent = server.Requests.Where(r => r.Path.StartsWith("/feedback") || r.Path.Contains("signedUrl")).ToArray();
        Assert.Equal(["POST", "POST", "POST", "PUT", "PUT"], sent.Select(static r => r.Method));
        Assert.StartsWith("{\n  \"ts\": \"", sent[0].Body);
        Assert.StartsWith("images=", sent[2].Body);
        // The images field is a comma-separated list of addresses. Fetching the first must give
        // back the first picture, so the list keeps the order of picking.
        Assert.Equal(File.ReadAllBytes(originals[0]), game.Ask(WebRequest.Get(Field("images").Split(',')[0])).Body);
    }

    /// <summary>
    /// An empty text matches every request, so in the first two cases no upload is ever tried and
    /// both copies stay. In the third only the upload itself is refused, and the copies are deleted
    /// all the same. The one original is picked twice and yields two separate copies.
    /// </summary>
    [Theory]
    [InlineData("", 2)]
    [InlineData("signedUrl", 2)]
    [InlineData("/feedback/pictures", 0)]
    public void A_failed_send_is_silent_and_only_a_tried_upload_deletes_the_copy(string broken, int copiesLeft)
    {
        server.Break(broken, Fault.Refused);
        var original = Picture("one.png");
        Send(original, original);
        // With the server working again, two more seconds give a late retry the time to show
        // itself; the expected upload count of 0 rules one out.
        server.Mend();
        game.Run(2);
        Assert.Equal((copiesLeft, 0, true), (Copies.Length, Uploads.Length, File.Exists(original)));
    }

    /// <summary>
    /// Mends one fault at a time, which fixes the order of the checks: kind of issue, missing
    /// address, malformed address, missing text.
    /// </summary>
    [Fact]
    public void The_form_names_the_first_thing_that_it_lacks()
    {
        string Complaint()
        {
            Assert.True(Form.SubmitBtnDisablePart.Active);
            game.Tap(Form.SubmitBtn);
            return game.One<ToastWidget>().Find<Text>()!.Value;
        }
        // A configured server address makes the contact field compulsory, unlike in the next test.
        // Settings are read at the start, hence the restart.
        settings = ["server.address=https://example.org"];
        KillAndStart();
        Open();
        Assert.Equal(TextString.ui_feeback_no_issue, Complaint());
        game.Tap(Form.AdsToggle);
        Assert.Equal(TextString.ui_feeback_email, Complaint());
        Write(Form.ContactField, "ada@example");
        Assert.Equal(TextString.ui_feeback_email_error, Complaint());
        Write(Form.ContactField, ".org");
        Assert.Equal(TextString.ui_feeback_no_suggestions, Complaint());
        // Tab moves from the contact field to the text field, where a single space is enough to
        // enable the button.
        game.Tap(Form.ContactField);
        game.Press(Key.Tab);
        game.Type(" ");
        Assert.True(Form.SubmitBtnEnablePart.Active);
    }

    [Fact]
    public void Without_a_server_the_address_may_be_left_out_but_not_be_wrong()
    {
        Open();
        game.Tap(Form.AdsToggle);
        Write(Form.DetailField, "Hello");
        Assert.True(Form.SubmitBtnEnablePart.Active);
        Write(Form.ContactField, "ada@example");
        Assert.False(Form.SubmitBtnEnablePart.Active);
        Write(Form.ContactField, ".org");
        Assert.True(Form.SubmitBtnEnablePart.Active);
    }

    [Fact]
    public void The_picker_adds_up_to_three_pictures_and_says_why_it_adds_none()
    {
        Open();
        var row = Form.FeedBackImageSelector;
        // Picking nothing is a choice and not an error, so no banner may appear.
        game.WillPick(null);
        AddPicture();
        Assert.Empty(game.All<PlainBanner>());
        game.WillPick(Path.Combine(folder, "prefs.json"));
        AddPicture();
        Assert.Contains("PNG", game.One<PlainBanner>().Find<PlainText>()!.Value);
        game.App.Phone.ChoosePicture = static answer => answer(Engine.Platform.FileChoice.NoDialog);
        AddPicture();
        Assert.Equal(TextString.device_photo_no_dialog, game.One<PlainBanner>().Find<PlainText>()!.Value);
        Assert.Empty(Copies);

        // One prepared pick serves all three taps. The third picture fills the row and hides the
        // add button; removing the middle one keeps the others in order and brings the button
        // back.
        game.WillPick(Picture("one.png"));
        for (var i = 0; i < 3; i++)
            AddPicture();
        var paths = row.GetSelectedImgPath();
        Assert.False(row.AddImageButton.Active);
        game.Tap(game.One<ImageSelectItem>(1).CloseBtn);
        Assert.Equal([paths[0], paths[2]], row.GetSelectedImgPath());
        Assert.True(row.AddImageButton.Active);
    }

    /// <summary>
    /// The cases are a plain outside file, a path that climbs out with "..", a sibling folder whose
    /// name merely begins the same, and a link inside the folder that points outside.
    /// </summary>
    [Theory]
    [InlineData("one.png")]
    [InlineData("feedback/../one.png")]
    [InlineData("feedback-old/one.png")]
    [InlineData("feedback/link.png")]
    public void A_file_outside_the_feedback_folder_is_not_accepted_sent_or_deleted(string named)
    {
        Directory.CreateDirectory(FeedbackEngine.FeedbackCacheDir);
        Directory.CreateDirectory(Path.Combine(folder, "feedback-old"));
        Picture("feedback-old/one.png");
        // Creating the link also creates one.png, the file that the first two cases name.
        File.CreateSymbolicLink(Path.Combine(folder, "feedback/link.png"), Picture("one.png"));
        var path = Path.Combine(folder, named);
        var engine = new FeedbackEngine(false, new("app", "uuid", "vorlet", "abc123", "vorlet"));
        // The picker never answers, so the request stays open and the only result is the forged
        // one handed to OnPhotoSelected below.
        game.App.Phone.ChoosePicture = static _ => { };
        PhotoResult? picked = null;
        engine.SelectPhoto(result => picked = result);
        FeedbackGo.Instance.OnPhotoSelected(Json.Text(new PhotoResult(true, null, path)));
        engine.Feedback(null, [path]);
        FeedbackUtils.DeleteFileSafe(path);
        game.Run(.3f);
        Assert.Equal((null, 0, true), (picked!.FilePath, Uploads.Length, File.Exists(path)));
    }

    [Theory]
    [InlineData("vorlet", "abc123", 1)]
    [InlineData("vorlet", "other", 0)]
    [InlineData("other", "abc123", 0)]
    public void A_picture_needs_the_key_and_the_secret_and_the_log_learns_no_signature(
        string key,
        string secret,
        int kept
    )
    {
        var log = "";
        // Collects every line from here on, so that the signature, the permit and the secret can
        // be searched for after the upload.
        game.App.Log.Written += line => log += line.Text;
        Directory.CreateDirectory(FeedbackEngine.FeedbackCacheDir);
        new FeedbackEngine(true, new("app", "uuid", key, secret, "vorlet")).Feedback(null, [Picture("feedback/a.png")]);
        game.Run(.3f);
        Assert.Equal(kept, Uploads.Length);
        Assert.Contains("[Feedback]:", log);
        Assert.DoesNotMatch($"sign=|permit=|{secret}", log);
        // Sent straight to the upload address, past the engine, to show that the server itself
        // checks the permit.
        var forged = new WebRequest(HttpMethod.Put, game.App.Network.ServerAddress + "/feedback/pictures?permit=a.b.c");
        Assert.Equal(403, game.Ask(forged).Status);
    }
}

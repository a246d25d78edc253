/*
 * Runs the version, localization, pack and promotion services and the log senders against a
 * StubServer, with the real HTTP handler in between. A test stores answers, lets AskAll or Send
 * step frames until no connection is open, and then looks at the recorded requests and at what the
 * game now believes. The services are shared instances that begin asking by themselves once they
 * exist, so answers have to be in place before AskAll first touches them. AnswerWell and
 * AssertGoodAnswersHold belong together: the second checks just what the first has served.
 */
using static Client.Tests.Services.StubServer;

namespace Client.Tests.Services;

/// <summary>The clients of the web services against a real server on this machine.</summary>
public sealed class WebServiceTests : ClientFixture
{
    /// <summary>
    /// The null entry must be dropped on reading, so the packs expected later are 10 and 2. The
    /// secret is there to prove that it doesn't reach the stored list.
    /// </summary>
    private const string Packs = """{"secretServer":"skirmora-server","DLCList":[{"Name":10,"ReleaseStatus":3},{"Name":2},null]}""";
    private const string Texts = "Key,English\nLKey_LocalizationVersion,9999\nLKey_Back,Return\n";

    private readonly StubServer _server = new();

    public WebServiceTests()
    {
        EngineHost.Step();
        // A proxy set on the machine would otherwise get between the client and the local server.
        Web.MessageHandlerFor = _ => new SocketsHttpHandler { UseProxy = false };
        WebServices.Server = _server.Address;
    }

    /// <summary>
    /// Evaluated at each use. Reading it also brings the instances into being, which is why some
    /// callers discard the result.
    /// </summary>
    private static OrvaneServerConnectionManager_core[] Services =>
        [GameVersionManager.Instance, LocalizationDownloader.Instance, DLCManagerSkirmora.Instance, CrosspromotionManager_core.Instance];

    private static IReadOnlyList<PromotionInfo> Promotions =>
        CrosspromotionManager_core.Instance.GetCurrentPromotionInfo(out _).PromotionsList;

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Without_a_server_nothing_is_sent_and_everything_can_be_played()
    {
        WebServices.Server = "";
        // Any request made in spite of the empty server would throw here.
        Web.Handler = request => throw new InvalidOperationException(request.Url);

        AskAll();

        Assert.Equal(SendLogStatus_core.FAILED, Send(sender => sender.SendLogToServer("Hello", FeedbackType.Feedback, true)).Status);
        Assert.True(GameVersionManager.Instance.IsOnlinePlayAvailable);
        Assert.Empty(Promotions);
        // With no list of packs nothing is locked, so all twelve heroes have their four skins.
        Assert.Equal(12, HeroDataHelper.GetAvailableHeroList().Count(hero => AvailableSkinsProvider.GetAvailableSkins(hero).Count == 4));
        Assert.Equal(MapDataHelper.MapList.Select(map => map.MapType), MapDataHelper.GetAvailableMapTypes(RuleVariantTeamPlay.Disabled));
        Assert.Equal(MapDataHelper.MapList.Where(map => map.RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled).Select(map => map.MapType),
            MapDataHelper.GetAvailableMapTypes(RuleVariantTeamPlay.Enabled));
    }

    [Fact]
    public void Requests_carry_their_fields_and_good_answers_take_effect_until_the_server_is_changed()
    {
        AnswerWell();
        AskAll();

        (string, string) platform = ("platform", "11"), game = ("game", "skirmora"), language = ("language", "English");
        var version = ("clientVersion", App.Version);
        // Whole arrays are compared, so the order of the fields counts as well as their names and
        // values.
        Assert.Equal([platform, game, language, version], _server.FieldsOf("/assets/Common/VersionSupport/version.php"));
        Assert.Equal([platform], _server.FieldsOf("/web/dlc-version"));
        Assert.Equal([("secret_client", "skirmora-client"), platform, language, game, version], _server.FieldsOf("/web/dlc"));
        Assert.Equal([platform, language, game, ("bannerType", "Portrait")], _server.FieldsOf("/assets/Common/Crosspromo/promo.php"));
        AssertGoodAnswersHold();
        Assert.DoesNotContain("skirmora-server",
            SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile("dlcInfoList.json")));
        Assert.True(HeroDataHelper.IsAvailable(PlayerCharacterType.BeowulfPlayer));
        Assert.False(HeroDataHelper.IsAvailable(PlayerCharacterType.DraculaPlayer));
        // Beta mode opens a hero that the packs served here keep locked.
        GlobalPrefs_core.Instance.BetaModeEnabled = true;
        Assert.True(HeroDataHelper.IsAvailable(PlayerCharacterType.DraculaPlayer));

        // Whoever reads the stored list of packs has it renewed, so that must be over first.
        AskAll();
        // Only the date of the packs is asked for again so soon.
        _server.Requests.Clear();
        // The version and the texts were fetched a moment ago, so these calls send nothing. The
        // date of the packs is asked for, and as it is still the same, the list itself isn't.
        GameVersionManager.Instance.CheckVersionWithServer();
        LocalizationDownloader.Instance.DownloadLocalizationFile();
        DLCManagerSkirmora.Instance.RefreshDLCList();
        AskAll();
        Assert.Equal(["/web/dlc-version"], _server.Requests.Select(request => request.Path));

        // Changing the server drops what the last one said: the text goes from Return back to Back
        // and the promotion is gone.
        WebServices.ChangeServer("");
        Assert.True(GameVersionManager.Instance.IsOnlinePlayAvailable);
        Assert.Equal("Back", LanguageManager.GetLocalized("LKey_Back"));
        Assert.Empty(Promotions);
    }

    /// <summary>
    /// The first four are names of faults that the switch below produces; the others are sent as
    /// the body itself. The last text has version 10000, above the 9999 already taken, so it is the
    /// repeated LKey_Back that spoils it and not its age.
    /// </summary>
    [Theory]
    [InlineData("slow")]
    [InlineData("cut")]
    [InlineData("huge")]
    [InlineData("refused")]
    [InlineData("<html>Sign in to this network</html>")]
    [InlineData("null")]
    [InlineData("""{"OnlineMultiplayerState":-7,"secretServer":"other","DLCList":[{"Name":2}],"PromotionsList":[null]}""")]
    [InlineData("""{"CurrentVersion":null,"DLCList":7,"PromotionsList":null}""")]
    [InlineData("Key,English\nLKey_LocalizationVersion,10000\nLKey_Back,a\nLKey_Back,b")]
    public void A_bad_answer_changes_nothing(string kind)
    {
        AllowFault("Download Error");
        AnswerWell();
        AskAll();
        // Shortened after the good answers are in, so that those had the usual time to arrive.
        if (kind == "slow")
            Web.Patience = TimeSpan.FromMilliseconds(200);
        // Keys of a concurrent dictionary are a snapshot, so the entries can be replaced while
        // looping.
        foreach (var path in _server.Answers.Keys)
        {
            // The date stays well formed but moves on from 07-03 to 08-03, as with an unchanged
            // date the list of packs wouldn't be asked for and its bad answer never tried. A cut
            // answer announces 500 bytes and sends 2; a huge one has 9 << 20 blanks, about 9.4
            // million.
            _server.Answers[path] = kind switch
            {
                _ when path == "dlc-version" => Answer("08-03-2021, 18:05"),
                "slow" => [],
                "cut" => Answer("{}", announcedLength: 500),
                "huge" => Answer("{}" + new string(' ', 9 << 20)),
                "refused" => Answer("{}", 500),
                _ => Answer(kind),
            };
        }

        _server.Requests.Clear();
        // Called with true, the requests go out although the last ones have just ended.
        foreach (var service in Services)
            service.Start(service.SendRequestToServer(true));
        AskAll();

        AssertGoodAnswersHold();
        // Four services make five requests, since the packs take two: the date and then the list.
        Assert.True(kind == "slow" || _server.Requests.Count == 5);
    }

    [Fact]
    public void Feedback_and_reports_arrive_as_forms_and_a_second_one_has_to_wait()
    {
        _server.Answers["report/send"] = Answer("4711");
        // Set so that the search for it below can show that neither the reports nor the form give
        // it away.
        GlobalPrefs_core.Instance.PasswordForAutologin = "open sesame";
        WebServices.Account = () => new("user 1", "a@b.c", "room 2");
        AnalyticsHelper_core.Instance.LogMainMenuWindowEnter("Reset-Password Window");
        EngineLog.Write(LogKind.Note, "Something happened");

        Assert.Equal((SendLogStatus_core.SUCCESS, "4711"), Send(sender =>
        {
            var ends = new List<SendLogStatus_core>();
            sender.OnReportSendOperationEnd += (status, _) => ends.Add(status);
            // The ampersand, the equals sign and the Polish letter would break the form or come
            // out changed if the text weren't escaped as UTF-8.
            sender.SendLogToServer("A & b = ż", FeedbackType.BugReport, true);
            sender.SendReportToServer(new("", "", "Rude", "7", AbusiveBehaviour.Other));
            // The log is still under way, so the report is turned down within the call, before any
            // frame has passed.
            Assert.Equal([SendLogStatus_core.ANOTHER_ONGOING_CONNECTION], ends);
        }));
        var form = _server.FieldsOf("/feedback/ci/index.php/report/send");
        Assert.Equal(
            "desc log game title platform clientVersion device networkMode userID userEmail roomID consoleLogs additionalInfo feedbackType",
            string.Join(' ', form.Select(field => field.Name)));
        // The first eleven fields have exact values. The console log and the additional info, at
        // 11 and 12, hold more than the test sets and are searched instead.
        Assert.Equal(
            [
                "A & b = ż", "", "skirmora", "[BugReport]", App.SystemName, App.Version, App.DeviceModel, "Invalid", "user 1", "a@b.c",
                "room 2",
            ],
            form[..11].Select(field => field.Value));
        Assert.Contains("Log: Something happened", form[11].Value);
        Assert.Contains("Screen Resolution: 1920:1080", form[12].Value);
        var reports = SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile(ReportFile.FileName));
        Assert.Contains("Enter_Reset_Password_Window", reports);
        Assert.DoesNotContain("sesame", reports + string.Concat(form));

        Send(sender => sender.SendReportToServer(new("a@b.c", "1", "Rude", "7", AbusiveBehaviour.Other | AbusiveBehaviour.Harrasment)));
        // Each flag is followed by its own separator, so one also trails after the last.
        Assert.Equal([("additionalInfo", "Other | Harrasment | \nID Zgłoszonego gracza: 7\nNickname: Rude"), ("feedbackType", "5")],
            _server.FieldsOf("send")[^2..]);
    }

    /// <summary>
    /// A page from a network's sign-in form comes with status 200 too, so success depends on the
    /// body being a number. A line end after it does no harm.
    /// </summary>
    [Theory]
    [InlineData("<html>Sign in to this network</html>", SendLogStatus_core.FAILED)]
    [InlineData("", SendLogStatus_core.FAILED)]
    [InlineData("4711\r\n", SendLogStatus_core.SUCCESS)]
    public void Only_a_number_tells_that_feedback_or_a_report_has_arrived(string answer, SendLogStatus_core expected)
    {
        _server.Answers["report/send"] = Answer(answer);
        Assert.Equal(expected, Send(sender => sender.SendLogToServer("Hello", FeedbackType.Feedback, false)).Status);

        // Reports end through their own event, so the status that Send returns says nothing here.
        var ends = new List<SendLogStatus_core>();
        Send(sender =>
        {
            sender.OnReportSendOperationEnd += (status, _) => ends.Add(status);
            sender.SendReportToServer(new("", "", "Rude", "7", AbusiveBehaviour.Other));
        });
        Assert.Equal([expected], ends);
    }

    [Fact]
    public void Frames_go_on_while_a_server_never_answers()
    {
        AnswerWell();
        // AnswerWell has no entry for feedback, so its path is added. The empty arrays make the
        // server hold every request.
        foreach (var path in _server.Answers.Keys.Append("report/send"))
            _server.Answers[path] = [];
        _ = Services;
        var sender = SceneObject.New<NakamaLogsSender_core>("Sender");
        sender.SendLogToServer("Hello", FeedbackType.Feedback, false);
        // Four services and the sender make five. The list of packs isn't among them, because it
        // waits for a date that doesn't come.
        UntilAnswered(() => _server.Requests.Count == 5);

        EngineHost.Step(100);

        // A frame that waited for a request would have seen it given up.
        Assert.All(Services.Append(sender), service => Assert.True(service.InConnection));
        Assert.True(GameVersionManager.Instance.IsOnlinePlayAvailable);
        Assert.Equal(12, HeroDataHelper.GetAvailableHeroList().Count);
    }

    [Fact]
    public void Tokens_stay_out_of_reports_and_feedback()
    {
        _server.Answers["report/send"] = Answer("1");
        // Both tokens in this test contain sesame, so one search finds either of them.
        var session = new OnlineProtocol.Session("sesame-session", "user 1", "ann");
        AnalyticsHelper_core.Instance.SetCrashReportLog($"Signed in: {session}");
        EngineLog.Write(LogKind.Note, $"Signed in: {session}");
        AppleUserAuthorizationHelper_core.LoginCompletedCallback(1, new("user 1", "", "ann", "sesame-identity", "", default));

        Send(sender => sender.SendLogToServer("Hello", FeedbackType.BugReport, true));

        var reports = SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile(ReportFile.FileName));
        Assert.All([reports, string.Concat(_server.FieldsOf("send"))], text =>
        {
            // Shows that the line did get through, as otherwise a missing token would prove
            // nothing.
            Assert.Contains("Signed in: ", text);
            Assert.DoesNotContain("sesame", text);
        });
    }

    [Fact]
    public void Automatic_logs_need_the_players_consent()
    {
        _server.Answers["report/send"] = Answer("1");
        Assert.Equal(SendLogStatus_core.CONNECTION_NOT_ALLOWED,
            Send(sender => sender.SendLogToServer("", FeedbackType.AutoLog, true)).Status);
        // The refusal must come before anything is sent, not after.
        Assert.Empty(_server.Requests);
        GlobalPrefs_core.Instance.PrivacyPolicy = true;
        Assert.Equal(SendLogStatus_core.SUCCESS, Send(sender => sender.SendLogToServer("", FeedbackType.AutoLog, true)).Status);
    }

    [Fact]
    public void The_simple_sender_sends_neither_title_nor_log_nor_settings()
    {
        _server.Answers["report/send"] = Answer("1");
        var sender = SceneObject.New<LogsSender>("Sender");
        sender.SendLogToServer("Hello", FeedbackType.BugReport, sendLastSave: false);
        UntilAnswered(() => !sender.InConnection);

        var fields = _server.FieldsOf("send").ToDictionary();
        // ToDictionary would throw on a repeated name. There are twelve fields against the
        // fourteen of NakamaLogsSender_core, and the title is empty where that one writes the type
        // in brackets.
        Assert.Equal((12, "Hello", ""), (fields.Count, fields["desc"], fields["title"]));
    }

    [Fact]
    public void A_screen_without_sizes_is_reported_and_gets_the_usual_one()
    {
        ExpectFault("Lista rozdzieloczości jest pusta.");
        _server.Answers["report/send"] = Answer("1");
        GlobalPrefs_core.Instance.PrivacyPolicy = true;

        // The choice of sizes reports through the sender it is given, so it runs inside Send,
        // which waits until that report is out.
        Send(sender => Assert.Equal([(1920, 1080)], ScreenChoice.GetLegalResolutions([], 96, sender)));

        Assert.Contains(("feedbackType", "6"), _server.FieldsOf("send"));
    }

    [Fact]
    public void Other_games_join_the_row_in_their_order_as_their_pictures_come()
    {
        // No answer is stored for this picture, so the server replies with 404.
        ExpectFault("lost.jpg");
        AllowFault("Download Error");
        _server.Answers["first.jpg"] = Answer(Texture.FromPixels(2, 2, new byte[16]).ToJpeg(50));
        _server.Answers["promo.php"] = Answer($$"""
            {"PromotionsList":[
              {"GameTitle":"Fetched","MainImageURL":"{{_server.Address}}/first.jpg"},
              {"GameTitle":"Lost","MainImageURL":"{{_server.Address}}/lost.jpg"},
              {"GameTitle":"Shipped","MainImageURL":"art/game_picture.png","IconURL":"game_icon","IsStoreURL":true,
               "PromoURL":"https://example.org/"}]}
            """);
        AskAll();
        var window = PromotionWindow.Build(Ui.GameCanvas("Menu", 0, _ => { }));
        window.Object.SetActive(true);
        var picker = window.Object.GetInChildren<HorizontalPicker>()!;
        var games = picker.elementsContainer.Object.Children.Select(child => child.Get<PromotionalListElement>()!).ToList();
        // The shipped picture needs no download, so it is in the row from the start while the
        // other two are still missing.
        Assert.Equal(1, picker.ElementsCount);

        UntilAnswered(() => games[0].IsMainTextureLoaded && games[1].FailedToDownloadImage);
        Assert.Equal([1, 0, 1], games.Select(game => game.Object.Get<OpacityGroup>()!.Alpha));
        // Fetched joins in front, which moves Shipped from 0 to 1, and the picker must stay on
        // Shipped. Lost is hidden and takes no place in the count.
        Assert.Equal((2, 1, ("Shipped", "game_icon", "Buy")), (picker.ElementsCount, picker.CurrentElementID, Details()));
        picker.SwitchPickerToElement(0, animated: false);
        // Fetched came without an icon or a link, so there is no sprite and the button is hidden.
        Assert.Equal(("Fetched", null, null), Details());

        (string, string?, string?) Details() => (SceneQuery.Find("Details")!.GetInChildren<Label>()!.Text,
            SceneQuery.Find("Icon Ground/Icon")!.Get<Image>()!.Sprite?.Name,
            window.confirmButton!.Object.ActiveSelf ? window.confirmButton.Caption().Text : null);
    }

    [Fact]
    public void A_pictures_address_never_names_its_file()
    {
        _server.Answers["SAVE_00.gam"] = Answer(Texture.FromPixels(2, 2, new byte[16]).ToJpeg(50));
        var picture = SceneObject.New<DownloadImageFromURL>("Picture");
        picture.SetupURL("file:///etc/hosts");
        picture.SetupURL($"{_server.Address}/../SAVE_00.gam");
        UntilAnswered(() => picture.IsAnyTextureLoaded);
        // The picture is stored in the background, so looking at the folder earlier could miss a
        // wrongly named file.
        DataFiles.Wait();

        Assert.Empty(Directory.GetFiles(App.DataFolder, "*.gam", SearchOption.AllDirectories));
        var again = SceneObject.New<DownloadImageFromURL>("Picture");
        again.SetupURL($"{_server.Address}/../SAVE_00.gam");
        // No frame is stepped in between, so the picture must come from what the first one kept
        // and not from the server.
        Assert.True(again.IsAnyTextureLoaded);
    }

    [Fact]
    public void The_file_of_reports_and_the_kept_log_stay_bounded()
    {
        var analytics = AnalyticsHelper_core.Instance;
        // About three million characters go in, so old reports have to make room many times over.
        for (var i = 0; i < 300; i++)
        {
            analytics.SetCrashReportLog($"{i} {new string('x', 10_000)}");
            EngineLog.Write(LogKind.Note, $"Line {i}.");
            EngineHost.Step();
        }

        var reports = SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile(ReportFile.FileName));
        Assert.InRange(reports.Length, ReportFile.MostBytes / 3, ReportFile.MostBytes);
        // Trimming has to cut between entries, so the text still starts with a whole one.
        Assert.StartsWith("{\"time\"", reports);
        Assert.Contains("\"299 x", reports);
        Assert.Contains("Line 260.", analytics.GetLogsForFeedback());
        Assert.DoesNotContain("Line 259.", analytics.GetLogsForFeedback());
    }

    private static void AskAll()
    {
        _ = Services;
        // A few frames let new services begin, as the wait would otherwise find no connection open
        // and end at once.
        EngineHost.Step(3);
        UntilAnswered(() => !Services.Any(service => service.InConnection));
    }

    private static (SendLogStatus_core Status, string Message) Send(Action<LogsSender_core> send)
    {
        (SendLogStatus_core Status, string) end = default;
        var sender = SceneObject.New<NakamaLogsSender_core>("Sender");
        // Subscribed before sending, so that an end told within the call isn't missed. If no log
        // is sent, the default status is returned.
        sender.OnLogSendOperationEnd += (_, status, message) => end = (status, message);
        send(sender);
        UntilAnswered(() => !sender.InConnection);
        return end;
    }

    private static void AssertGoodAnswersHold()
    {
        Assert.Equal(OnlineMultiplayerState.Breakdown, GameVersionManager.Instance.OnlineMultiplayerState);
        // The downloaded texts show only after the table is read again.
        LanguageManager.RefreshTable();
        Assert.Equal("Return", LanguageManager.GetLocalized("LKey_Back"));
        Assert.Equal([10, 2], DLCManagerSkirmora.Instance.GetCurrentDLCInfo(out _).Select(pack => pack.Name));
        Assert.Equal("Another Game", Assert.Single(Promotions).GameTitle);
    }

    private void AnswerWell()
    {
        _server.Answers["version.php"] = Answer("""{"CurrentVersion":"2.0.0","OnlineMultiplayerState":3}""");
        _server.Answers["Localization.csv"] = Answer(Texts);
        _server.Answers["dlc-version"] = Answer("07-03-2021, 18:05");
        // Paths are matched by their end, so this entry doesn't catch the requests for
        // dlc-version.
        _server.Answers["dlc"] = Answer(Packs);
        _server.Answers["promo.php"] = Answer("""{"PromotionsList":[{"GameTitle":"Another Game","CrossPromoType":2}]}""");
    }
}

/*
 * Runs the configuration download from end to end: a local HTTP server answers from the real
 * content folder, and NetworkFiles stores what it fetches in the persistent folder. Start()
 * returns the requested names joined by spaces, so one comparison checks which files were fetched
 * and in what order. Stored files outlast a start, so a later start in the same test builds on the
 * earlier one. The last test goes on from the stored files to the definitions they fill.
 */
#include "game/data/config/NetworkFiles.h"

#include "engine/TestGround.h"
#include "engine/files/Files.h"
#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/ui/localization/LocalizationManager.h"
#include "server/core/ContentFiles.h"
#include "server/net/ServerLoop.h"
#include "server/net/SocketServer.h"

using engine::Files;

namespace {
// The game's start beside a server of its real files, which can be made to lie.
class ConfigurationTest : public testing::Test {
protected:
    ConfigurationTest() {
        // The handler works on the server's loop, which is why the tests touch asked only through
        // loop.RunNow.
        server.OnRequest([this](const HttpRequest& request) {
            // Drops the leading slash: "/shop/packs.json" becomes "shop/packs.json", the form of
            // the keys in lies and content.
            std::string name = request.path.substr(1);
            asked.Add(name);
            if (auto lie = lies.Find(name)) return *lie;
            auto file = content.Find(name);
            return file ? HttpAnswer{200, *file} : HttpAnswer{404, "nothing here"};
        });
        auto system = SceneObject::Make("system");
        // Switched off before the controller is added, so the controller joins an inactive object;
        // only its configuration is wanted here.
        system->SetActive(false);
        SystemController::Instance = system->Add<SystemController>();
        SystemController::Instance->configuration = engine::Asset::Create<ConfigurationContainer>();
        // Listen() yields the port for the address, so the tests need no fixed one.
        SystemController::Instance->configuration->fileURL = Format("http://127.0.0.1:{0}/", server.Listen());
        HelloServer::SetPrivacyPolicyAccepted(true);
    }

    // What the server was asked for by a start of the game.
    std::string Start() {
        loop.RunNow([this] { asked.Clear(); });
        if (files) files->Object()->Destroy();
        // A step after Destroy lets the old object go before another is made under the same name.
        App::Step();
        files = SceneObject::MakeWith<NetworkFiles>("files");
        files->Init();
        // Progress means something only once the amount to download has been checked, so both are
        // awaited.
        auto isDone = [&] { return files->DownloadableAmountChecked && files->BundleFileDownloadProgress() >= 1; };
        if (!TestGround::Await(isDone, [] { return 0.1f; })) return "too late";
        std::string names;
        loop.RunNow([&] { names = Join(" ", asked); });
        return names;
    }
    static std::string Stored(const std::string& name) {
        return Files::Read(Files::PersistentFolder() + "/Data/" + name);
    }

    // Members are destroyed in reverse order: the server goes before the loop it was given and
    // before the asked, lies and content that its handler reads. Keep this order.
    TestGround ground;
    ContentFiles content{"content"};
    Map<std::string, HttpAnswer> lies;
    List<std::string> asked;
    ServerLoop loop;
    SocketServer server{loop};
    Ref<NetworkFiles> files;
};
}  // namespace

TEST_F(ConfigurationTest, IsFetchedWholeOnceAndThenOnlyWhatChanged) {
    EXPECT_EQ(Start(), "fingerprint.json bundle.json");
    EXPECT_TRUE(files->DownloadRequired);
    EXPECT_GT(files->DlFileSize, 500'000);
    EXPECT_EQ(Stored("shop/packs.json"), *content.Find("shop/packs.json"));

    EXPECT_EQ(Start(), "fingerprint.json");
    EXPECT_FALSE(files->DownloadRequired);
    EXPECT_EQ(files->DlFileSize, 0);

    // One file is damaged and one removed. Both are fetched singly, without the bundle, and the
    // start after that shows that the repair was stored.
    Files::Write(Files::PersistentFolder() + "/Data/shop/packs.json", "{");
    Files::Delete(Files::PersistentFolder() + "/Data/wars/data.json");
    EXPECT_EQ(Start(), "fingerprint.json shop/packs.json wars/data.json");
    EXPECT_EQ(Start(), "fingerprint.json");
}

TEST_F(ConfigurationTest, ALanguageComesToThoseWhoSpeakIt) {
    Start();
    EXPECT_FALSE(Files::Exists(Files::PersistentFolder() + "/Data/localization/JA.json"));
    auto texts = SceneObject::MakeWith<LocalizationManager>("texts");
    texts->LoadLocalizedDictionary("JA");
    files->StartRoutine(files->FetchLanguage("JA"));
    TestGround::Await([] { return Words("army") != "Army"; });
    EXPECT_EQ(Words("army"), "部隊");
    EXPECT_EQ(Start(), "fingerprint.json") << "it is here now";

    // Once fetched, a language is kept up like the other files, although the first start left it
    // out.
    Files::Delete(Files::PersistentFolder() + "/Data/localization/JA.json");
    EXPECT_EQ(Start(), "fingerprint.json localization/JA.json");
}

TEST_F(ConfigurationTest, ALyingServerCostsOnlyTheFilesItLiesAbout) {
    Json fingerprint = Json::Parse(*content.Find("fingerprint.json"));
    // One entry points out of the folder and is never requested; the missing file is listed twice
    // and so requested twice.
    for (auto* name : {"../stolen.json", "gone.json", "gone.json"})
        fingerprint["files"].Add(Json::Object("hash", "0", "file", name));
    Json bundle = Json::Parse(*content.Find("bundle.json"));
    // Content that does not fit the fingerprint is refused, and this one file is then requested by
    // itself after the bundle.
    bundle[0].Set("content", "cut");
    bundle.Add(Json::Object("path", "../stolen.json", "content", "{}"));
    std::string cut = bundle[0]["path"].Text();
    lies = {{"fingerprint.json", {200, fingerprint.Write()}}, {"bundle.json", {200, bundle.Write()}}};
    Log::Capture log;
    EXPECT_EQ(Start(), "fingerprint.json bundle.json " + cut + " gone.json gone.json");
    EXPECT_EQ(Stored(cut), *content.Find(cut));
    // "Data/../stolen.json" would end up here, one level above the data folder.
    EXPECT_FALSE(Files::Exists(Files::PersistentFolder() + "/stolen.json"));
    EXPECT_TRUE(log.Has("../stolen.json") && log.Has("gone.json"));
    EXPECT_EQ(files->GetError(NetworkFilesExceptionState::DOWLOAD_BUNDLE_FILE), "");

    // The status is 200, so only the content can show that this is no fingerprint.
    lies = {{"fingerprint.json", {200, "<html>Welcome to our hotel</html>"}}};
    Start();
    EXPECT_NE(files->GetError(NetworkFilesExceptionState::DOWNLOAD_FINGERPRINT), "");
}

TEST_F(ConfigurationTest, FillsTheDefinitions) {
    engine::AssetStore::ForgetAll();  // earlier tests have filled them
    Start();
    Templates::Make("data/Database");
    auto database = Database::Instance;
    database->LoadBundleDatabaseCoroutine();
    // Still below 1 right after the call, as loading goes on over the following steps; their
    // number is limited so that the test cannot hang.
    EXPECT_LT(database->LoadingProgress(), 1);
    for (int i = 0; i < 1000 && !database->IsLoaded; i++) App::Step();
    EXPECT_FALSE(database->IsLoadingException());

    Log::Capture log;
    // Three kinds of bad input: broken JSON, a missing file, and valid JSON that holds no object.
    Files::Write(Files::PersistentFolder() + "/Data/buildings/5300.json", "{ cut");
    Files::Delete(Files::PersistentFolder() + "/Data/shop/packs.json");
    Files::Write(Files::PersistentFolder() + "/Data/buildings/5301.json", "null");
    files->ProcessRequiredConfigurationFiles();
    App::StepFor(0.1f);  // the rest is read when the databases are complete
    // Lines about the configuration may name only the files spoiled above; "530" covers both 5300
    // and 5301.
    for (auto& line : Split(log.Text(), '\n'))
        EXPECT_TRUE(!Contains(line, "configuration") || Contains(line, "530") || Contains(line, "packs.json")) << line;

    for (auto& path : Files::FilesIn("content/config/buildings")) {
        // For ".../buildings/5300.json" the part after the last slash is "5300.json", and stoi
        // stops at the dot, giving 5300.
        int id = std::stoi(path.substr(path.rfind('/') + 1));
        Ptr<BuildingData> building = Database::Buildings()->GetBuildingDataById(id);
        if (!building) building = As<BuildingData>(Database::Decorations()->GetDecoration(id));
        ASSERT_TRUE(building) << path;
        // Comparing two truth values checks both directions: the spoiled buildings must have no
        // sheet, and the others must have one.
        EXPECT_EQ(building->sheetData != nullptr, building->id() != 5300 && building->id() != 5301) << path;
    }
    for (auto& unit : Database::Characters()->GetAllCharacterDatas()) EXPECT_GT(unit->levelCount(), 1) << unit->id();
    EXPECT_EQ(Database::Missions()->Missions().Last()->id, Database::Missions()->Missions().Count());
    EXPECT_EQ(Database::PlayerDatabase()->vipData->levels.Last().premiumBuilders,
              Database::PlayerDatabase()->vipData->premium.Last().builders);
    EXPECT_EQ(Database::CollectionDatabase()->GetItemByID("90")->id, "90");
    EXPECT_EQ(NetworkFiles::GetGeneralSetting("REPORT_TRIGGER_TIME"), 10);
}

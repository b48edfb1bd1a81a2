/*
 * Checks text lookup from the language file on disk to the label on the screen. The tests write
 * files where downloaded ones lie, start a LocalizationManager with a chosen language and compare
 * what lookups, number formats, fonts and labels give. A file has to be written before Start or
 * LoadLocalizedDictionary, since it is read then. The tests share the one static manager and the
 * language setting, so Start replaces both.
 */
#include "game/ui/localization/LocalizationManager.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/content/Content.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/platform/Analytics.h"
#include "engine/text/TextLayout.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/economy/resources/CashManager.h"
#include "game/ui/localization/FontManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizedText.h"
#include "game/ui/localization/RoomTexts.h"

using engine::Files;

namespace {
class LocalizationTest : public testing::Test {
protected:
    static void Download(const std::string& code, const std::string& text) {
        Files::Write(Files::PersistentFolder() + "/Data/localization/" + code + ".json", text);
    }
    // A frame passes after the old manager is destroyed, so that it is gone before the next one is
    // made. The setting is written first because the new manager takes its language from it.
    static void Start(const std::string& language) {
        if (LocalizationManager::instance) LocalizationManager::instance->Object()->Destroy();
        App::Step();
        engine::Settings::SetText("language", language);
        SceneObject::MakeWith<LocalizationManager>("texts");
    }
    TestGround ground;
};
std::string Text(const std::string& key) { return LocalizationManager::GetLocalizedValue(key); }
}  // namespace

TEST_F(LocalizationTest, FindsTheBestTextThereIs) {
    // Without a manager the key comes back bare, not with the "T:" that marks a missing text
    // further down.
    EXPECT_EQ(Text("ok"), "ok") << "before anything was loaded";
    Start("DE");
    EXPECT_EQ(Text("cancel"), "Abbrechen") << "one of the first texts";
    EXPECT_EQ(Text("army"), "Army") << "the rest is English";
    EXPECT_EQ(LocalizationManager::CurrentLanguage(), "DE");

    // Doubtful entries: of two values for "army" the first one stays, while a null doesn't take
    // the key, so "late" still gets "now" from its second line.
    Download("EN",
             R"({"items":[{"key":"army","value":"Troops"},{"key":"army","value":"again"},{"key":"soft","value":"a~b"},
        {"key":"empty","value":""},{"key":"late","value":null},{"key":"late","value":"now"},{"key":"of","value":"{0} of {1}"}]})");
    Start("ES");
    EXPECT_EQ(LocalizationManager::CurrentLanguage(), "EN") << "there is no file for it";
    Download("FR", R"({"items":[{"key":)");
    Start("FR");
    EXPECT_EQ(LocalizationManager::CurrentLanguage(), "FR") << "its file will be mended";
    struct Case {
        const char *key, *text;
    };
    // A key is taken as it stands, so " army" with its blank is missing; LocalizedText trims its
    // keys before it asks. An empty value is shown like a missing text.
    for (auto& one : {Case{"army", "Troops"},
                      {"soft", "a\u00ADb"},
                      {"empty", "T:empty"},
                      {"late", "now"},
                      {" army", "T: army"},
                      {"missing", "T:missing"},
                      {"", "<<EmptyKey>>"}})
        EXPECT_EQ(Text(one.key), one.text);
    EXPECT_TRUE(LocalizationManager::HasLocalizedValue("empty"));
    EXPECT_EQ(LocalizationManager::GetLocalizedValue("of", 3, "five"), "3 of five");
    // One argument can't fill two placeholders, so the text counts as missing and the default is
    // given. The report holds the raw text.
    EXPECT_EQ(LocalizationManager::GetLocalizedValueWithDefaultValue("of", "?", 3), "?");
    EXPECT_TRUE(Contains(engine::CrashReports::reports.Last(), "{0} of {1}"));
    EXPECT_EQ(LocalizationManager::GetDefaultLocalizedValue("nothing"), "nothing");
}

TEST_F(LocalizationTest, EachRoomBringsItsOwnTexts) {
    EXPECT_EQ(Join("\n", RoomTexts::Check()), "");
    Download("EN", R"({"items":[{"key":"later","value":"Not now"}]})");
    Start("EN");
    EXPECT_EQ(Text("daily_gift"), "Daily gift");
    EXPECT_EQ(Text("later"), "Not now") << "the server's words go over them";
    Log::Capture log;
    for (int i = 0; i < 3; i++) Text("forgotten");
    // Split gives one piece more than there are matches, so two pieces mean that three lookups
    // logged the key once.
    EXPECT_EQ(Split(log.Text(), "forgotten").Count(), 2) << "told once";
    // The Arabic file has no items, so a text that differs from English must come from the room's
    // own file.
    Download("AR", R"({"items":[]})");
    Start("AR");
    EXPECT_NE(Text("daily_gift"), "Daily gift");
}

TEST_F(LocalizationTest, ABrokenFileOrAStrangeNameLeavesTextsBehind) {
    Download("EN", "{ half a fi");
    Files::Write("out/secret.json", R"({"items":[{"key":"ok","value":"stolen"}]})");
    // The code becomes part of a file name. One that leads out of the folder must not bring in the
    // text written above.
    for (auto code : {"EN", "../../../secret", "", "/etc/passwd"}) {
        Start("EN");
        LocalizationManager::instance->LoadLocalizedDictionary(code);
        EXPECT_EQ(Text("ok"), "OK") << code;
    }
}

TEST_F(LocalizationTest, EachLanguageWritesItsOwnWay) {
    Download("EN", engine::Content::ReadText("config/localization/EN.json"));
    for (auto& code : {"RU", "DE"})
        Download(code, R"({"items":[{"key":"stones","value":"{0} {0|камень|камня|камней}"}]})");
    Start("RU");
    std::string counted;
    // Russian takes the first form for 1 and 21, the second for 3 and 104, and the third for 5 and
    // 11: the last digit decides, but 11 is an exception.
    for (int amount : {1, 3, 5, 11, 21, 104}) counted += Words("stones", amount) + " ";
    EXPECT_EQ(counted, "1 камень 3 камня 5 камней 11 камней 21 камень 104 камня ");
    EXPECT_EQ(Format("{0:#,0.0}", 12345.5), "12\u00A0345,5");
    EXPECT_EQ(Text("army"), "Army") << "what nobody has translated is English";
    auto type = engine::Font::Default();
    EXPECT_EQ(type->FontFor('A'), type->FontFor(0x416)) << "one typeface for all letters";
    LocalizationManager::instance->LoadLocalizedDictionary("TR");
    EXPECT_EQ(Capitals("gizli ışık"), "GİZLİ IŞIK");
    LocalizationManager::instance->LoadLocalizedDictionary("HI");
    // Hindi groups the last three digits and then pairs, so 12345678 becomes 1,23,45,678.
    EXPECT_EQ(Format("{0:#,0}|{1:#,0}", -12345678, 12345), "-1,23,45,678|12,345");
    EXPECT_EQ(GameUtility::NumberToString(-12345678), "-1,23,45,678");
    auto ways = [](int64_t amount) {
        return GameUtility::ShortNumber(amount) + "|" + CashManager::GetCashString(double(amount));
    };
    for (auto language : {"HI", "JA"}) {
        Download(language, engine::Content::ReadText(Format("config/localization/{0}.json", language)));
        LocalizationManager::instance->LoadLocalizedDictionary(language);
        bool hindi = language == std::string("HI");
        EXPECT_EQ(ways(1250), "1,250|1,250");
        EXPECT_EQ(ways(120000), hindi ? "1.2\u00A0लाख|1.2\u00A0लाख" : "12万|12万");
        // Short numbers are cut, not rounded: 1234567 / 10000 is 123.4567 and shows as 123.4万. The
        // cash text writes this amount out in full.
        EXPECT_EQ(ways(1234567), hindi ? "12.3\u00A0लाख|12,34,567" : "123.4万|1,234,567");
    }
    LocalizationManager::instance->LoadLocalizedDictionary("DE");
    EXPECT_EQ(Words("stones", 5), "5 камня");
    EXPECT_EQ(Words("country_FR"), "Frankreich");
    EXPECT_EQ(type->FontFor('A'), type.Get());
    // 3720 seconds are one hour and two minutes. French has a no-break space before the colon, and
    // Arabic comes back in visual order, so the hours stand last in the string.
    for (auto& [code, text, time] : {std::tuple("DE", "Gold: 5", "1h 2m"),
                                     {"FR", "Gold\u00A0: 5", "1h 2min"},
                                     {"AR", "5 :Gold",
                                      "\uFEA9"
                                      "2 \uFEB1"
                                      "1"}}) {
        LocalizationManager::instance->LoadLocalizedDictionary(code);
        EXPECT_EQ(Named("Gold", "5"), text);
        EXPECT_EQ(TimeUtility::SecondsToReadableTime(3720), time);
    }
}

TEST_F(LocalizationTest, TheFirstScreensSpeakTheDevicesLanguage) {
    for (auto& [system, code] :
         {std::pair("es", "ES_419"), {"pt", "PT_BR"}, {"id", "ID"}, {"zh", "zh-Hans"}, {"ko", "KO"}}) {
        // XX is no country, so the language alone has to lead to a code, as from es to ES_419.
        setenv("LC_ALL", (std::string(system) + "_XX.UTF-8").c_str(), 1);
        Start("");
        EXPECT_EQ(LocalizationManager::CurrentLanguage(), code);
        EXPECT_NE(Text("play_as_guest"), LocalizationManager::GetDefaultLocalizedValue("play_as_guest")) << code;
    }
    // The environment outlives the test and would pass its language on to later ones.
    unsetenv("LC_ALL");
}

TEST_F(LocalizationTest, LabelsFollowTheLanguage) {
    for (auto code : {"EN", "AR"})
        Download(code, engine::Content::ReadText(Format("config/localization/{0}.json", code)));
    Start("EN");
    auto plain = SceneObject::MakeWith<Label>("plain");
    plain->SetKey("army");
    auto dressed = SceneObject::MakeWith<Label>("dressed")->Object()->Add<LocalizedText>();
    dressed->_beforeText = "> ";
    dressed->SetKey(" army ");
    // LocalizedText starts to listen for language changes in its first frame; without this step
    // the change to Arabic would pass it by.
    App::Step();
    EXPECT_EQ(dressed->_textMesh->Text(), "> Army");
    LocalizationManager::instance->LoadLocalizedDictionary("AR");
    std::string visual = Text("army");
    EXPECT_EQ(plain->Text(), visual);
    EXPECT_FALSE(LocalizationManager::HasArabicCharacters(Text("lang_DE")));
    // The Arabic text is already in visual order. LocalizedText turns the whole string, "> "
    // included, and marks the label as right-to-left.
    EXPECT_EQ(dressed->_textMesh->Text(), LocalizationManager::Reverse("> " + visual));
    EXPECT_TRUE(dressed->_textMesh->IsRightToLeft());
}

TEST_F(LocalizationTest, ATextWithinATextIsTurnedAroundOnce) {
    Download("AR",
             R"({"items":[{"key":"blade","value":"نصال 12 النجوم"},{"key":"title","value":"{0}: المستوى {1}"}]})");
    Start("AR");
    std::string expected = engine::ShapeRtl("نصال 12 النجوم: المستوى 3");
    // The argument comes already turned, turned within bold tags, and as it was typed. All three
    // must give the same text, without the tags.
    for (std::string word : {Text("blade"), "<b>" + Text("blade") + "</b>", std::string("نصال 12 النجوم")})
        EXPECT_EQ(LocalizationManager::GetLocalizedValue("title", word, 3), expected);
    std::string gems = "<sprite=\"resources\" name=\"gem\">";
    // The sprite is first in reading order and so last in the string. Its tag must stay
    // unreversed, while the bold tags around it vanish.
    EXPECT_EQ(LocalizationManager::GetLocalizedValue("title", "<b>" + gems + "</b>", 3),
              engine::ShapeRtl(": المستوى 3") + gems);
}

// Whoever adds a text to one language must think of the other; a lost placeholder would hide the text.
TEST_F(LocalizationTest, TheLanguageFilesBelongTogether) {
    auto read = [](const char* code) {
        return FromJson<LocalizationData>(engine::Content::ReadJson(Format("config/localization/{0}.json", code)))
            .items;
    };
    Map<std::string, std::string> arabic;
    for (auto& item : read("AR")) arabic.Add(item.key, item.value);
    for (auto& item : read("EN")) {
        EXPECT_TRUE(arabic.Contains(item.key)) << item.key;
        // The brace is left open so that forms such as "{0|" and "{0:" count as well as "{0}".
        for (auto place : {"{0", "{1", "{2"})
            EXPECT_EQ(Contains(item.value, place), Contains(arabic.Get(item.key), place)) << item.key;
    }
}

TEST_F(LocalizationTest, LatinLettersCanBeLeftToAnotherFont) {
    auto fonts = SceneObject::Make("fonts");
    // Inactive until config is set, so that the manager finds it when it wakes.
    fonts->SetActive(false);
    auto manager = fonts->Add<FontManager>();
    manager->config = engine::AssetStore::Get<LanguageFontConfigV2>("LanguageFonts");
    fonts->SetActive(true);
    Ptr<engine::Font> second = manager->config->defaultFonts[1];
    EXPECT_TRUE(second->FontFor(0x4E2D)->Has(0x4E2D)) << "a fallback has Chinese";
    manager->ToggleUnitCharsDefaultFont(true);
    // Off takes the A out of the font itself, hence the index -1; on puts it back.
    manager->ToggleUnitCharsDefaultFont(false);
    EXPECT_EQ(second->FindIndex('A'), -1);
    manager->ToggleUnitCharsDefaultFont(true);
    EXPECT_GE(second->FindIndex('A'), 0);
}

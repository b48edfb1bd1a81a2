/*
 * Tests sound, music, analytics, reminders and warnings against a whole interface scene that each
 * test builds for itself. The checks read what reached the engine: posted sound events, the clip
 * on a source, logged events or scheduled notifications. Much of that state is static and outlives
 * a scene, so tests clear such records before they start or set language and server again when
 * they end. Heard and Playing turn the state of the sound into short strings, which makes an
 * expected sequence readable in one line.
 */
#include <gtest/gtest.h>

#include "base/Dates.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/SignIn.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/TextLayout.h"
#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/account/Notifications.h"
#include "game/account/UserDataSyncCtrl.h"
#include "game/army/HeroesManager.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/UISounds.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"

using engine::Notifications;
using engine::Sound;

// What was posted since the last call: "homeMusicEvent battleMusicEvent".
static std::string Heard() {
    List<std::string> names;
    for (auto& post : Sound::Posts()) names.Add(post.event);
    // Emptying the record here keeps the posts of one check out of the next one.
    Sound::ForgetPosts();
    return Join(" ", names);
}

TEST(MiddlewareAudioTest, MusicChangesWithinOnePieceWhereItCan) {
    InterfaceScene scene;
    auto audio = MiddlewareAudio::Instance;
    // A piece left over from an earlier test could make the first change to Home look like no
    // change at all.
    audio->_currentMusicEvent = {};
    // Drops whatever was posted while the scene was being set up.
    Heard();
    struct Change {
        MusicType type;
        const char* heard;
    };
    // The order matters, as each row starts from the music the row before it left. Combat straight
    // after Prebattle must post nothing, so the battle piece runs on, while District only stops
    // it, and CombatEnd then has nothing to add.
    for (auto& [type, heard] :
         {Change{MusicType::Home, "stopMusicEvent homeMusicEvent"}, Change{MusicType::Home, ""},
          Change{MusicType::Prebattle, "stopMusicEvent battleMusicEvent"}, Change{MusicType::Combat, ""},
          Change{MusicType::District, "stopMusicEvent"}, Change{MusicType::CombatEnd, ""}}) {
        audio->PlayMusic(type);
        EXPECT_EQ(Heard(), heard) << ToText(type);
    }
    audio->StopAllSound();
    // StopAllSound must also forget the current piece, or this Prebattle would be taken for music
    // that already plays and nothing would start.
    audio->PlayMusic(MusicType::Prebattle);  // the next battle after one
    EXPECT_EQ(Heard(), "stopAllEvent stopMusicEvent battleMusicEvent");
    audio->PlayBulletShoot({"Building", "Gun"});
    // A death without any names must post nothing, so only the building's shot is heard below.
    audio->PlayUnitDeath({});
    EXPECT_EQ(Heard(), "buildingAttackEvent");
    UISounds::OpenWindow();
    EXPECT_EQ(Sound::Posts().Last().clip, "open") << "not another click";
}

static std::string Playing() {
    // The app has to move on before a change of music shows on the source. Without music, or with
    // a source that has stopped, the answer is an empty string.
    App::StepFor(1);
    auto music = MusicManager::currentMusic;
    return music && music->Source()->IsPlaying() ? music->Source()->clip->name : "";
}

TEST(MusicTest, EveryPlaceHasItsOwn) {
    InterfaceScene scene;
    // Add fails on a name the set already holds, which is how repeats are found: three visits home
    // must bring three different pieces.
    Set<std::string> atHome, all;
    for (int visit = 0; visit < 3; visit++) {
        MusicManager::PlayNewBackground(MusicType::Home);
        EXPECT_TRUE(atHome.Add(Playing())) << "the pieces take turns";
        MusicManager::PlayNewBackground(MusicType::Home);
        EXPECT_TRUE(atHome.Contains(Playing())) << "who stays hears the same on";
        MusicManager::StopCurrentBackgroundMusic(true);
        EXPECT_EQ(Playing(), "");
    }
    for (auto type :
         {MusicType::Loading, MusicType::Prebattle, MusicType::Combat, MusicType::District, MusicType::EventCenter,
          MusicType::AllianceWarBall, MusicType::AllianceWarMap, MusicType::AllianceWarPreBattle,
          MusicType::AllianceWarBattle, MusicType::LuckyArcade, MusicType::GemEventXmas,
          MusicType::SoloTournamentMapTheme, MusicType::SoloTournamentpreBattleTheme}) {
        MusicManager::PlayNewBackground(type);
        std::string piece = Playing();
        EXPECT_TRUE(!atHome.Contains(piece) && all.Add(piece)) << ToText(type) << " " << piece;
    }
    // The themes go into the same set as the places, so a hero may share a piece neither with
    // another hero nor with a place from the list above.
    for (int hero = 8000; hero < 8008; hero++) {
        MusicManager::PlayHeroTheme(hero);
        EXPECT_TRUE(all.Add(Playing())) << hero;
    }
    std::string last = Playing();
    MusicManager::PlayHeroTheme(8009);
    EXPECT_EQ(Playing(), last) << "a hero without a theme leaves the music as it is";
}

TEST(AudioTest, EffectsNeverCutEachOtherOff) {
    InterfaceScene scene;
    auto settings = New<AudioSettings>();
    settings->maxVoices = 2;
    settings->playDelay = 1;  // they wait, so they are busy
    auto clip = engine::Asset::Create<engine::AudioClip>();
    EXPECT_TRUE(Audio::Play(7, clip, settings));
    EXPECT_TRUE(Audio::Play(7, clip, settings));
    // Both voices allowed by maxVoices are still waiting out their delay, so a third effect is
    // refused instead of taking one of them.
    EXPECT_FALSE(Audio::Play(7, clip, settings));
    settings->audioType = AudioType::Music;
    EXPECT_TRUE(Audio::Play(7, clip, settings)) << "music takes its own voice over";
    // The logarithm of zero has no finite value, so silence is pinned to -144. The other way
    // round, 10 to the power of -6.0206 / 20 gives 0.5.
    EXPECT_EQ(Audio::GetDecibel(0), -144);
    EXPECT_NEAR(Audio::GetVolume(-6.0206f), 0.5f, 0.001f);
}

TEST(AnalyticsTest, MilestonesAreReachedOnceAndOnlyByPlayers) {
    InterfaceScene scene;
    // The list is static and may still hold events from other tests.
    engine::Analytics::events.Clear();
    auto gameplay = GameplayAnalytics::Instance;
    gameplay->LogUIOpen("Profile", "", "Avatar");
    EXPECT_TRUE(engine::Analytics::events.Empty()) << "developers aren't counted";
    auto configuration = SystemController::Instance->configuration;
    configuration->TargetServer = TargetServer::Production;
    gameplay->LogUIOpen("Profile", "", "Avatar");
    // The empty middle argument leaves no gap in the name: there is one colon between Profile and
    // Avatar.
    EXPECT_EQ(engine::Analytics::events.Last().name, "UIOpen:Profile:Avatar");

    AnalyticsTracking::SaveFirstLoginDate();
    std::string first = AnalyticsTracking::Load()->firstLoginDate;
    EXPECT_TRUE(DateTime::ParseGeneral(first, DateKind::Local)) << first;
    // Left at Production, the configuration could make later tests log events as players do.
    configuration->TargetServer = TargetServer::Custom;
}

TEST(NotificationsTest, WhoLeavesIsRemindedUntilComingBack) {
    InterfaceScene scene;
    auto reminders = SceneObject::FindByName("Notifications")->Get<LocalNotificationManager>();
    // Gives hero 8000 a running upgrade, so that one of the reminders has his name to mention.
    Managers::Heroes()->OnAddUnitUpgrade(8000, 500, "research");
    App::OnPause.Raise(true);
    // A second pause without a return in between: the manager's own list and the platform's must
    // still agree in number afterwards.
    App::OnPause.Raise(true);
    int count = Notifications::Scheduled().Count();
    EXPECT_GE(count, 6) << "six invitations, and the builders";
    EXPECT_EQ(reminders->_notifs->Notifications.Count(), count);
    std::string last, hero = Database::Characters()->GetCharacterData(8000)->Name();
    EXPECT_TRUE(Notifications::Scheduled().Any([&](auto& reminder) { return Contains(reminder.text, hero); })) << hero;
    for (auto& reminder : Notifications::Scheduled()) {
        // Neighbouring reminders must differ. As last starts out empty, this also demands a text
        // in the first one.
        EXPECT_NE(reminder.text, last);
        // An underscore gives away a key that was never translated, such as notif_absence_title.
        EXPECT_FALSE(Contains(reminder.title + reminder.text, "_")) << reminder.text;
        last = reminder.text;
    }
    App::OnPause.Raise(false);
    EXPECT_TRUE(Notifications::Scheduled().Empty());

    LocalizationManager::instance->LoadLocalizedDictionary("AR");
    App::OnPause.Raise(true);
    std::string title = Words("notif_absence_title");  // turned around for the game's own letters
    // The phone lays out right-to-left text itself, so the reminder must carry the unshaped title.
    // Shaping it by hand has to give exactly what Words returns for the game's own labels.
    EXPECT_NE(Notifications::Scheduled().Last().title, title);
    EXPECT_EQ(engine::ShapeRtl(Notifications::Scheduled().Last().title), title);
    App::OnPause.Raise(false);
    // The dictionary belongs to a static instance, so the language is set again for the tests that
    // follow.
    LocalizationManager::instance->LoadLocalizedDictionary("EN");
}

TEST(AudioTest, AWarningIsHeard) {
    InterfaceScene scene;
    SystemMessages::AddWarningMessage("no");
    scene.Wait(0.05f);
    auto voices = Audio::Instance->Object()->GetAllBelow<AudioEvent>();
    // A voice must be busy as well as hold the clip, since a clip on a source doesn't by itself
    // mean that it is heard.
    EXPECT_TRUE(voices.Any([](auto* voice) { return voice->IsBusy() && voice->Source()->clip->name == "locked"; }));
}

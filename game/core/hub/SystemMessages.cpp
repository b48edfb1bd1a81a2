/*
 * Hands short notices to the notification manager and plays a sound with most of them. The two
 * don't depend on each other: without a place for notices the text is dropped, but the sound still
 * plays. During the tutorial, unforced messages, network warnings and rewards are held back here,
 * while other warnings pass.
 */
#include "game/core/hub/SystemMessages.h"

#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/rewards/RewardNotificationManager.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"

ENUM(GameMessageType, Info, Warning, Yellow)

// Null before there is a place for notices.
static Ptr<RewardNotificationManager> Notices() { return GameUI::rewardNotificationManager(); }

// Takes a pointer to a member, so that callers can name a sound before the database is there. A
// missing database or sound means silence.
static void PlaySound(Ref<AudioData> AudioDatabase::*sound) {
    Ptr<AudioDatabase> audio = Database::Instance ? Database::Audio() : nullptr;
    if (audio && audio->*sound) (audio->*sound)->Play(nullptr);
}

// The callback travels with the message, so it isn't called when the message is dropped here.
void SystemMessages::AddMessage(const std::string& message, bool force, std::function<void()> onHide) {
    if (!force && !Tutorial::IsDone()) return;
    if (auto notices = Notices())
        notices->AddMessage(message, GameMessageType::Info, force, false, nullptr, std::move(onHide));
    PlaySound(&AudioDatabase::uiMessage);
}

void SystemMessages::AddWarningMessage(const std::string& message, bool force, bool dontIngoreDublicates,
                                       Ptr<SceneObject> fixedParent) {
    if (auto notices = Notices())
        notices->AddMessage(message, GameMessageType::Warning, force, dontIngoreDublicates, fixedParent);
    PlaySound(&AudioDatabase::uiMessageError);
}

// Always forced, and with the sound of a warning.
void SystemMessages::AddYellowMessage(const std::string& message) {
    if (auto notices = Notices()) notices->AddMessage(message, GameMessageType::Yellow, true);
    PlaySound(&AudioDatabase::uiMessageError);
}

void SystemMessages::AddNetworkWarning(const std::string& key) {
    if (Tutorial::IsDone()) AddWarningMessage(Words(key));
}

void SystemMessages::AddMessageFeatureNotAvailable() {
    if (auto notices = Notices()) notices->AddMessage(Words("feature_not_available"), GameMessageType::Info);
}

void SystemMessages::AddRewardMessage(const std::string& itemType, const std::string& itemId, int amount,
                                      const std::string& realItemId) {
    // Only zero is dropped for its amount; -3 would be passed on.
    if (amount == 0 || !Tutorial::IsDone()) return;
    if (auto notices = Notices()) notices->RegisterImmidiateNotification(itemType, itemId, amount, realItemId);
    PlaySound(&AudioDatabase::uiMessage);
}

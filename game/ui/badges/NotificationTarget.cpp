/*
 * Shows the registry's counts on the screen. A badge registers under its id and reads its count,
 * then Refresh settles the final amount and shows or hides it, with a tween that restarts itself
 * while it is shown. Templates get their badges from a short form that is expanded into a child
 * node. A second component pulses without a count and is switched by a stored setting.
 */
#include "game/ui/badges/NotificationTarget.h"

#include "engine/files/Settings.h"
#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(NotificationTarget, NoActionRegister, DynamicRegister, isText, isSupportPluralNouns, textToFill, Id, extraCheck,
       excludeCase, ExcludeId, AnimForState, PluralNounsKey, SingularNounKey, notificationParent, notificationText,
       dontChangeTextSize)
FIELDS(NotificationEffect, disableKey)

// In templates: "badge": "Home/News" on a button or tab.
static void PutBadge(Json& node) {
    if (!node["badge"].IsText()) return;
    // The node is copied before it is changed, so the source it came from keeps its short form.
    node = node.Copy();
    static const Json usual = Json::Parse(R"({ "apart": true, "at": "top right", "offset": [14, 12], "size": 46,
        "parts": [ { "type": "NotificationTarget", "dontChangeTextSize": true } ],
        "stack": [ { "template": "ui/parts/Badge" } ] })");
    Json badge = usual.Copy(), children = node["children"];
    // A node without a name uses its button text: "Play" gives "PlayBadge".
    badge.Set("name", node["name"].Text(node["button"].Text()) + "Badge");
    badge["parts"][0].Set("Id", node["badge"]);
    node.Remove("badge");
    // The new list is put into the node first and filled afterwards, which works because both
    // refer to the same list.
    if (!children.IsList()) node.Set("children", children = Json::List());
    children.Add(badge);
}
AT_START { Templates::AddShortForm(PutBadge); };

static int CountOf(const std::string& id) {
    return NotificationRegistry::Instance ? NotificationRegistry::Instance->NotificationLibrary.Get(id, 0) : 0;
}

// ---- What it shows -------------------------------------------------------------------------------------------------

static bool IsSilentInTutorial(const std::string& id) {
    return !Tutorial::IsDone() && Tutorial::Instance()->tutorialSkipNotifs.Contains(id);
}

void NotificationTarget::Refresh(int amount) {
    if (!Velmo::Game::Instance) return;
    if (IsSilentInTutorial(Id)) amount = 0;
    // Kept before the check below, so a change of language can run Refresh again from the same
    // number.
    this->amount = amount;
    // While daily quests are locked, the amount is worked out anew from two counts: 5 less an
    // excluded 2 shows 3, and 2 less 3 stops at 0 and hides the badge.
    if (amount > 0 && extraCheck && excludeCase == "DailyQuestUnlock" && !Player::DailyQuestsUnlocked())
        amount = std::max(CountOf(Id) - CountOf(ExcludeId), 0);
    amount > 0 ? Show(amount) : Hide();
    if (AnimForState) AnimForState->SetBool("CanRepeat", IsNotifActive());
}

// Fixed text wins over any count. Without nouns 150 is shown as it is; with them it becomes "99+"
// and the plural, while 1 takes the singular and 2 the plural.
std::string NotificationTarget::TextFor(int count) const {
    if (isText) return textToFill;
    if (!isSupportPluralNouns) return ToText(count);
    if (count >= 100) return Words(PluralNounsKey, "99+");
    return Words(count < 2 ? SingularNounKey : PluralNounsKey, count);
}

void NotificationTarget::Show(int count) {
    if (notificationParent) notificationParent->SetActive(true);
    if (notificationText) {
        notificationText->SetText(TextFor(count));
        if (!dontChangeTextSize) notificationText->SetSize(isText && textToFill == "!" ? 28 : 22);
    }
    if (Object()->IsSelfActive()) LaunchEffect();
}

void NotificationTarget::Hide() {
    if (Object()->IsSelfActive()) Tweens::Cancel(Object());
    if (notificationParent) notificationParent->SetActive(false);
}

// It gives a little jump again and again.
void NotificationTarget::LaunchEffect() {
    // Cancelling and going back to scale 1 keeps a restart in mid-jump from running two tweens or
    // starting from a swollen size. The chain goes on until Hide or OnDisabled cancels it.
    Tweens::Cancel(Object());
    Object()->SetLocalScale(1);
    Tweens::Scale(Object(), 1.15f, 0.25f).Delay(1).Easing(engine::Ease::Punch).Unscaled().OnComplete([this] {
        LaunchEffect();
    });
}

// ---- Where its count comes from ------------------------------------------------------------------------------------

void NotificationTarget::CheckForNotifsIfHas() { Refresh(NoActionRegister ? 1 : CountOf(Id)); }

void NotificationTarget::RegisterWithId(const std::string& id) {
    // Ignored for a badge with a fixed id, which registers itself on its first frame.
    if (!DynamicRegister || id.empty()) return;
    Id = id;
    Register();
}

void NotificationTarget::Register() {
    if (NotificationRegistry::Instance) NotificationRegistry::Instance->RegisterElement(Id, this);
    CheckForNotifsIfHas();
}

void NotificationTarget::OnEnabled() { CheckForNotifsIfHas(); }
void NotificationTarget::OnFirstFrame() {
    if (!DynamicRegister && !Id.empty()) Register();
    LocalizationManager::OnLanguageChanged.AddOnce(this, &NotificationTarget::ShowInNewLanguage);
}
void NotificationTarget::ShowInNewLanguage() { Refresh(amount); }
void NotificationTarget::OnDisabled() { Tweens::Cancel(Object()); }

// ---- The pulse that can be switched off ----------------------------------------------------------------------------

void NotificationEffect::SetNotificationState(const std::string& key, bool state) {
    // The setting says "disabled", so the state is stored the other way round: true gives 0, false
    // gives 1. Effects that start later read it on their first frame.
    engine::Settings::SetInt(key, state ? 0 : 1);
    for (auto* effect : SceneObject::FindAll<NotificationEffect>())
        if (effect->disableKey == key) effect->Object()->SetActive(state);
}

void NotificationEffect::Pulse() {
    Tweens::Cancel(Object());
    Object()->SetLocalScale(1);
    Tweens::Scale(Object(), 1.25f, 0.15f)
        .Delay(1)
        .Easing(engine::Ease::CircInOut)
        .Unscaled()
        .ThereAndBack(2)
        .OnComplete([this] { Pulse(); });
}

void NotificationEffect::OnEnabled() { Pulse(); }
void NotificationEffect::OnFirstFrame() {
    // An effect without a key has no setting to look up and stays on.
    if (!disableKey.empty() && engine::Settings::Int(disableKey) == 1) Object()->SetActive(false);
}
void NotificationEffect::OnDisabled() { Tweens::Cancel(Object()); }

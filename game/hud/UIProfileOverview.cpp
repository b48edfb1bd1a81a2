/*
 * Fills the player's profile card and opens the windows its buttons lead to. Refresh writes the
 * whole card from the current player, on the first frame and again when the language changes. A
 * new avatar or a finished account link arrives as an event and updates just its own part; both
 * events are heard only while the card is enabled. The social buttons are wired up once in
 * OnCreated and take their addresses from the configuration.
 */
#include "game/hud/UIProfileOverview.h"

#include "engine/platform/WebView.h"
#include "game/account/UIWindowFeedbackReview.h"
#include "game/account/UIWindowLanguages.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/account/UIWindowSocialSubscriptions.h"
#include "game/account/UIWindowUserName.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/ProfileRecords.h"
#include "game/net/Packets.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIWindowAvatars.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/selection/UILeague.h"
#include "game/worldentry/worlds/LandNFT.h"

// The names matter beyond the code: OpenLink turns them into lower-case keys for the configured
// links, so a renamed enumerator needs a renamed key.
ENUM(UIProfileOverview_SocialType, Discord, Facebook, Youtube, Twitter)
FIELDS(UIProfileOverview, profileEnableObj, avatar, avatarFrame, username, currentRank, bestRank, totalWarStars,
       troopsDonated, troopsReceived, attacksWon, defensesWon, rankPoints, HQLevel, btnFace, btcDiscord, btnTwitter,
       btnYoutube, allianceName, allianceTag, allianceRole, allianceRoleIcon, allianceActive, alliancePassive,
       linkToSocialObj, loginType, loginTypeBg, loggedInColor, loggedInColorBg, guestColor, guestColorBg, landOwner)
OPERATIONS(UIProfileOverview, JoinAlliance, AllianceInfo, Edit, ChangeAvatar, OpenLinkToSocial, OpenSocials,
           ChangeLanguage, GiveFeedback, OnBtnLandOwnerClicked)

static Ptr<AuthenLogic> Account() { return GameLogic::Instance()->AuthenLogic; }

// ---- Who the player is ----------------------------------------------------------------------------------------------

void UIProfileOverview::Refresh() {
    // The player and the rank must be there. The donations and the matchmaking record may be
    // missing, and their numbers are then shown as 0.
    auto& me = *Player::Current();
    ShowAvatar(me.avatar);
    AvatarManager::OnSetAvatarFrame(avatarFrame, me.avatarFrame, true);
    SetName(me.name);
    currentRank->InitByRank(me.rank->current);
    bestRank->InitByRank(me.rank->best);
    rankPoints->SetText(GameUtility::NumberToString(me.rank->current));
    totalWarStars->SetText(GameUtility::NumberToString(me.battle_stars));
    troopsDonated->SetText(GameUtility::NumberToString(me.unitDonations ? me.unitDonations->donated : 0));
    troopsReceived->SetText(GameUtility::NumberToString(me.unitDonations ? me.unitDonations->received : 0));
    // Once there is a matchmaking record, its attack and defense parts are taken as present.
    attacksWon->SetText(GameUtility::NumberToString(me.matchmaking ? me.matchmaking->attack->win : 0));
    defensesWon->SetText(GameUtility::NumberToString(me.matchmaking ? me.matchmaking->defense->win : 0));
    HQLevel->SetText(Player::HeadquarterLevel());
    ShowFamily();
    // The sign appears only when the land data is there and says that the player has land; missing
    // data hides it.
    GameUtility::SafeActive(landOwner, Account()->landNFT() && Account()->landNFT()->HasLandNFT());
    // Its texts are localized too, so they have to be written again when a language change brings
    // us here.
    OnSocialLinkChanged();
}
void UIProfileOverview::OnFirstFrame() {
    Refresh();
    LocalizationManager::OnLanguageChanged.AddOnce(this, &UIProfileOverview::Refresh);
    // Comes after Refresh, so the card is already filled when it moves in. Later refreshes don't
    // repeat the movement.
    SlideIn();
}
// Kept apart from Refresh because it also listens to AvatarChanged, which hands it the new id.
void UIProfileOverview::ShowAvatar(const std::string& id) { AvatarManager::OnSetAvatar(avatar, id); }
void UIProfileOverview::ShowFamily() {
    // Null both without a family and when the family's data isn't there; either way the card shows
    // its part for players without one.
    auto family = Player::hasFamily() ? Player::Family() : nullptr;
    allianceActive->SetActive(bool(family));
    alliancePassive->SetActive(!family);
    if (!family) return;
    // Looked up only after the check above, since a role means something only within a family.
    auto& role = Database::Family()->GetRoleAttributes(Player::getMyStatusInFamily());
    allianceName->SetText(family->name);
    allianceTag->SetText(family->tag);
    allianceRole->SetText(role.Name());
    allianceRole->SetColor(role.color);
    allianceRoleIcon->SetSprite(role.icon);
    allianceRoleIcon->SetColor(role.color);
}
void UIProfileOverview::SlideIn() {
    constexpr float Time = 0.35f;
    auto card = Object()->Rect();
    // The resting place is read before the card is moved. A call during the slide would take a
    // point on the way for it, and the card would end up there.
    float place = card->AnchoredPosition().x;
    // With a place of 40 and a width of 300 the card starts at 340 and moves back to 40.
    card->SetAnchoredX(place + card->Width());
    // Unscaled, so the card also arrives while the game's time stands still; the fade below has
    // the same length and easing and ends with it.
    Tweens::MoveAnchoredX(card, place, Time).Easing(engine::Ease::SineOut).Unscaled();
    auto group = Object()->Need<CanvasGroup>();
    group->SetAlpha(0);
    Tweens::Alpha(group, 1, Time).Easing(engine::Ease::SineOut).Unscaled();
}

// ---- The account ----------------------------------------------------------------------------------------------------

void UIProfileOverview::OnEnabled() {
    // The game instance must exist by the time the card is enabled; its player panel may be
    // missing, and profileEnableObj is then hidden.
    auto panel = Velmo::Game::Instance->PlayerUI();
    GameUtility::SafeActive(profileEnableObj, panel && panel->IsHero);
    // Plain Add, so each one needs its Remove in OnDisabled, or the next enabling would add the
    // handler again.
    AvatarManager::AvatarChanged.Add(this, &UIProfileOverview::ShowAvatar);
    Account()->OnLinkFinishedAction.Add(this, &UIProfileOverview::OnLinkFinished);
    // The link may have changed while the card was disabled and heard no event.
    OnSocialLinkChanged();
}
void UIProfileOverview::OnDisabled() {
    AvatarManager::AvatarChanged.Remove(this, &UIProfileOverview::ShowAvatar);
    Account()->OnLinkFinishedAction.Remove(this, &UIProfileOverview::OnLinkFinished);
}
void UIProfileOverview::OnLinkFinished(HandledNetworkResponse& answer) {
    // A failed attempt leaves the account as it was, so there is nothing to redraw.
    if (answer.IsSuccessfull) OnSocialLinkChanged();
}
void UIProfileOverview::OnSocialLinkChanged() {
    auto account = Account();
    bool isLinked = account->IsLinked;
    GameUtility::SafeActive(linkToSocialObj, !isLinked);
    loginType->SetColor(isLinked ? loggedInColor : guestColor);
    GameUtility::SafeImgColor(loginTypeBg, isLinked ? loggedInColorBg : guestColorBg);
    // The provider's name forms a key: "Facebook" gives "facebook_account", whose text goes beside
    // "linked_with". Each provider that can be linked needs such a key.
    loginType->SetText(isLinked ? Beside(Words("linked_with"), Words(ToLower(account->LinkedProvider) + "_account"))
                                : Words("guest_account"));
}

// ---- Its buttons ----------------------------------------------------------------------------------------------------

void UIProfileOverview::JoinAlliance() {
    // The windows are closed first; the other way round this would close the family's window
    // again.
    GameUI::CloseAllWindows();
    GameUI::Home()->OpenFamily();
}
void UIProfileOverview::AllianceInfo() {
    GameUI::CloseAllWindows();
    // Hands over the family as it is now, so it is meant for a player who has one.
    GameUI::GetWindow<UIWindowFamilyInfo>()->OpenWithData(Player::Family(), false);
}
void UIProfileOverview::Edit() { GameUI::OpenWindow<UIWindowUserName>(); }
void UIProfileOverview::ChangeAvatar() { GameUI::OpenWindow<UIWindowAvatars>(); }
void UIProfileOverview::OpenLinkToSocial() { GameUI::GetWindow<UIWindowLinkToSocial>()->Initialize(false); }
void UIProfileOverview::OnBtnLandOwnerClicked() {
    // The popup is placed from the middle of the landOwner object, which therefore has to exist.
    HoveringPopups::BasicInfoAlt()
        ->Init("", Words("land_owner_tooltip"))
        ->Open(HoveringPopups::MiddleOf(landOwner), PivotPosition::topLeft);
}
void UIProfileOverview::OpenSocials() { GameUI::OpenWindow<UIWindowSocialSubscriptions>(); }
void UIProfileOverview::ChangeLanguage() { GameUI::OpenWindow<UIWindowLanguages>(); }
void UIProfileOverview::GiveFeedback() { GameUI::OpenWindow<UIWindowFeedbackReview>(); }
void UIProfileOverview::OpenLink(UIProfileOverview_SocialType type) {
    // Twitter, for example, is looked up as "twitter".
    std::string address = ConfigurationContainer::Link(ToLower(ToText(type)));
    // A link that isn't configured leaves the button without effect.
    if (!address.empty()) engine::Browser::Open(address);
}
void UIProfileOverview::OnCreated() {
    // The type is captured by value because the click comes long after this call has ended. A
    // button that the layout doesn't have is passed over.
    auto lead = [this](Ptr<UIGameButton> button, SocialType type) {
        if (button) button->OnClicked.Add(this, [this, type] { OpenLink(type); });
    };
    lead(btnFace, SocialType::Facebook);
    lead(btcDiscord, SocialType::Discord);
    lead(btnTwitter, SocialType::Twitter);
    lead(btnYoutube, SocialType::Youtube);
}

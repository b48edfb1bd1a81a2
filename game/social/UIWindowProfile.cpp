/*
 * Shows a player's card: the player's own, with settings and achievements, or that of another,
 * handed in as server data. For another, SetUserData has to come before opening; for the player's
 * own, OwnProfile builds a record of the same type, so both take the same path. ShowPlayer puts
 * that record in shown_, from which the family, headquarters and hero parts read. The heroes stand
 * in a scene loaded apart, so ShowHero runs both on selection and when that scene is there. Ways
 * from the card to other windows can carry a callback that opens it again.
 */
#include "game/social/UIWindowProfile.h"

#include "engine/platform/Clipboard.h"
#include "game/account/Analytics.h"
#include "game/account/SettingsScreens.h"
#include "game/account/UIWindowUserName.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/alliance/UIWindowFamilyMemberTree.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/army/UIUnit.h"
#include "game/army/heroes/HeroGear.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/boot/GameLogic.h"
#include "game/boot/SystemController.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/BuildPlatform.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/jobs/UIWindowAchievements.h"
#include "game/events/tournament/BoardScene.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/ProfileRecords.h"
#include "game/market/SkinLogic.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIWindowAvatars.h"
#include "game/social/UIWindowLeagues.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/ui/widgets/UITabs.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIWindowProfile, BASE(UIWindow))
OPERATIONS(UIWindowProfile, UpdateProfileLikes, OnRefreshUserName, UpdateAvatar, RefreshSocialLinking)
FIELDS(UIProfileView, BASE(UIView), titleText, profileSection, settingsSection, achievementSection, tabs,
       _nativeAchievemants, userIdContent, userID, textUserName, textUserAttacksWon, textUserDefensesWon,
       textProfileLikes, iconAvatar, iconAvatarFrame, _buttonInviteToFamily, viewVisitUser, excludeInVisit, onlyInVisit,
       holderFamilyActive, holderFamilyJoin, holderFamilyJoin_Extra, viewNoFamilyUser, buttonFamilyJoin, textFamilyName,
       textFamilyPosition, textFamilyPower, familyFlag, _leagueBadge, _bestLeagueBadge, textStatsPower,
       textStatsHighestPower, textStatsVipLevel, textStatsTournamentStars, iconStatsVip, _buildingRender,
       textBuildingName, textBuildingLevel, templateForHero, _heroList, _iconWeapon, _iconTorsoArmor, _iconLegArmor,
       _capoRendererController)
OPERATIONS(UIProfileView, InviteToFamily, OnButtonChangeAvatar, OnButtonChangeUsername, OnJoinFamily, OnViewFamily,
           OnVisit, OnShowHQInfo, OnShowLeagues, OnCopyID, OpenNativeAchievementUI, OpenOverview)

static constexpr const char* HeroStage = "RodoVadavezuri";

// ---- The window

Ptr<UIWindowProfile> UIWindowProfile::SetUserData(const Json& data) {
    // The achievements come as pairs, so they are taken out of a copy before the rest is read, and
    // then set one by one: ["a", 3] becomes 3 under "a". The caller's data keeps them.
    Json profile = data.Copy();
    Json achievements = profile["achievements"];
    profile.Remove("achievements");  // a list of pairs
    GameLogic::Instance()->SkinLogic->SetDefenderEquippedItems(
        FromJson<List<Shared<EquippedItemData>>>(profile["costume"]));
    userData = New<UserProfileData>(FromJson<UserProfileData>(profile));
    for (auto& entry : achievements.Items()) userData->achievements.Set(entry[0].Text(), entry[1].Int());
    return this;
}
// Whoever opens the window again for the same visit must hand the data back first, as OnViewFamily
// does on its way back.
void UIWindowProfile::Close() {
    UIWindow::Close();
    userData = nullptr;
}
void UIWindowProfile::UpdateProfileLikes(int likes) {
    // Kept in a static, since OwnProfile builds a new record each time and takes the likes from
    // here.
    lastLikes = likes;
    Refresh();
}
void UIWindowProfile::RefreshSocialLinking() {
    if (auto shown = ViewInstance<UIProfileView>()) shown->settingsSection->SetSocialState();
}
void UIWindowProfile::Refresh() {
    if (auto shown = ViewInstance<UIProfileView>()) shown->ShowPlayer();
}

// ---- Who it is

// The player, as others see him.
static Shared<UserProfileData> OwnProfile() {
    // Heroes aren't filled in, so HeroOf finds nothing on the player's own card and ShowHero falls
    // back on the hero's own data.
    auto& me = *Player::Current();
    auto own = New<UserProfileData>();
    own->_id = me.id;
    own->tag = me.tag;
    own->name = me.name;
    own->avatar = me.avatar;
    own->avatarFrame = me.avatarFrame;
    own->baseLikes = UIWindowProfile::lastLikes;
    own->headquarterLevel = Player::HeadquarterLevel();
    // Replaced only when there is one, because ShowPlayer reads attack and defence wins without a
    // check.
    if (me.matchmaking) own->matchmaking = me.matchmaking;
    own->power->current = int(me.power->current);
    own->rank->current = Player::Rank();
    own->rank->best = Player::BestRank();
    own->vipSystem->level = Player::Vip()->vipLevel;
    own->VIP = Player::Vip()->hasPremium;
    // An empty squad _id is how ShowFamily tells that there is no family.
    if (!Player::hasFamily()) return own;
    auto& family = *Player::Family();
    own->squad->_id = family.id;
    own->squad->name = family.name;
    own->squad->flag = family.flag;
    own->squad->elo->current = family.elo->current;
    own->squad->role = Player::getMyStatusInFamily();
    return own;
}

bool UIProfileView::IsVisit() const { return controller->As<UIWindowProfile>()->IsVisit(); }

// Order matters here: the tab handler must be set before a tab is chosen, and ShowPlayer must fill
// shown_ before headquarters and heroes are drawn. ShowHeroes picks a hero before LoadStage runs,
// so the callback of the loaded scene already knows whom to show.
void UIProfileView::OnOpen() {
    UIView::OnOpen();
    tabs->OnTabChange = [this](int index) { OnToggleSection(index); };
    for (auto& part : excludeInVisit) part->SetActive(!IsVisit());
    for (auto& part : onlyInVisit) part->SetActive(IsVisit());
    viewVisitUser->SetActive(!SoloTournament::BoardScene::Instance);
    _nativeAchievemants->Object()->SetActive(BuildPlatform::Current() != BuildPlatform::BuildPlatformType::Default);
    tabs->SetActiveTabByIndex(IsVisit() ? 0 : 1);  // the way to the player's own is a cog
    ShowPlayer();
    ShowHeadquarters();
    ShowHeroes();
    LoadStage();
    LocalizationManager::OnLanguageChanged.Add(this, &UIProfileView::ShowInNewLanguage);  // a setting of this window
    GameplayAnalytics::LogUIOpen("Profile");
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_WINDOW_OPEN_PROFILE");
    if (IsVisit()) return;
    // The answer may come after this view has closed, so the callback captures nothing and looks
    // the window up. The likes are kept even then; Refresh just finds no view.
    auto liked = [](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull)
            GameUI::GetWindow<UIWindowProfile>()->UpdateProfileLikes(answer.responseObject["baseLikes"].Int());
    };
    Network::Ask("ViewProfile", {}, Free(liked), false);
}
// Role, building name and level were set as finished text, so they are written again. The hero
// cards and the selection stay.
void UIProfileView::ShowInNewLanguage() {
    ShowPlayer();
    ShowHeadquarters();
}
void UIProfileView::OnToggleSection(int section) {
    profileSection->SetActive(section == 0);
    settingsSection->Object()->SetActive(section == 1);
    achievementSection->SetActive(section == 2);
    if (IsVisit()) return;
    constexpr const char* titles[] = {"profile", "settings", "achievements"};
    titleText->SetKey(titles[Clamp(section, 0, 2)]);
}

void UIProfileView::ShowPlayer() {
    // On a visit this is the window's record itself; otherwise a new one is built on each call, so
    // changes to the player show after Refresh.
    shown_ = IsVisit() ? controller->As<UIWindowProfile>()->userData : OwnProfile();
    auto& player = *shown_;
    if (IsVisit()) titleText->SetText(engine::WithoutTags(player.name));
    userID->SetText("#" + player.tag);
    textUserName->SetText(player.name);
    AvatarManager::OnSetAvatar(iconAvatar, player.avatar);
    AvatarManager::OnSetAvatarFrame(iconAvatarFrame, player.avatarFrame, true);
    textStatsPower->SetText(GameUtility::NumberToString(player.power->current));
    textStatsVipLevel->SetText(player.vipSystem->level);
    Database::Sprites()->SetVipIcon(iconStatsVip, 0, player.VIP);
    textStatsTournamentStars->SetText(GameUtility::NumberToString(player.rank->current));
    textStatsHighestPower->SetText(GameUtility::NumberToString(player.rank->best));
    _leagueBadge->InitByRank(player.rank->current);
    _bestLeagueBadge->InitByRank(player.rank->best);
    textUserAttacksWon->SetText(GameUtility::NumberToString(player.matchmaking->attack->win));
    textUserDefensesWon->SetText(GameUtility::NumberToString(player.matchmaking->defense->win));
    textProfileLikes->SetText(player.baseLikes);
    ShowFamily();
}

// From the player's own card, to which the way back leads again.
static void LeaveCardFor(Ptr<UIWindow> next) {
    // The player's own card opens on the settings, so coming back chooses tab 0 again. Nothing is
    // captured: the window and its view are looked up when the callback runs.
    auto comeBack = [] {
        auto profile = GameUI::GetWindow<UIWindowProfile>();
        profile->Open();
        profile->ViewInstance<UIProfileView>()->tabs->SetActiveTabByIndex(0);
    };
    auto profile = GameUI::GetWindow<UIWindowProfile>();
    profile->GoTo(next, profile, {}, comeBack);
}

// ---- The family

// Why this player can't be invited; empty when nothing speaks against it.
static std::string InviteObjection(bool hasFamily) {
    // The first objection wins: the other player's family, then the lack of one to invite to, then
    // the lack of rights.
    if (hasFamily) return "error_user_is_in_family";
    if (!Player::hasFamily()) return "error_no_family";
    return AllianceRoles::canRespondToFamilyJoinRequests() ? "" : "error_rights1";
}
// With a family only holderFamilyActive shows; without one it is viewNoFamilyUser on a visit and
// holderFamilyJoin on the player's own card. Name, role and flag are left alone then, as there is
// nothing to fill them with.
void UIProfileView::ShowFamily() {
    auto& family = *shown_->squad;
    bool hasFamily = !family._id.empty();
    holderFamilyActive->SetActive(hasFamily);
    viewNoFamilyUser->SetActive(!hasFamily && IsVisit());
    holderFamilyJoin->SetActive(!hasFamily && !IsVisit());
    holderFamilyJoin_Extra->SetActive(!Player::Current()->familyRewardClaimed);
    Alliance::Allow(buttonFamilyJoin, Alliance::HideoutStands() ? "" : Words("alliance_hideout_broken"));
    // isInvited_ is checked first, because the other conditions still hold after an invitation and
    // would offer it again.
    std::string objection = isInvited_ ? "error_already_invited" : InviteObjection(hasFamily);
    Alliance::Allow(_buttonInviteToFamily, objection.empty() ? "" : Words(objection));
    if (!hasFamily) return;
    textFamilyName->SetText(family.name);
    textFamilyPower->SetText(GameUtility::NumberToString(family.elo->current));
    textFamilyPosition->SetText(FamilyDatabase::GetRoleName(family.role));
    textFamilyPosition->SetColor(Database::Colors()->GetFamilyRoleColor(family.role));
    UIFamilyFlag::ShowFamily(familyFlag, family.flag);
}
void UIProfileView::InviteToFamily() {
    Network::HandledRequest()->RequestInviteToSquad(shown_->_id, Words("got_invite_to_family", Player::GetFamilyName()),
                                                    Bound(this, &UIProfileView::OnInvited));
}
void UIProfileView::OnInvited(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    SystemMessages::AddMessage(Words("user_invited", engine::WithoutTags(shown_->name)));
    isInvited_ = true;
    ShowFamily();
}
void UIProfileView::OnViewFamily() {
    if (!IsVisit()) return LeaveCardFor(GameUI::GetWindow<UIWindowFamilyMemberTree>());
    // The callback holds the window and the record itself. UIWindowProfile::Close drops userData,
    // so comeBack puts the record back before Open; otherwise the card would have nobody to show.
    auto show = [profile = controller->As<UIWindowProfile>(), player = shown_](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        auto family = New<FamilyInfo>(answer.GetData<FamilyInfo>());
        auto card = GameUI::GetWindow<UIWindowFamilyBasicInfo>();
        auto comeBack = [profile, player] {
            profile->userData = player;
            profile->Open();
        };
        profile->GoTo(
            card, profile, [card, family] { card->OpenWithData(family); }, comeBack);
    };
    Network::HandledRequest()->RequestFamilyData(shown_->squad->_id, Bound(this, show));
}
void UIProfileView::OnJoinFamily() { LeaveCardFor(GameUI::GetWindow<UIWindowJoinFamily>()); }

// ---- What else can be done here

void UIProfileView::OnButtonChangeAvatar() {
    if (!IsVisit()) LeaveCardFor(GameUI::GetWindow<UIWindowAvatars>());
}
void UIProfileView::OnButtonChangeUsername() { controller->GoTo(GameUI::GetWindow<UIWindowUserName>(), controller); }
void UIProfileView::OnShowLeagues() {
    if (!IsVisit()) LeaveCardFor(GameUI::GetWindow<UIWindowLeagues>());
}
void UIProfileView::OnCopyID() {
    // The tag is copied without the # that ShowPlayer puts before it: #AB12 on screen gives AB12.
    engine::Clipboard::SetText(shown_->tag);
    SystemMessages::AddMessage(Words("copied"));
}
void UIProfileView::OnVisit() {
    // Taken out before the windows close, because shown_ belongs to this view.
    std::string id = shown_->_id;
    GameUI::CloseAllWindows();
    Managers::WorldLoader()->OnVisit(id, false, false);
}
void UIProfileView::OpenNativeAchievementUI() { StartRoutine(ReportAchievements()); }

static Ptr<BuildingData> Headquarters() {
    return Database::Buildings()->GetBuildingDataByType(BuildingType::VelmoHeadquarters);
}
void UIProfileView::ShowHeadquarters() {
    textBuildingName->SetText(Headquarters()->Name());
    textBuildingLevel->SetText(Words("profile_base_level", shown_->headquarterLevel));
    _buildingRender->SetOthers(IsVisit());
    _buildingRender->SetRenderType(BuildingType::None, ToText(HeadquartersId),
                                   Headquarters()->GetLevelData(shown_->headquarterLevel)->VisualLevel());
}
void UIProfileView::OnShowHQInfo() {
    HoveringPopups::BasicInfo()
        ->Init(Headquarters()->Name(), Headquarters()->Description())
        ->Open(HoveringPopups::Touch(), PivotPosition::center);
}

// ---- Heroes

Shared<UserProfileData_Hero> UIProfileView::HeroOf(int id) const {
    // Null means that the record doesn't list this hero.
    auto hero = shown_->heroes.Find([&](auto& each) { return each->id == id; });
    return hero ? *hero : nullptr;
}
void UIProfileView::ShowHeroes() {
    // Must be set before SelectFirstActive, which makes the first choice through it and so fills
    // _currentCharData.
    _heroList->OnSelectAction = [this](Ptr<UIGameButton> button) { OnSelect(button); };
    for (auto& hero : Database::Characters()->GetHeroList()) {
        auto known = HeroOf(hero->id());
        auto card = SceneObject::CopyOf(templateForHero, _heroList->Object());
        card->Object()->SetActive(true);
        // On a visit a hero counts as available if the profile lists it; on the player's own card
        // IsAvailableForUser decides.
        card->Get<UIUnitColelction>()->Init(hero, IsVisit() ? known != nullptr : hero->IsAvailableForUser(), known,
                                            !IsVisit());
        _heroList->AddItem(card);
    }
    _heroList->SelectFirstActive();
}
void UIProfileView::OnSelect(Ptr<UIGameButton> button) {
    _currentCharData = button->Get<UIUnitColelction>()->Data;
    ShowHero();
}

// The stage is a scene of its own. Nothing can be pressed until it is there.
void UIProfileView::LoadStage() {
    // A stage that is loaded already wasn't loaded by this view: ownsStage_ stays false and
    // OnClose leaves it alone.
    if (SceneLoader::SceneIsLoaded(HeroStage)) return;
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();
    ownsStage_ = true;
    SceneLoader::LoadScene(
        HeroStage,
        [view = Ref<UIProfileView>(this)] {
            if (auto wait = GameUI::ServerWait()) wait->EnableInput();
            // If the view closed during loading, its OnClose found no stage to unload, so it is
            // done here.
            view ? view->ShowHero() : SceneLoader::UnloadScene(HeroStage);
        },
        true);
}
void UIProfileView::ShowHero() {
    // Called when a hero is chosen and when the stage has loaded, in either order. Before the
    // choice nothing is drawn; before the stage only the gear icons are.
    if (!_currentCharData) return;
    auto show = [&](Ptr<Image> icon, CapoAttachmentType slot) {
        auto gear = Worn(slot);
        auto definition = gear ? gear->attachmentData() : nullptr;
        icon->SetSprite(definition ? definition->Icon() : nullptr);
        icon->Object()->SetActive(bool(definition));
    };
    show(_iconWeapon, CapoAttachmentType::WEAPON);
    show(_iconTorsoArmor, CapoAttachmentType::TORSO);
    show(_iconLegArmor, CapoAttachmentType::LEGS);
    auto stage = RodoVadavezuriManager::instance;
    if (!stage) return;
    stage->_cameraPositionForCapo.z = 0;  // in the middle of the picture
    auto known = HeroOf(_currentCharData->id());
    stage->InitCapo(known ? CharacterData::GetHeroUserInstanceInfo(*known) : _currentCharData->GetHeroInstanceInfo(),
                    false, true);
}

// The player's own card asks HeroGear; a visit builds the piece from the profile. There, null
// means an empty slot or a hero the profile doesn't list, and slots other than WEAPON and TORSO
// are read as legs.
Shared<AttachmentServerData> UIProfileView::Worn(CapoAttachmentType slot) const {
    if (!_currentCharData) return nullptr;
    if (!IsVisit()) return HeroGear::Worn(_currentCharData, slot);
    auto hero = HeroOf(_currentCharData->id());
    if (!hero) return nullptr;
    auto& piece = slot == CapoAttachmentType::WEAPON  ? *hero->weapon
                  : slot == CapoAttachmentType::TORSO ? *hero->torso
                                                      : *hero->legs;
    if (piece.id.empty()) return nullptr;
    // A level below 1 counts as 1: a piece sent with 0 is shown at level 1.
    auto gear =
        New<AttachmentServerData>(piece.id, std::max(piece.level, 1), piece.item, -1, List<int>(), ToText(slot));
    gear->subStats = piece.subStats;
    return gear;
}
// The index is used as a CapoAttachmentType value, so the buttons must pass the enum's numbers. An
// empty slot opens nothing.
void UIProfileView::OpenOverview(int indexOfItem) {
    auto gear = Worn(CapoAttachmentType(indexOfItem));
    if (gear) GameUI::GetWindow<UIWindowAttachmentOverview>()->Initialize(gear);
}

// A finger on the picture turns the hero, and it goes on a little.
void UIProfileView::OnFrame() {
    auto stage = RodoVadavezuriManager::instance;
    if (!stage || !stage->_currentCapo) return;
    Vector2 pixel = Input::PointerPosition();
    // As a part of the screen width the turn doesn't depend on resolution: 100 pixels of 1000 and
    // 200 of 2000 both give 0.1.
    float finger = pixel.x / Input::ScreenSize().x;
    bool begins = Input::PointerDown() && _capoRendererController->Object()->Rect()->ContainsScreenPoint(pixel);
    // A drag must begin on the picture but may leave it while held. The start equals the current
    // place, so the first difference is 0 and stops a turn still running out.
    if (begins) _previousInputPosition = finger;
    if (!Input::PointerHeld()) _previousInputPosition = {};
    // While held, a move from 0.50 to 0.45 gives 0.05 times _rotationSpeed. After release each
    // frame keeps three quarters: from 1 it drops under the limit of 0.01 on the 17th frame and
    // the turning stops.
    _cameraRotationInertia = _previousInputPosition ? (*_previousInputPosition - finger) * stage->_rotationSpeed
                                                    : _cameraRotationInertia * 0.75f;
    if (_previousInputPosition) _previousInputPosition = finger;
    if (std::abs(_cameraRotationInertia) > 0.01f) stage->OnUpdateRotationManual({0, _cameraRotationInertia, 0});
}
// Unloads the stage only if this view loaded it, and once, as exchange clears the mark. If the
// stage isn't there yet, the loading callback sees to it. Clear runs while the manager still
// exists, so before the unloading.
void UIProfileView::OnClose() {
    UIView::OnClose();
    if (!std::exchange(ownsStage_, false) || !RodoVadavezuriManager::instance) return;
    RodoVadavezuriManager::instance->Clear();
    SceneLoader::UnloadScene(HeroStage);
}

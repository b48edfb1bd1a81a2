/*
 * Shows a leaderboard with one tab for players and one for families, and loads each list when its
 * tab first needs it. Initialize stores two request callbacks, the titles and the first tab;
 * choosing a tab runs OnShowDataForCategory, which asks for a missing list and redraws. The answer
 * comes back through OnGetLeaderboardData, which stores it and redraws once more. The view keeps
 * no lists of its own from the server: ShowData reads the window's state each time.
 */
#include "game/events/kinds/UIWindowBigEventLeaderboard.h"

#include "game/alliance/FamilyFlag.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/social/AvatarManager.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(BigEventLeadersUserListItemMeta, name, avatarId, vipLevel, hasPremium)
FIELDS(BigEventLeadersUserListItem, foreignId, value, meta)
FIELDS(BigEventLeadersUsersList, type, items)
FIELDS(BigEventLeadersSquadListItemMeta, name, flag)
FIELDS(BigEventLeadersSquadListItem, foreignId, value, meta)
FIELDS(BigEventLeadersSquadList, type, items)
FIELDS(UIWindowBigEventLeaderboard, BASE(UIWindow))
FIELDS(UIBigEventLeaderboardView, BASE(UIView), MemberListParent, FamilyListParent, tabs, Title1, Title2,
       FamilyMemberListItem, nobody)
FIELDS(BigEventLeaderboardItem, textPosition, textUserName, resultValue, avatarContainer, iconAvatar, _rankGlow,
       familyFlag, _vipMinIcon, _vipValue)
OPERATIONS(BigEventLeaderboardItem, OnClickUser)

Ptr<UIWindowBigEventLeaderboard> UIWindowBigEventLeaderboard::Initialize(std::function<void()> getUsersData,
                                                                         std::function<void()> getAlliansesData,
                                                                         bool getUsers, const std::string& title1_1,
                                                                         const std::string& title1_2,
                                                                         const std::string& title2) {
    // The tab is kept as well: a repeated call before Close leaves lastActiveTab where the player
    // put it, whatever getUsers says.
    if (didInitialize) return this;
    didInitialize = true;
    actionToGetUsers = std::move(getUsersData);
    actionToGetAllianses = std::move(getAlliansesData);
    _title1_1 = title1_1;
    _title1_2 = title1_2;
    _title2 = title2;
    lastActiveTab = getUsers ? Players : Families;
    return this;
}

void UIWindowBigEventLeaderboard::AskForData() {
    bool families = lastActiveTab == Families;
    // A reference, so that setting it below changes the window's own flag for the chosen tab and
    // not a copy.
    bool& isRequesting = families ? isRequestingDataAlliance : isRequestingDataUsers;
    const auto& ask = families ? actionToGetAllianses : actionToGetUsers;
    // One request per tab at a time, and none once its list is there. After a failure the list is
    // null and the flag is down, so choosing the tab again asks again.
    if (isRequesting || !ask || (families ? bool(leaders.squads) : bool(leaders.users))) return;
    // Raised before the call, because an answer given while ask() is still running lowers it;
    // raised afterwards, it would stay up and block the tab.
    isRequesting = true;
    ask();
}
void UIWindowBigEventLeaderboard::OnGetLeaderboardData(const HandledNetworkResponse& response) {
    std::string type = response.responseObject["type"].Text();
    // The answer's own type decides where it goes, not the tab on show, since the player may have
    // switched tabs while waiting.
    if (type.empty() || type == "user") {
        isRequestingDataUsers = false;
        leaders.users = response.IsSuccessfull
                            ? New<BigEventLeadersUsersList>(response.GetData<BigEventLeadersUsersList>())
                            : nullptr;
    } else {
        isRequestingDataAlliance = false;
        leaders.squads = response.IsSuccessfull
                             ? New<BigEventLeadersSquadList>(response.GetData<BigEventLeadersSquadList>())
                             : nullptr;
    }
    // The stored state changes whether or not the window is open; only the warning is kept from a
    // player who has left.
    if (!response.IsSuccessfull && isOpen()) SystemMessages::AddWarningMessage(response.errorMessage());
    RefreshForChanges();
}
void UIWindowBigEventLeaderboard::OnShowDataForCategory(int category) {
    lastActiveTab = category;
    // The redraw follows at once without waiting for the answer, so titles and parents switch
    // immediately and the rows come with the later refresh.
    AskForData();
    RefreshForChanges();
}
void UIWindowBigEventLeaderboard::RefreshForChanges() {
    if (auto shown = isOpen() ? ViewInstance<UIBigEventLeaderboardView>() : nullptr) shown->ShowData();
}
void UIWindowBigEventLeaderboard::Close() {
    // Lowering didInitialize lets the next Initialize take new callbacks and titles, and lowering
    // the request flags lets it ask straight away.
    didInitialize = isRequestingDataUsers = isRequestingDataAlliance = false;
    leaders = {};  // the next event has others
    UIWindow::Close();
}

// ---- What it shows -------------------------------------------------------------------------------------------------

void UIBigEventLeaderboardView::OnOpen() {
    UIView::OnOpen();
    tabs->OnTabChange = [this](int tab) { As<UIWindowBigEventLeaderboard>(controller)->OnShowDataForCategory(tab); };
    // Selected after the handler is set, so a change raised by the selection already reaches the
    // window and requests the list.
    tabs->SetActiveTabByIndex(As<UIWindowBigEventLeaderboard>(controller)->lastActiveTab);
    ShowData();
}

// Fills one tab's rows from its list. Places are counted after the filter, so a dropped entry
// leaves no gap: of three entries whose second has no meta, the first and third are shown as 1 and
// 2.
template <class Item>
static void ShowRows(Ptr<BigEventLeaderboardItem> row, Ptr<SceneObject> parent, const List<Shared<Item>>& items,
                     List<Ref<BigEventLeaderboardItem>>& rows) {
    int position = 0;
    // Both versions of the row's Initialize read through meta without a check, so entries lacking
    // it must be gone before then.
    auto known = items.Where([](auto& item) { return !item->foreignId.empty() && item->meta; });
    GameUtility::ShowCachedViews(row, parent, known, rows, [&](Ptr<BigEventLeaderboardItem> row, auto& item) {
        row->Initialize(item, ++position);
    });
}
void UIBigEventLeaderboardView::ShowData() {
    auto& window = *As<UIWindowBigEventLeaderboard>(controller);
    bool families = window.lastActiveTab == UIWindowBigEventLeaderboard::Families;
    Title1->SetText(families ? window._title1_2 : window._title1_1);
    Title2->SetText(window._title2);
    MemberListParent->SetActive(!families);
    FamilyListParent->SetActive(families);
    const auto& [users, squads] = window.leaders;
    using Users = List<Shared<BigEventLeadersUserListItem>>;
    using Squads = List<Shared<BigEventLeadersSquadListItem>>;
    // A list that has not arrived is passed as an empty one, so ShowRows never has to deal with
    // null.
    if (families)
        ShowRows(FamilyMemberListItem, FamilyListParent, squads ? squads->items : Squads(), familyList);
    else
        ShowRows(FamilyMemberListItem, MemberListParent, users ? users->items : Users(), memberList);
    bool isKnown = families ? bool(squads) : bool(users);
    auto& rows = families ? familyList : memberList;
    // Needs an answer first, so a list still loading or failed is not taken for an empty one. Rows
    // are cached, so it is their active state that counts, not how many the list holds.
    nobody->SetActive(isKnown && !rows.Any([](auto& row) { return row->Object()->IsSelfActive(); }));
}

void BigEventLeaderboardItem::Initialize(const Shared<BigEventLeadersUserListItem>& d, int position) {
    // One of _d and _f is set and the other cleared, because OnClickUser uses them to tell a
    // player's row from a family's.
    _d = d;
    _f = nullptr;
    GameUtility::SafeActive(avatarContainer, true);
    GameUtility::SafeActive(familyFlag, false);
    AvatarManager::OnSetAvatar(iconAvatar, d->meta->avatarId);
    Database::Sprites()->SetVipIcon(_vipMinIcon, d->meta->vipLevel, d->meta->hasPremium);
    GameUtility::SafeText(_vipValue, ToText(d->meta->vipLevel));
    ShowPlace(d->meta->name, d->value, position);
}
void BigEventLeaderboardItem::Initialize(const Shared<BigEventLeadersSquadListItem>& f, int position) {
    _d = nullptr;
    _f = f;
    GameUtility::SafeActive(avatarContainer, false);
    GameUtility::SafeActive(familyFlag, true);
    GameUtility::SafeActive(_vipMinIcon, false);
    familyFlag->Show(f->meta->flag);
    ShowPlace(f->meta->name, f->value, position);
}
void BigEventLeaderboardItem::ShowPlace(const std::string& name, int value, int position) {
    Color color = Database::Colors()->GetRankColor(position);
    textPosition->SetText(Format("{0}.", position));
    textPosition->SetColor(color);
    // Places 1 to 3 glow and 4 onwards do not. The glow takes the place's colour at half opacity,
    // while the number has it in full.
    GameUtility::SafeActive(_rankGlow, position <= 3);
    GameUtility::SafeImgColor(_rankGlow, color.WithAlpha(0.5f));
    textUserName->SetText(name);
    resultValue->SetText(GameUtility::PowerToString(value, false));
}
void BigEventLeaderboardItem::OnClickUser() {
    auto popup = HoveringPopups::User();
    // The popup takes the player's id first and the family's id second; the one that does not
    // apply is left empty.
    if (_f)
        popup->Init("", _f->foreignId, _f->meta->name, true);
    else if (_d)
        popup->Init(_d->foreignId, "", _d->meta->name);
    popup->Open(HoveringPopups::Touch());
}

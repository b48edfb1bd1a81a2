/*
 * Runs the form that founds a family or edits the player's own, together with the on/off switch it
 * uses. Open picks the mode by whether the player has a family. Founding goes through checks, a
 * question about the price and a request, and is paid only once the server has agreed. Editing
 * compares the form with a snapshot taken at opening, so that changes by others aren't
 * overwritten, and then sends it. Both requests are built by Settings, which reads the controls
 * and the flag string in _flag.
 */
#include "game/alliance/UIWindowCreateFamily.h"

#include "engine/platform/Haptics.h"
#include "engine/text/TextLayout.h"
#include "game/account/UIWindowUserName.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupNewAliance.h"
#include "game/alliance/UIWindowFamilyFlag.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Families.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISwitch_Item, value, color)
FIELDS(UISwitch, knob, enabled, disabled, _label, State)
FIELDS(UIWindowCreateFamily, BASE(UIWindow))
OPERATIONS(UIWindowCreateFamily, OpenToCreate, OpenToEdit)
FIELDS(UIFamilyCreateView, BASE(UIView), titleText, SquadName, SquadDescription, familyTag, TrophiesToJoin, privacy,
       buttonCreate, buttonEdit, textCreateCost, tagLimit, descriptionLimit, hintPrivacyRect, hintTrophiesToJoinRect,
       avatar)
OPERATIONS(UIFamilyCreateView, OnButtonCreateFamily, OnButtonAcceptChanges, OnButtonEditCoatOfArms, ChangeAvatar,
           ShowRankPointsRequirementInfo, ShowJoinStatusInfo)

// ---- A switch ------------------------------------------------------------------------------------------------------

void UISwitch::OnCreated() { SetState(State); }
// Anchors and pivot move to the same side, so the offset is measured from that edge inwards. On
// gives anchor 1 and offset -8, off gives anchor 0 and offset 8: the same rim either way, whatever
// the width of the switch.
void UISwitch::SetState(bool state) {
    constexpr float rim = 8;
    State = state;
    Vector2 side{state ? 1.0f : 0.0f, 0.5f};
    knob->SetAnchors(side, side);
    knob->SetPivot(side);
    knob->SetAnchoredPosition({state ? -rim : rim, 4});
    auto& item = state ? enabled : disabled;
    // The plate is optional: without a panel on this object only the knob and the label change.
    if (auto plate = Get<engine::Panel>()) plate->SetFillColors(item.color);
    _label->SetKey("switch_" + item.value);
}
void UISwitch::OnPointerClick(PointerEvent&) {
    engine::Haptics::Play(engine::Haptic::Light);
    SetState(!State);
}

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowCreateFamily::Open() {
    if (isOpen()) return;  // the flag's editor leads back here
    // False keeps what was typed before, so a player without a family finds the text again.
    Player::hasFamily() ? OpenToEdit() : OpenToCreate(false);
}
void UIWindowCreateFamily::OpenToCreate(bool clear) {
    // The view is used right after this without a check, so the window has to be opened first.
    UIWindow::Open();
    ViewInstance<UIFamilyCreateView>()->OpenToCreate(clear);
}
void UIWindowCreateFamily::OpenToEdit() {
    UIWindow::Open();
    ViewInstance<UIFamilyCreateView>()->OpenToEdit();
}
void UIWindowCreateFamily::TakeFlag(const FamilyFlagData& flag) {
    // The editor hands over a structure, but the form keeps and sends the flag as a string.
    // Without a view the flag is dropped.
    if (auto shown = ViewInstance<UIFamilyCreateView>()) shown->ShowFlag(FamilyFlagUtil::ToString(flag));
}

void UIFamilyCreateView::OnOpen() {
    UIView::OnOpen();
    tagLimit->SetText(Words("alliance_tag_limit", Rules::FamilyTagMin, Rules::FamilyTagMax));
    descriptionLimit->SetText(Words("alliance_desciption_limit", Rules::FamilyTextMax));
    SquadName->SetLimit(Rules::FamilyNameMax);
    familyTag->SetLimit(Rules::FamilyTagMax);
    SquadDescription->changed.Add(this, &UIFamilyCreateView::OnValueChange);
    // An uploaded picture arrives as a string as well and takes the same way as a flag, so it
    // replaces _flag and is sent with the next request.
    AvatarManager::AllianceAvatarChanged.Add(this, &UIFamilyCreateView::ShowFlag);
    // Sets _flag before a mode is chosen; OpenToEdit relies on that when it takes its snapshot.
    ShowFlag(Player::hasFamily() ? Player::Family()->flag
                                 : FamilyFlagUtil::ToString(*Database::Family()->flagDatabase->GetDefaultFlag()));
}
// What is pasted may be longer.
void UIFamilyCreateView::OnValueChange(const std::string& text) {
    // Also ends the round if SetText raises the change again: the text that was cut below fits and
    // returns here.
    if (Length16(text) <= Rules::FamilyTextMax) return;
    SystemMessages::AddWarningMessage(Words("info_familyLongDesc", Rules::FamilyTextMax));
    SquadDescription->SetText(Cut16(std::string(text), 0, Rules::FamilyTextMax));
}
void UIFamilyCreateView::ShowFlag(const std::string& flag) {
    // Settings reads the flag from here, not from the picture, so both have to change together.
    _flag = flag;
    UIFamilyFlag::ShowFamily(avatar, flag);
}

static bool CanPay() { return CashManager::EnoughResources(Rules::FamilyPrice, ResourceType::Cash); }

void UIFamilyCreateView::ShowAs(bool isNew) {
    titleText->SetKey(isNew ? "w_createFamilyTitle_2" : "w_createFamilyTitleEdit");
    buttonCreate->Object()->SetActive(isNew);
    buttonEdit->Object()->SetActive(!isNew);
    // Name and tag are fixed once the family exists. Description, slider and switch stay open to
    // changes in both modes.
    for (auto& input : {SquadName, familyTag}) {
        input->SetReadOnly(!isNew);
        input->SetTextColor(Color::White.WithAlpha(isNew ? 1 : 0.39f));
    }
}
void UIFamilyCreateView::OpenToCreate(bool clear) {
    // Clearing leaves the flag alone, which OnOpen has already chosen.
    if (clear) ClearFields();
    // Lifts the lock that RequestCreateAlliance leaves in place after a success.
    _allowToCreate = true;
    ShowAs(true);
    // Only a hint that the money is short: the price is checked again at the click, which then
    // brings a warning.
    buttonCreate->SetAlpha(CanPay() ? 1 : 0.5f);
    textCreateCost->SetText(GameUtility::NumberToString(Rules::FamilyPrice));
}
void UIFamilyCreateView::OpenToEdit() {
    ShowAs(false);
    auto family = Player::Family();
    TrophiesToJoin->SetCurrentValue(family->min_power);
    SquadName->SetText(family->name);
    SquadDescription->SetText(family->description);
    familyTag->SetText(family->tag);
    privacy->SetState(family->IsOpen());
    // Has to come last. Taken before the fields are filled, it would hold old values, and TakeNews
    // would then take the family's own values for changes by the player. It reads the controls,
    // not the family, so a value that a control adjusts doesn't count as a change either.
    _before = Settings();
}
void UIFamilyCreateView::ClearFields() {
    for (auto& input : {SquadName, SquadDescription, familyTag}) input->SetText("");
    TrophiesToJoin->SetCurrentValue(0);
    privacy->SetState(true);
}

// ---- Founding ------------------------------------------------------------------------------------------------------

bool UIFamilyCreateView::IsValid() {
    // The cleaned name is written back before anything is checked, so what is checked, shown and
    // sent is the same text.
    SquadName->SetText(UIUsernameView::NameIn(*SquadName));
    const std::string &name = SquadName->Text(), &tag = familyTag->Text();
    // all_of is true for an empty text, hence the extra test; an empty tag is reported as having
    // wrong symbols, not as too short. The unsigned char matters because isalnum is undefined for
    // negative values, which bytes beyond ASCII can have.
    bool plain = !tag.empty() && std::all_of(tag.begin(), tag.end(), [](unsigned char c) { return isalnum(c); });
    // The order decides which notice the player gets, as only the first broken rule is told. A tag
    // that is both too short and has a dash in it is answered with the notice about symbols.
    struct {
        bool broken;
        const char* notice;
        int limit;
    } const rules[] = {
        {Length16(name) < Rules::FamilyNameMin, "info_familyShortName", Rules::FamilyNameMin},
        {Length16(name) > Rules::FamilyNameMax, "info_familyLongName", Rules::FamilyNameMax},
        {!plain, "info_familyTag_symbols", 0},
        {Length16(tag) < Rules::FamilyTagMin, "info_familyTagLength_short", Rules::FamilyTagMin},
        {Length16(tag) > Rules::FamilyTagMax, "info_familyTagLength", Rules::FamilyTagMax},
        {Length16(SquadDescription->Text()) > Rules::FamilyTextMax, "info_familyLongDesc", Rules::FamilyTextMax}};
    for (auto& rule : rules) {
        if (!rule.broken) continue;
        SystemMessages::AddMessage(Words(rule.notice, rule.limit));
        return false;
    }
    return true;
}

void UIFamilyCreateView::OnButtonCreateFamily() {
    // Stops a second request while one is under way, and also one from a player who has got a
    // family since the form was opened.
    if (!_allowToCreate || Player::hasFamily()) return;
    if (!CanPay())
        return SystemMessages::AddWarningMessage(
            Words("warning_resourcesNotEnough", CashManager::GetResourceName(ResourceType::Cash)));
    if (!IsValid()) return;
    // Tags typed into the name are taken out first, so the only markup around it in the question
    // is the colour set here.
    std::string name = "<color=#FFCF00>" + engine::WithoutTags(SquadName->Text()) + "</color>";
    // Both branches have to be of type void for the conditional to compile. A no does nothing, and
    // the form can be sent again.
    std::function<void(bool)> create = Bound(this, [this](bool yes) { yes ? RequestCreateAlliance() : void(); });
    // This only asks. The money is taken in OnFounded, after the server has said yes.
    CashManager::Agrees({.price = Rules::FamilyPrice,
                         .resource = ResourceType::Cash,
                         .title = Words("create_alliance"),
                         .text = Words("desc_create_alliance", name),
                         .yes = "create",
                         .kind = ValidationType::CreateAlliance},
                        create);
}

// Serves as the request for founding, the request for editing and the snapshot in _before, so a
// key added here reaches all three. An open family is type 1, any other 2. The tag is missing
// because only founding sends it.
Json UIFamilyCreateView::Settings() const {
    return Json::Object("power", TrophiesToJoin->CurrentValue(), "name", SquadName->Text(), "description",
                        SquadDescription->Text(), "type", privacy->State ? 1 : 2, "flag", _flag);
}
// It is there and paid for, whether or not the form is still open.
static void OnFounded(HandledNetworkResponse& answer) {
    // A refusal leaves before the payment, so a failed founding costs nothing here.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    CashManager::PayWithCash(Rules::FamilyPrice, ResourceType::Cash);
    Alliance::Enter(answer.responseObject);
    Managers::AllianceWars()->ResetTournamentDataToNull();
    // Whoever wants to join is new to the founder, also after a restart.
    auto player = Player::Current();
    // Only an empty value is replaced, so a mark that is already there stays.
    if (player->GetDynamicVariableValue(Alliance::LAST_JOIN_REQUEST).empty())
        player->SetDynamicVariableValue(Alliance::LAST_JOIN_REQUEST, "0");
}
void UIFamilyCreateView::RequestCreateAlliance() {
    // Locked before the request leaves. Only a failure unlocks it in the answer; after a success
    // it stays locked until the form is opened for founding again.
    _allowToCreate = false;
    Json fields = Settings();
    fields.Set("tag", ToUpper(familyTag->Text()));
    // Keeps a Ref to the view and tests it, because the answer may come when the view is gone.
    // OnFounded runs first in any case, since payment and membership don't depend on the form.
    auto founded = [view = Ref(this)](HandledNetworkResponse& answer) {
        OnFounded(answer);
        if (view) view->_allowToCreate = !answer.IsSuccessfull;
        if (!answer.IsSuccessfull) return;
        // If the form is in front, it gives way to the new family. Otherwise the family is opened
        // only in place of the popup, if that is open; a player who is busy elsewhere isn't
        // disturbed.
        if (view && view->IsCurrent()) return view->ShowFamily();
        auto question = GameUI::GetWindow<UIPopupNewAliance>();  // who has gone back to it has his answer
        if (!question->isOpen()) return;
        question->Close();
        GameUI::GetWindow<UIWindowFamilyInfo>()->OpenWithData(Player::Family(), false);
    };
    Network::HandledRequest()->RequestCreateSquad(New<DataPacket>(fields), Free(founded));
}
void UIFamilyCreateView::ShowFamily() {
    controller->Close();
    GameUI::GetWindow<UIWindowFamilyInfo>()->OpenWithData(Player::Family(), false);
}

// ---- Editing -------------------------------------------------------------------------------------------------------

// What another has changed since the form was opened stays, unless the player has changed it, too.
void UIFamilyCreateView::TakeNews() {
    auto family = Player::Family();
    // The present settings are captured once, so the fields set below don't affect the later
    // comparisons. Say the form opened with power 100 and another member has made it 300: a slider
    // still at 100 moves to 300, but one the player has moved to 200 stays there.
    auto isUntouched = [this, now = Settings()](const char* key) { return now[key].Write() == _before[key].Write(); };
    if (isUntouched("power")) TrophiesToJoin->SetCurrentValue(family->min_power);
    if (isUntouched("description")) SquadDescription->SetText(family->description);
    if (isUntouched("type")) privacy->SetState(family->IsOpen());
    if (isUntouched("flag")) _flag = family->flag;
}
void UIFamilyCreateView::OnButtonAcceptChanges() {
    // Has to run before Settings is read for the request, or old values would undo what others
    // have changed.
    TakeNews();
    Network::HandledRequest()->RequestEditFamilyData(New<DataPacket>(Settings()),
                                                     Bound(this, &UIFamilyCreateView::OnEditResponseFromServer));
}
void UIFamilyCreateView::OnEditResponseFromServer(HandledNetworkResponse& answer) {
    // After a refusal the form stays open with the player's entries.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    // The local family is updated by hand from the form, because ShowFamily draws from it.
    auto family = Player::Family();
    family->min_power = TrophiesToJoin->CurrentValue();
    family->description = SquadDescription->Text();
    family->type = privacy->State ? 1 : 2;
    family->flag = _flag;
    ShowFamily();
}

// ---- What else its buttons do --------------------------------------------------------------------------------------

void UIFamilyCreateView::OnButtonEditCoatOfArms() { GameUI::GetWindow<UIWindowFamilyFlag>()->Edit(_flag); }
// The result comes back through AllianceAvatarChanged, to which OnOpen has tied ShowFlag.
void UIFamilyCreateView::ChangeAvatar() { AvatarManager::UploadAllianceAvatar(); }

static void Explain(const char* text, Ptr<UIRect> beside) {
    Vector2 place = beside->ScreenPosition();
    HoveringPopups::BasicInfoAlt()->Init("", Words(text), 20)->Open({place.x, place.y, 0}, PivotPosition::bottom, true);
    HoveringPopups::instance->_arrows->SetArrowBackgroundLight(true);
}
void UIFamilyCreateView::ShowRankPointsRequirementInfo() { Explain("family_rank_points_info", hintTrophiesToJoinRect); }
void UIFamilyCreateView::ShowJoinStatusInfo() { Explain("family_join_state_info", hintPrivacyRect); }

/*
 * Places a panel with name, level and picture over whatever is selected, one panel for the
 * player's base and one for what stands outside it. Selection events fill a panel and fade it in,
 * deselection fades it out, and OnFrame moves it along with the camera in between. Both share the
 * template functions at the top, which need members of the same names in either class. In the
 * base, the selected object's own events also renew the texts or close the panel.
 */
#include "game/basescreens/selection/EnvironmentSelectionInfo.h"

#include "game/army/PowerLevelManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIGameAchievements.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/ui/badges/NotificationItem.h"
#include "game/ui/hud/OwnPictures.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizedText.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/BoosterEffect.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/defence/Barrier.h"
#include "game/world/objects/Obstacle.h"

FIELDS(EnvironmentSelectionInfo::Style, shield, background)
FIELDS(EnvironmentSelectionInfo, buttonParent, _parentRect, _buttonRect, _appearScaler, _appearMsgScaler, builderAmount,
       requiretParent, requiredText, requiredIcon, _textName, _textLevel, _lineObj, _imageLoaderBuilding,
       rectRebuildLayouts, lerpFromScale1, lerpFromScale2, lerpFrompositionOffset1, lerpFrompositionOffset2, minOffset,
       maxOffset)
FIELDS(EnvironmentOutSelectionInfo, buttonParent, _parentRect, _buttonRect, _appearScaler, _appearMsgScaler,
       builderAmount, requiretParent, requiredText, requiredIcon, _textName, _textLevel, _imageLoaderBuilding,
       _imageLoaderBuildingList, rectRebuildLayouts, lerpFromScale1, lerpFromScale2, lerpFrompositionOffset1,
       lerpFrompositionOffset2)

using Velmo::Environment;

// Channels run from 0 to 1, hence the division by 255. The second colour marks a plot that is
// still locked.
static const Color levelColor(78 / 255.0f, 236 / 255.0f, 1), lockedColor(235 / 255.0f, 85 / 255.0f, 85 / 255.0f);

static std::string LevelText(int level) { return Words("level_model", level); }

// ---- What both panels do alike

template <class Panel>
static void Appear(Panel& panel) {
    // Running tweens are cancelled first: the end of an unfinished Vanish would otherwise switch
    // the group off while it is appearing. Opacity restarts from 0, while the scale continues from
    // where it stands. BackOut goes slightly past the full size before it settles.
    auto group = panel._buttonRect->template Get<CanvasGroup>();
    auto scaler = panel._appearScaler->Object();
    Tweens::Cancel(scaler);
    Tweens::Cancel(group->Object());
    group->SetAlpha(0);
    Tweens::Alpha(group, 1, 0.25f);
    group->Object()->SetActive(true);
    Tweens::Scale(scaler, 1, 0.25f).Easing(engine::Ease::BackOut);
}
template <class Panel>
static void Vanish(Panel& panel, bool isInstant) {
    // Cancels the same two tweens as Appear, so a panel deselected while appearing doesn't get
    // pulled both ways.
    auto group = panel._buttonRect->template Get<CanvasGroup>();
    auto scaler = panel._appearScaler->Object();
    Tweens::Cancel(scaler);
    Tweens::Cancel(group->Object());
    // Sets at once the state in which the slow way ends: transparent, switched off and scaled to
    // 0.
    if (isInstant) {
        group->SetAlpha(0);
        group->Object()->SetActive(false);
        scaler->SetLocalScale(0);
        return;
    }
    // The group is switched off only after the fade, otherwise nothing of it would be seen.
    Tweens::Alpha(group, 0, 0.25f).OnComplete([group = Ref<CanvasGroup>(group)] { group->Object()->SetActive(false); });
    Tweens::Scale(scaler, 0, 0.25f).Easing(engine::Ease::BackIn);
}
template <class Panel>
static void RemoveNotices(Panel& panel) {
    if (!panel._appearMsgScaler) return;
    for (auto* notice : panel._appearMsgScaler->Object()->template GetAllBelow<NotificationItem>(true))
        notice->Object()->Destroy();
}
template <class Panel>
static void RebuildLayouts(Panel& panel) {
    for (auto& rect : panel.rectRebuildLayouts)
        if (rect) rect->Rebuild();
}
static float ZoomFraction() {
    // Gives 0 without a camera, which selects the first of each pair of scales and offsets.
    return SimpleCamera::Instance ? Clamp01(SimpleCamera::Instance->GetZoomPercentage()) : 0;
}
// How far what stands at the screen's upper edge reaches down: the resources, which a screen held upright shows below
// each other, and on the left the newcomers' event and those of the player's jobs that are seen.
static float ReachAt(float x, const UIRect& screen) {
    // HalfPlate is the room kept on either side of x, and Plate the extra distance below an
    // element.
    constexpr float Resources = 210, HalfPlate = 130, Plate = 110;
    auto home = GameUI::Home();
    if (!home || !home->gameAchievementButton->Object()->IsActive()) return Resources;
    float reach = Resources;
    // Local coordinates needn't start at the screen's corner, so the corner is subtracted wherever
    // a position is compared.
    Vector2 corner{screen.Area().x, screen.Area().y}, low, high;
    auto jobs = home->gameAchievementButton->listParent->Object()->Parent()->Rect();
    for (auto& shown : List<Ptr<UIRect>>{jobs, home->newPlayerEventButton->Object()->Rect(), home->rubyIcon}) {
        if (!shown->Object()->IsActive()) continue;
        // The elements have parents of their own, so their corners go through screen coordinates
        // to be comparable with this rectangle.
        screen.ScreenToLocal(shown->LocalToScreen(shown->Area().Min()), low);
        screen.ScreenToLocal(shown->LocalToScreen(shown->Area().Max()), high);
        // Tests whether the two overlap sideways. At x = 300 the plate covers 170 to 430, so an
        // element from 0 to 200 counts and one from 0 to 150 doesn't.
        bool isAbove = x + HalfPlate > low.x - corner.x && x - HalfPlate < high.x - corner.x;
        // The lowest element wins. On a screen 1920 high, one whose lower edge is at 1500 gives
        // 1920 - 1500 + 110 = 530, more than the 210 of the resources.
        if (isAbove) reach = std::max(reach, screen.Height() - (low.y - corner.y) + Plate);
    }
    return reach;
}
// Below all that; behind it only once what it names has left the screen.
static float Below(float reach, float height, float screen) {
    // With a screen of 1920 and a reach of 530, a height of 1000 stays, and 1700 is held at 1390.
    // At 2000 the point is above the screen, and 2000 - 530 = 1470 lets the panel slide up after
    // it without a jump, as both terms are equal at 1920.
    return std::max(std::min(height, screen - reach), height - reach);
}
// Over a point of the world, which the camera moves and scales.
template <class Panel>
static void PutOver(Panel& panel, const Vector3& point) {
    // The viewport position is a fraction of the screen, so it is multiplied by the parent's size:
    // 0.5 of a width of 1080 is 540.
    Vector3 seen = Velmo::Game::Instance->MainCamera()->WorldToViewport(point + panel.desiredOffsetPosition());
    Vector2 screen = panel._parentRect->Size();
    float x = seen.x * screen.x;
    panel._buttonRect->SetAnchoredPosition({x, Below(ReachAt(x, *panel._parentRect), seen.y * screen.y, screen.y)});
    panel.buttonParent->SetLocalScale(Lerp(panel.lerpFromScale1, panel.lerpFromScale2, ZoomFraction()));
}
template <class Panel>
static Vector2 OffsetByZoom(const Panel& panel) {
    return Lerp(panel.lerpFrompositionOffset1, panel.lerpFrompositionOffset2, ZoomFraction());
}
template <class Panel>
static Ptr<Label> ShownName(Panel& panel) {
    // Asking for the label also switches it on, which is why OnEnabled calls TextObj and ignores
    // the result.
    if (panel._textName) panel._textName->Object()->SetActive(true);
    return panel._textName;
}

// ---- The line below the name

static void ShowLevel(EnvironmentSelectionInfo& panel, bool isLevelShown, bool isLineShown) {
    GameUtility::SafeActive(panel._textLevel, isLevelShown);
    GameUtility::SafeActive(panel._lineObj, isLineShown);
}
// The requirement takes the place of the level and the line. White text means the player can
// afford it, red that they can't.
static void ShowRequirement(EnvironmentSelectionInfo& panel, const std::string& text, bool isMet, Ptr<Sprite> icon) {
    ShowLevel(panel, false, false);
    GameUtility::SafeActive(panel.requiretParent, true);
    GameUtility::SafeText(panel.requiredText, text);
    GameUtility::SafeTextColor(panel.requiredText, isMet ? Color::White : Color(1, 0, 0));
    GameUtility::SafeSprite(panel.requiredIcon, icon);
}
static void ShowRemoval(EnvironmentSelectionInfo& panel, const Obstacle& obstacle) {
    auto resource = obstacle.RemoveResource();
    int64_t price = obstacle.RemovePrice();
    ShowRequirement(panel, CashManager::GetCashString(double(price)), CashManager::EnoughResources(price, resource),
                    Database::Sprites()->GetResourceSprite(resource));
}
static void ShowRepair(EnvironmentSelectionInfo& panel, const FamilyHideout& hideout) {
    auto resource = hideout.buildingData->constructionResource();
    // The repair costs what level 1 costs to build, whatever level the hideout shows.
    int cost = hideout.buildingData->GetLevelData(1)->constructionCost;
    ShowRequirement(panel, CashManager::GetCashString(cost), CashManager::EnoughResources(cost, resource),
                    Database::Sprites()->GetResourceSprite(resource));
}
// Shows free builders out of all, such as 1/3. OnFrame calls it again in each frame while the
// amount is visible.
static void ShowBuilders(EnvironmentSelectionInfo& panel) {
    auto player = Player::Current();
    ShowLevel(panel, false, true);
    GameUtility::SafeActive(panel.builderAmount, true);
    GameUtility::SafeText(panel.builderAmount, Format("{0}/{1}", player->WorkersAvailable(), player->TotalWorkers()));
}
// A decorated plot appears under the name and level of its decoration, replacing the name set
// earlier. Any other plot says whether it is unlocked.
static void ShowPlot(EnvironmentSelectionInfo& panel, const LandPlot& plot) {
    if (plot.IsOccupied() && plot.LandDecoration()) {
        GameUtility::SafeText(panel._textName, plot.LandDecoration()->ReadableName());
        GameUtility::SafeText(panel._textLevel, LevelText(plot.LandDecorationLevel()));
        return;
    }
    GameUtility::SafeText(panel._textLevel, Words(plot.IsUnlocked() ? "unlocked" : "locked"));
    if (!plot.IsUnlocked()) GameUtility::SafeTextColor(panel._textLevel, lockedColor);
}
static void ShowDecoration(EnvironmentSelectionInfo& panel, const Environment& decoration) {
    if (decoration.decorationId.empty()) ShowLevel(panel, false, false);
    if (decoration.specID.empty() || !panel._textName) return;
    std::string title = Player::Current()->OnGetSpecialBuildingStr(decoration.specID);
    // The title goes on a second line below the name that is already there, so the name must have
    // been set anew before this runs.
    if (!title.empty()) panel._textName->SetText(Beside(panel._textName->Text(), title, "\n"));
}
// Adjusts the line below the name after OnEnvironmentSelected has set the usual look. The first
// case that fits wins, and what fits none, such as an ordinary building, keeps its level and line.
static void ShowKind(EnvironmentSelectionInfo& panel, Ptr<Environment> environment) {
    auto hideout = As<FamilyHideout>(environment);
    auto building = environment->GetBuilding();
    auto obstacle = As<Obstacle>(environment);
    bool isHut = building && building->buildingData->buildingType == BuildingType::VelmoEngineerHut;
    bool isWork = obstacle || isHut || (hideout && !hideout->IsRepaired());
    if (isWork && !BoosterEffect::CountsFor(*building))
        ShowLevel(panel, false, false);  // a neighbour's, for whom nobody here works
    else if (obstacle)
        ShowRemoval(panel, *obstacle);
    else if (environment->isDecor() || environment->isFlag())
        ShowDecoration(panel, *environment);
    else if (hideout && !hideout->IsRepaired())
        ShowRepair(panel, *hideout);
    else if (isHut)
        ShowBuilders(panel);
    else if (auto plot = As<LandPlot>(environment))
        ShowPlot(panel, *plot);
    else if (environment->isDock())
        ShowLevel(panel, false, false);
}
// The same test chooses both the type and the file name, so the two have to stay in step.
static void LoadPicture(UIImageLoader& loader, Ptr<Velmo::Building> building) {
    auto plot = As<LandPlot>(building);
    bool isDecorated = plot && plot->IsOccupied() && plot->LandDecoration();
    loader.SetType(isDecorated ? "market/mintIcon/decoration" : "buildings");
    loader.Load(isDecorated ? DecorationDatabase::GetImagePath(plot->LandDecoration()->id, plot->LandDecorationLevel())
                            : OwnPictures::NameOf(building));
}

// ---- The panel of the base

void EnvironmentSelectionInfo::OnEnvironmentSelected(Ptr<Environment> environment) {
    // The handler is removed from the previous object first. OnWindowClose may select the same
    // object again, which would otherwise register it twice.
    if (_environment) _environment->onEvent.RemoveListener(this, &EnvironmentSelectionInfo::OnEnvironmentEvent);
    _environment = environment;
    RefreshNameText();
    Appear(*this);
    ShowLevel(*this, true, true);
    environment->onEvent.AddListener(this, &EnvironmentSelectionInfo::OnEnvironmentEvent);
    GameUtility::SafeText(_textLevel, "");  // of what was selected before
    // Leaves the label alone for anything without a level, which is why it was emptied just
    // before.
    RefreshLevelText();
    // The usual colour has to be set before ShowKind, which may turn it red for a locked plot.
    GameUtility::SafeTextColor(_textLevel, levelColor);
    // These two may still be visible from the previous selection; ShowKind switches on the one it
    // needs.
    GameUtility::SafeActive(builderAmount, false);
    GameUtility::SafeActive(requiretParent, false);
    ShowKind(*this, environment);
    auto building = environment->GetBuilding();
    bool hasLevels = building && building->buildingData->RenderLevel();  // a new one gets its first when it is ready
    // A label left empty is hidden, unless the building does have levels and is only waiting for
    // its first.
    if (!hasLevels && _textLevel && _textLevel->Text().empty()) _textLevel->Object()->SetActive(false);
    if (building && _imageLoaderBuilding) LoadPicture(*_imageLoaderBuilding, building);
    DeactiveAnyMsg();
    // Comes last, since the layouts depend on which texts and parts are shown.
    RebuildLayouts(*this);
}
void EnvironmentSelectionInfo::OnEnvironmentDeselecting(Ptr<Environment> environment) { Deselect(false); }
// Selects the object again to bring the panel back, but not while something is being built.
void EnvironmentSelectionInfo::OnWindowClose() {
    if (Environment::IsSelected() && !WorldMoveHolder::IsBuilding()) OnEnvironmentSelected(Environment::selected());
}
void EnvironmentSelectionInfo::OnRefreshForce() {
    RefreshNameText();
    RefreshLevelText();
}
// Once _environment is null, OnFrame stops moving the panel, so it fades out where it was last
// placed.
void EnvironmentSelectionInfo::Deselect(bool isInstant) {
    if (_environment) _environment->onEvent.RemoveListener(this, &EnvironmentSelectionInfo::OnEnvironmentEvent);
    _environment = nullptr;
    Vanish(*this, isInstant);
}
// The first case that fits decides. A LocalizeValue below the object replaces the caption only if
// it is no dock, alliance war object or obstacle.
void EnvironmentSelectionInfo::RefreshNameText() {
    if (!_environment || !_textName) return;
    auto special = _environment->Object()->GetBelow<LocalizeValue>();
    if (_environment->isDock())
        _textName->SetText(_environment->Caption());
    else if (_environment->isAllianceWar())
        _textName->SetKey("aw_command_center");
    else if (_environment->IsObstacle())
        _textName->SetText(_environment->data()->Name());
    else
        _textName->SetText(special ? Words(special->textValue) : _environment->Caption());
}
// Returns whether there is a level to show. A building at level 0 gets an empty text and returns
// false.
bool EnvironmentSelectionInfo::RefreshLevelText() {
    auto building = _environment ? _environment->GetBuilding() : nullptr;
    if (!building || !building->buildingData->RenderLevel()) return false;
    if (!_textLevel) return true;
    _textLevel->SetText(building->level() > 0 ? LevelText(building->level()) : "");
    return building->level() > 0;
}
void EnvironmentSelectionInfo::DeactiveAnyMsg() { RemoveNotices(*this); }
void EnvironmentSelectionInfo::SetPosition(const Vector3& position) {
    PutOver(*this, position);
    Vector2 offset = OffsetByZoom(*this);
    // From the first offset upwards maxOffset applies; below it the height follows the zoom but
    // not under minOffset. With offsets from 100 to 40 and a minimum of 60, half the zoom gives
    // 70, and the full zoom gives 60 instead of 40.
    float height = offset.y >= lerpFrompositionOffset1.y ? maxOffset : std::max(offset.y, minOffset);
    _appearScaler->SetAnchoredPosition({offset.x, height});
}
Ptr<Label> EnvironmentSelectionInfo::TextObj() { return ShownName(*this); }
Vector3 EnvironmentSelectionInfo::desiredOffsetPosition() const {
    return _environment ? _environment->data()->infoOffset() : Vector3();
}
// Gives 0 for a hideout, 1 for resource buildings and the hut, 2 for walls and defences, and 3 for
// the rest and for null. The hideout is tested first, so it keeps 0 whatever else it counts as.
int EnvironmentSelectionInfo::GetStyleIndex(Ptr<Environment> env) {
    if (!env) return 3;
    if (As<FamilyHideout>(env)) return 0;
    auto building = env->GetBuilding();
    if (env->isResourceBuilding() ||
        (building && building->buildingData->buildingType == BuildingType::VelmoEngineerHut))
        return 1;
    return env->isWall() || env->isDefensiveBuilding() ? 2 : 3;
}
void EnvironmentSelectionInfo::OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    // The obstacle is gone, so the panel closes. Deselect removes this handler from the event that
    // is just being delivered.
    if (eventType == "OBSTACLE_REMOVE_FINISHED") Deselect(false);
    if (eventType == "BUILDING_UPGRADE_FINISHED" || eventType == "TROOPS_DONATED") OnRefreshForce();
}
void EnvironmentSelectionInfo::OnCreated() {
    Environment::onSelected.AddListener(this, &EnvironmentSelectionInfo::OnEnvironmentSelected);
    Environment::onDeselecting.AddListener(this, &EnvironmentSelectionInfo::OnEnvironmentDeselecting);
    // Without a selection the panel starts hidden and doesn't play the fade.
    Vanish(*this, true);
}
void EnvironmentSelectionInfo::OnEnabled() { TextObj(); }
void EnvironmentSelectionInfo::OnFrame() {
    if (!_environment || !Velmo::Game::Instance->MainCamera()) return;
    if (builderAmount && builderAmount->Object()->IsSelfActive()) ShowBuilders(*this);  // they finish meanwhile
    // With several objects selected the panel stands over their common point instead of over one
    // of them.
    if (WorldMoveHolder::IsMultipleSelection()) return SetPosition(WorldMoveHolder::MultipleSelectionVec());
    auto renderer = _environment->GetRenderer();  // land has none
    SetPosition((renderer ? renderer : _environment->Object())->Position());
}
void EnvironmentSelectionInfo::OnDestroyed() {
    Environment::onSelected.RemoveListener(this, &EnvironmentSelectionInfo::OnEnvironmentSelected);
    Environment::onDeselecting.RemoveListener(this, &EnvironmentSelectionInfo::OnEnvironmentDeselecting);
}

// ---- The panel of what stands outside

void EnvironmentOutSelectionInfo::OnEnvironmentSelected(const Shared<EnvironmentOutImportData>& environment) {
    // OnWindowClose passes whatever was last kept, which is null if nothing outside is selected.
    if (!environment) return;
    this->environment = environment;
    RefreshLevelText();
    // The name is looked up under the type's own name in lower case, so a new type needs a word
    // with that key.
    GameUtility::SafeText(_textName, Words(ToLower(ToText(environment->envType))));
    int kind = int(environment->envType);
    // A type beyond the end of the list leaves the picture unchanged instead of reading past it.
    if (kind < _imageLoaderBuildingList.Count())
        GameUtility::SafeSprite(_imageLoaderBuilding, _imageLoaderBuildingList[kind]);
    Appear(*this);
    DeactiveAnyMsg();
    // The label and the layouts are left to a zero delay and not handled within this call.
    Tweens::After(0, this, [this] {
        GameUtility::SafeActive(_textLevel, true);
        RebuildLayouts(*this);
    });
}
void EnvironmentOutSelectionInfo::OnEnvironmentDeselecting(const Shared<EnvironmentOutImportData>& environment) {
    Deselect(false);
}
// Selecting something in the base closes this panel, so the two don't stay open together.
void EnvironmentOutSelectionInfo::OnOtherSelected(Ptr<Environment>) { Deselect(false); }
void EnvironmentOutSelectionInfo::OnWindowClose() { OnEnvironmentSelected(environment); }
void EnvironmentOutSelectionInfo::OnRefreshForce() { RefreshLevelText(); }
void EnvironmentOutSelectionInfo::Deselect(bool isInstant) {
    // Keeping the object on an instant hide lets OnWindowClose show it again, and OnFrame goes on
    // placing the panel meanwhile.
    if (!isInstant) environment = nullptr;  // a window only covers it
    Vanish(*this, isInstant);
}
bool EnvironmentOutSelectionInfo::RefreshLevelText() {
    GameUtility::SafeText(_textLevel, Words("coming_soon"));
    return true;
}
void EnvironmentOutSelectionInfo::DeactiveAnyMsg() { RemoveNotices(*this); }
void EnvironmentOutSelectionInfo::SetPosition(const Vector3& position) {
    PutOver(*this, position);
    // The offset is added after PutOver has kept the panel below the upper elements, so it isn't
    // subject to that limit. PutOver sets the position anew each time, so offsets don't add up.
    _buttonRect->SetAnchoredPosition(_buttonRect->AnchoredPosition() + OffsetByZoom(*this));
}
Ptr<Label> EnvironmentOutSelectionInfo::TextObj() { return ShownName(*this); }
void EnvironmentOutSelectionInfo::OnCreated() {
    Velmo::EnvironmentOut::onSelected.AddListener(this, &EnvironmentOutSelectionInfo::OnEnvironmentSelected);
    Velmo::EnvironmentOut::onDeselecting.AddListener(this, &EnvironmentOutSelectionInfo::OnEnvironmentDeselecting);
    Environment::onSelected.AddListener(this, &EnvironmentOutSelectionInfo::OnOtherSelected);
    Vanish(*this, true);
}
void EnvironmentOutSelectionInfo::OnEnabled() { TextObj(); }
void EnvironmentOutSelectionInfo::OnFrame() {
    if (environment && Velmo::Game::Instance->MainCamera()) SetPosition(environment->position);
}
// Has to mirror the three registrations of OnCreated, as these events outlive the panel and would
// go on calling it.
void EnvironmentOutSelectionInfo::OnDestroyed() {
    Velmo::EnvironmentOut::onSelected.RemoveListener(this, &EnvironmentOutSelectionInfo::OnEnvironmentSelected);
    Velmo::EnvironmentOut::onDeselecting.RemoveListener(this, &EnvironmentOutSelectionInfo::OnEnvironmentDeselecting);
    Environment::onSelected.RemoveListener(this, &EnvironmentOutSelectionInfo::OnOtherSelected);
}

/*
 * Binds the objects on the district map to the player's campaign. SetupProgress is the way in: it
 * hands the nodes their missions, then sets numbers, stars, transparency and visibility, and last
 * the paths, which depend on the nodes at their ends. A node remembers its colour and alpha, so
 * that selecting or fading it can be undone. Clicks on nodes pass the tutorial before they reach
 * DistrictsWorld, which also receives the marker's attack.
 */
#include "game/worldentry/districts/MissionNode.h"

#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/player/Player.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/DistrictsWorld.h"
#include "game/worldentry/districts/MissionHelper.h"

FIELDS(MissionNodeReferences, Star1, Star2, Star3, nodeVisual, levelText, defenseLevelText, SelectionBack)
FIELDS(MissionNode, ShouldBeDefense, defaultTemplate, finalTemplate, defenseTemplate)
OPERATIONS(MissionNode, OnClickNode)
FIELDS(MissionNodeLink, pathRenderer, startNode, endNode)
FIELDS(MissionNodesHelper, nodes, MissionNodeLinks, nodesParent, nodeLinksParent, VisualNormal, VisualLastMission)
FIELDS(WorldMapSelector, btn, alternativeButton, alternativeButtonBtn, fadeGroup)
OPERATIONS(WorldMapSelector, OnAttack)
FIELDS(DistrictCloud, particles)
FIELDS(DistrictCloudCtrl, AllClouds)
FIELDS(DistrictGate)

static constexpr const char* FirstDistrict = "District 0";

static Color WithAlpha(Color color, float alpha) {
    color.a = alpha;
    return color;
}

// ---- A node --------------------------------------------------------------------------------------------------------

void MissionNode::Initialize(const std::string& district, int index, const Shared<DistrictAttackData>& aData, int t,
                             bool isLast) {
    districtId = district;
    missionIndex = index;
    attackData = aData;
    totalIndex = t;
    isFinal = isLast;
    // ActiveTemplate goes by this copy, so a defence shows its own look only from here on.
    isDefense = ShouldBeDefense;
    lastColor = Database::Colors()->DistrictsColors[DistrictLogic::GetDistrictIndexById(district)];
    if (district == FirstDistrict && t < 3) {  // the story points at them
        auto target = Object()->Need<TutorialTarget>();
        target->DynamicRegister = true;
        target->targetCamera = JobTargetCamera::district;
        // The id is built from the index, MapNode/0 to MapNode/2, and a change to it would break
        // whatever looks the target up by name.
        target->RegisterWithId("MapNode/" + ToText(t));
    }
    // Has to follow isFinal and isDefense, by which the look is chosen.
    SetTemplate();
}
void MissionNode::SetTemplate() {
    // Goes through the unused looks as well, so that a node set up again keeps no old look or
    // selection mark.
    for (auto& look : {defaultTemplate, finalTemplate, defenseTemplate}) {
        look->SelectionBack->SetActive(false);
        look->Object()->SetActive(look == ActiveTemplate());
    }
    if (isDefense)
        defenseTemplate->nodeVisual->SetColor(
            Database::Colors()->DistrictsColorsForUI[DistrictLogic::GetDistrictIndexById(districtId)]);
}
bool MissionNode::IsUnlocked() const { return !attackData->isLocked; }
void MissionNode::ToggleStars(bool state, bool forceToggleParent, bool parentEnabled) {
    auto look = ActiveTemplate();
    for (auto& star : {look->Star1, look->Star2, look->Star3}) {
        star->Object()->SetActive(state);
        // The parents stay as they are unless the caller forces them.
        if (forceToggleParent) star->Object()->Parent()->SetActive(parentEnabled);
    }
}

// `mark` is for what defences have in place of a number.
void MissionNode::Paint(const Color& color, const Color& mark) {
    auto look = ActiveTemplate();
    look->nodeVisual->SetColor(color);
    if (look->levelText) look->levelText->SetColor(color);
    if (look->defenseLevelText) {
        look->defenseLevelText->SetColor(mark);
        // A look with a defence label needs an image on the first child of its visual.
        look->nodeVisual->Object()->FirstChild()->Get<Image>()->SetColor(mark);
    }
    // An alpha of 0.5 leaves the group at 1; just 0 hides it.
    if (auto all = look->Get<CanvasGroup>()) all->SetAlpha(color.a > 0 ? 1 : 0);  // the parts that keep their colour
}
void MissionNode::ChangeAlpha(float value) {
    // A passing alpha isn't stored. After ChangeAlpha(0.2), a negative value brings back the 0.5
    // or 1 set by ToggleToTransparent.
    float alpha = value < 0 ? lastAlphaValue : value;
    Paint(WithAlpha(lastColor, alpha), WithAlpha(Color::White, alpha));
}
void MissionNode::ToggleToTransparent(bool isTransparent) {
    // Kept so that ToggleSelection(false) can restore this state.
    lastStateIsTransparent = isTransparent;
    lastAlphaValue = isTransparent ? 0.5f : 1;
    Color color = WithAlpha(lastColor, lastAlphaValue);
    Paint(color, ShouldBeDefense ? WithAlpha(Color::White, lastAlphaValue) : color);
}
void MissionNode::ToggleSelection(bool state) {
    ActiveTemplate()->SelectionBack->SetActive(state);
    if (!state) return ToggleToTransparent(lastStateIsTransparent);
    // A chosen attack turns white and opaque, even if locked; a defence keeps its colour and
    // alpha.
    Paint(ShouldBeDefense ? WithAlpha(lastColor, lastAlphaValue) : Color::White, Color::White);
    // Drawn after its siblings, so neighbours don't cover the chosen node.
    Object()->SetLastSibling();
}
void MissionNode::OnClickNode() {
    auto tutorial = Tutorial::Instance();
    // With no tutorial the click goes straight through.
    if (!tutorial || tutorial->CanPress("ClickNode")) DistrictsWorld::Instance->OnClickedNode(this);
}

// ---- A path --------------------------------------------------------------------------------------------------------

bool MissionNodeLink::IsValidForDistrictAnimation(const std::string& districtId) const {
    // A path belongs to the district it ends in. Paths in the first district also wait until its
    // opening mission is won.
    if (!endNode || endNode->districtId != districtId) return false;
    return districtId != FirstDistrict || MissionHelper::IsOpeningMissionWon(0);
}
void MissionNodeLink::ToggleNodeTransparecy(bool isTransparent, int districtIndex) {
    auto materials = Database::Materials();
    // Defence paths share one pair of materials, so districtIndex matters just for attack paths.
    // The end node must be set.
    if (endNode->ShouldBeDefense)
        pathRenderer->SetMaterial(isTransparent ? materials->WorldMapPathMaterialDefTransparent
                                                : materials->WorldMapPathMaterialDefNormal);
    else
        pathRenderer->SetMaterial((isTransparent ? materials->WorldMapPathMaterialTransparent
                                                 : materials->WorldMapPathMaterialNormal)[districtIndex]);
}

// ---- All of them ---------------------------------------------------------------------------------------------------

static Ptr<MissionNode> FindNode(const List<Ref<MissionNode>>& nodes, bool isDefense, int index) {
    for (auto& node : nodes)
        if (node->ShouldBeDefense == isDefense && index-- == 0) return node;
    return nullptr;
}
Ptr<MissionNode> MissionNodesHelper::GetAttackNodeObjectByTotalIndex(int index) const {
    return FindNode(nodes, false, index);
}
Ptr<MissionNode> MissionNodesHelper::GetDefenseNodeObjectByTotalIndex(int index) const {
    return FindNode(nodes, true, index);
}

void MissionNodesHelper::InitMissionNodes() {
    // Both counts run on across districts: after a first district with three attacks, the next one
    // starts at index 3.
    int attacks = 0, defenses = 0;
    for (auto& district : Player::DistrictData()->allDistrictData) {
        auto& missions = district->attackData;
        // The total advances in the loop header, so a mission skipped for want of a node still
        // uses up its index.
        for (int i = 0; i < missions.Count(); i++, attacks++) {
            auto node = GetAttackNodeObjectByTotalIndex(attacks);
            if (!node) {  // the campaign is longer than the map
                Log::Warning(Format("The map has no place for mission {0}", missions[i]->id));
                continue;
            }
            node->Initialize(district->id, i, missions[i], attacks, i == missions.Count() - 1);
            // Paints the node in its new colour, so it has to follow Initialize.
            node->ToggleSelection(false);
        }
        for (int i = 0; i < district->defenseData.Count(); i++, defenses++)
            if (auto node = GetDefenseNodeObjectByTotalIndex(defenses))
                node->Initialize(district->id, i, district->defenseData[i], defenses, false);
    }
}

static void ShowProgress(MissionNodesHelper& map, Ptr<MissionNode> node) {
    auto& mission = *node->attackData;
    bool isOpen = Player::DistrictData()->IsDistrictUnlocked(node->districtId);
    node->ToggleStars(!mission.isLocked, true, true);
    // A star needs its object active and its image enabled. With 2 stars in an open mission, the
    // third keeps its parent visible but its image off.
    for (int star = 1; star <= 3; star++) map.AssignMaterialToStar(node, star, mission.stars >= star);
    // In an open district a locked mission is half transparent; in a closed one the node is
    // hidden, so painting is skipped.
    if (isOpen) node->ToggleToTransparent(mission.isLocked);
    node->Object()->SetActive(isOpen);
}
static void ShowPath(MissionNodeLink& link) {
    if (!link.startNode || !link.endNode) return;
    auto campaign = Player::DistrictData();
    auto& start = *link.startNode;
    auto& end = *link.endNode;
    // A path to a defence appears as soon as the district it starts from is open, whatever the
    // state of the district it ends in.
    bool leadsOut = end.ShouldBeDefense && campaign->IsDistrictUnlocked(start.districtId);
    bool isHidden = end.districtId == FirstDistrict && !MissionHelper::IsOpeningMissionWon(0);
    bool shown = !isHidden && (leadsOut || campaign->IsDistrictUnlocked(end.districtId));
    link.Object()->SetActive(shown);
    if (shown)
        link.ToggleNodeTransparecy((end.isDefense ? start : end).attackData->isLocked,
                                   DistrictLogic::GetDistrictIndexById((leadsOut ? start : end).districtId));
}
void MissionNodesHelper::SetupProgress() {
    if (!Player::DistrictData()) return;
    // Comes before the loops, which read the missions, indexes and looks it assigns.
    InitMissionNodes();
    for (auto& node : nodes) {
        if (!node->attackData) {  // the campaign is shorter than the map
            node->Object()->SetActive(false);
            continue;
        }
        if (auto number = node->ActiveTemplate()->levelText) number->SetValue(node->totalIndex + 1);
        ShowProgress(*this, node);
    }
    // Paths come after the nodes, whose districts and missions they read.
    for (auto& link : MissionNodeLinks)
        if (link) ShowPath(*link);
}
void MissionNodesHelper::AssignMaterialToStar(Ptr<MissionNode> node, int star, bool state) {
    auto look = node->ActiveTemplate();
    const Ref<Image> stars[] = {look->Star1, look->Star2, look->Star3};
    // Other star numbers are ignored.
    if (star >= 1 && star <= 3) stars[star - 1]->SetEnabled(state);
}

// ---- For who edits the map -----------------------------------------------------------------------------------------

void MissionNodesHelper::GetMissionLinksAndAddComponentsIfHasNo() {
    // Cleared first, so running this twice doesn't list a path twice.
    MissionNodeLinks.Clear();
    for (auto* path : nodeLinksParent->Children()) MissionNodeLinks.Add(path->Need<MissionNodeLink>());
}
void MissionNodesHelper::RenameNodesEditMode() {
    // Numbers by place in the list, defences included, whereas SetupProgress counts each kind
    // separately.
    for (int i = 0; i < nodes.Count(); i++) {
        nodes[i]->Object()->name = Format("Mission:{0}", i + 1);
        if (auto number = nodes[i]->ActiveTemplate()->levelText) number->SetValue(i + 1);
    }
}

// ---- The marker ----------------------------------------------------------------------------------------------------

void WorldMapSelector::OnAttack() { DistrictsWorld::Instance->OnAttackSelectedMission(); }
void WorldMapSelector::FadeIn() {
    fadeGroup->SetAlpha(1);
    Object()->SetActive(true);
    alternativeButton->SetActive(false);
}
void WorldMapSelector::FadeOut() {
    fadeGroup->SetAlpha(0);
    Object()->SetActive(false);
}
void WorldMapSelector::SetPosition(const Vector3& pos) { Object()->SetPosition(pos); }
void WorldMapSelector::KeepOff(const List<Ref<MissionNode>>& nodes) {
    auto place = btn->Object()->Rect();
    auto hidesAny = [&](float height) {
        // Trying a height really moves the button, and the last height tried stays. If 190 is
        // free, the second test doesn't run; if just -135 is free, the button remains there; if
        // both hide a node, it goes back to 190.
        place->SetAnchoredY(height);
        return nodes.Any([&](auto& node) {
            return node->Object()->IsActive() &&
                   place->ContainsScreenPoint(node->ActiveTemplate()->Object()->Rect()->ScreenPosition());
        });
    };
    constexpr float Above = 190, Below = -135;
    if (hidesAny(Above) && hidesAny(Below)) place->SetAnchoredY(Above);
}
void WorldMapSelector::ToggleButtonAvailability(bool locked, Ptr<MissionNode> node) {
    bool leadsHome = node->totalIndex == 0 && node->attackData->stars > 0;
    // Defence is asked first, because the first defence has total index 0 too. The first attack,
    // once won, offers the way home instead of a battle.
    const char* key = node->ShouldBeDefense ? "districts_defend" : leadsHome ? "districts_home" : "battle";
    btn->mainText->SetText(Words(key));
    btn->SetInteractionState(!locked, 0.5f, locked ? Words("locked") : "", false);
}

// ---- Clouds and gates ----------------------------------------------------------------------------------------------

void DistrictCloud::ShowInstant() {
    for (auto& cloud : particles) {
        cloud->maximum = 55;
        cloud->simulationSpeed = 1;
        // Old particles are cleared after FadeOut's values are undone and before the cloud starts
        // anew.
        cloud->Stop(true, true);
        cloud->Play();
        cloud->Advance(cloud->lifetime.y);  // as if it had hung there for a while
    }
}
void DistrictCloud::FadeOut() {
    for (auto& cloud : particles) {
        cloud->maximum = 0;
        // What still hangs there runs out five times as fast; ShowInstant sets both values back.
        cloud->simulationSpeed = 5;
    }
}

void DistrictGate::Initialize(const Shared<DistrictData>& data, const Shared<DistrictData>& lastData) {
    dData = data;
    lData = lastData;
    SetState();
}
void DistrictGate::SetState() {
    // Shown just where a locked district follows one that isn't locked. With no district before it
    // the gate is hidden; with no data at all it stays as it was.
    if (dData)
        Object()->SetActive(dData->state == DistrictState::Locked && lData && lData->state != DistrictState::Locked);
}
void DistrictGate::RunUnlockAnimation() {
    // Has to be read before the tween starts, since Reset returns the gate to this place.
    originPosition = Object()->Child(0)->Position();
    Tweens::MoveLocalY(Object()->Child(0), -10, 5);
    Get<Animator>()->SetTrigger("Unlock");
}
void DistrictGate::OnFirstSeen() {
    // The children are found by position: 0 is the part that sinks, 2 holds the particles.
    // Reordering them breaks the gate.
    Object()->Child(2)->SetActive(true);
    Object()->Child(2)->Get<ParticleSystem>()->Play();
}
void DistrictGate::Reset() {
    // Cancelled first, or a running tween would move the gate away again.
    Tweens::Cancel(Object()->Child(0));
    Object()->Child(0)->SetPosition(originPosition);
}

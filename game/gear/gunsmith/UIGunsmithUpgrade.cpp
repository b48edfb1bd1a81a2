/*
 * Runs the panel for one gear piece: its stats, its next level, its recalibration and the switch
 * to dismantling. ToggleMode chooses between upgrading and dismantling, and within upgrading
 * ToggleActionPanel chooses between the price and the coins; index 0 is the upgrade side in both.
 * SetGearData takes the list's current piece and fills the panel from it, so the list has to be
 * set before it is called. An upgrade goes to the server, and the answer is written into the piece
 * before the panel is drawn again.
 */
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"

#include "engine/ui/Theme.h"
#include "game/account/Audio.h"
#include "game/army/heroes/UICapoAttachment.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/Recalibration.h"
#include "game/gear/gunsmith/UIDismantleModeInfo.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/ui/AttachmentRenderer.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/rules/Gear.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIGearUpgrade, _requiredMaterialIcon, _requiredMaterial, _requiredCash, _upgradeChance, _upgradeButton, _costs,
       _blockedText)
OPERATIONS(UIGearUpgrade, Upgrade)
FIELDS(UIGunsmithUpgrade, attachmentList, upgrade, dismantle, _gearUpgrade, gearCalibration, _mainStat, _secondStat,
       _mainStatUpgrade, _secondStatUpgrade, substats, _gearName, _gearLevel, _dismantleModeButton, recalibration,
       _upgradeGlow, _upgradeText, _gearRender)
OPERATIONS(UIGunsmithUpgrade, SetGearData, ToggleMode, ToggleActionPanel, CloseDismatleMode)

using Piece = AttachmentServerData;

// ---- The next level

static int Held(const Piece& piece) { return Player::Inventory()->GetItemCount(piece.RequiredUpgradeMaterial()); }
// Gives the first reason against an upgrade, or an empty text when there is none. The rules come
// before the material, so a piece at its limit doesn't ask for scraps. Missing oil isn't a reason
// here: Upgrade deals with it after the press.
static std::string ObstacleOf(const Piece& piece, const UpgradeRequirements& price) {
    std::string why = AttachmentManager::WhyNotUpgrade(piece);
    // This reason has its own text, because it names the level that the gunsmith needs.
    if (why == Rules::GunsmithTooLow) return Words("error_gunsmith5", piece.GetNeededGunsmithLevelForUpgrade());
    if (!why.empty()) return Words(why);
    return Held(piece) < price.upgradeScrapsAmount ? Words("error_resources6") : "";
}
// Holding 3 of 5 shows 3/5 in red; 5 of 5 takes the upgrade color.
static void ShowPrice(Ptr<Label> label, const std::string& text, bool enough) {
    auto colors = Database::Colors();
    GameUtility::SafeText(label, text);
    GameUtility::SafeTextColor(label, enough ? colors->upgradeColor() : colors->SorvikErrorRed);
}
void UIGearUpgrade::Init(const Shared<AttachmentServerData>& data) {
    // Set first, because ShowOil reads the price from it, and so does Upgrade later.
    Data = data;
    auto price = data->GetCraftingData();
    if (!price) return;
    _requiredMaterialIcon->SetSprite(Database::Sprites()->GetScrapIconByRarity(data->Rarity(), true));
    engine::Theme::Dress(_requiredMaterialIcon->Object()->Parent(), ToText(data->Rarity()));
    ShowPrice(_requiredMaterial, Format("{0}/{1}", Held(*data), price->upgradeScrapsAmount),
              Held(*data) >= price->upgradeScrapsAmount);
    ShowOil();
    _upgradeChance->SetText(Words("chance", price->ChanceLabel()));
    std::string obstacle = ObstacleOf(*data, *price);
    _costs->SetActive(!data->IsMaxLevel());
    // The button and the reason never show together: an empty obstacle brings the button, any
    // other text takes its place.
    _upgradeButton->Object()->SetActive(obstacle.empty());
    _blockedText->Object()->SetActive(!obstacle.empty());
    _blockedText->SetText(obstacle);
}
// The oil that an upgrade took goes after its answer.
void UIGearUpgrade::OnFirstFrame() {
    // Taking off the material doesn't update the oil, so this label follows the oil's own
    // container.
    if (Player::PrimaryWorld())
        CashManager::EnergyContainer()->onValueChanged.AddListener(this, &UIGearUpgrade::ShowOil);
}
void UIGearUpgrade::ShowOil() {
    // The listener can fire before a piece has been set, hence the check for Data.
    auto price = Data ? Data->GetCraftingData() : nullptr;
    if (price)
        ShowPrice(_requiredCash, GameUtility::ShortNumber(price->flowers),
                  CashManager::EnoughResources(price->flowers, ResourceType::Flowers));
}

// The window stays when its view is gone: the piece has its new level all the same. The oil goes by itself.
static void OnUpgraded(UIWindowGunsmith& gunsmith, Piece& piece, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    Json told = answer.responseObject;
    // Material and price are read before the level changes, so values of the new level can't slip
    // in. The result isn't looked at yet: a try that fails by chance costs the material, too.
    Player::Inventory()->UpdateItemAmountByID(piece.RequiredUpgradeMaterial(),
                                              -piece.GetCraftingData()->upgradeScrapsAmount);
    // Without a level in the answer the piece keeps the one it has.
    piece.level = told["level"].Int(piece.level);
    piece.needsRecalibration = told["needsRecalibration"].Bool();
    piece.rolls = told["rolls"].Int(piece.rolls);
    gunsmith.RefreshMaterials();
    // An answer can be successful as a request and still tell of a failed upgrade; this flag
    // separates the two.
    if (auto panel = gunsmith.upgradePanel()) panel->OnProcessUpgrade(told["result"].Text() == "upgrade");
}
void UIGearUpgrade::Upgrade() {
    auto gunsmith = GameUI::GetWindow<UIWindowGunsmith>();
    // Handed to the oil check as a way to start the whole method over, which then checks the price
    // again.
    std::function<void()> again = Bound(this, &UIGearUpgrade::Upgrade);
    if (!CashManager::Agrees({.price = Data->GetCraftingData()->flowers, .resource = ResourceType::Flowers}, again))
        return;
    RestAfterTaps(_upgradeButton->Object());  // one tap too many doesn't pay for the next level, too
    // The answer is applied to the piece of this press, even if the player has picked another one
    // by then.
    Network::HandledRequest()->RequestUpgradeAttachment(
        Data->id, false, Bound(gunsmith.Get(), [gunsmith, piece = Data](HandledNetworkResponse& answer) {
            OnUpgraded(*gunsmith, *piece, answer);
        }));
}

// ---- One piece

bool UIGunsmithUpgrade::IsDismantleMode() const { return dismantle->Object()->IsSelfActive(); }
bool UIGunsmithUpgrade::IsRecalibrateMode() const { return gearCalibration->Object()->IsSelfActive(); }

void UIGunsmithUpgrade::Init() {
    ToggleMode(0);
    UIWindowInventory::RunLesson("Window/Gunsmith");
}
void UIGunsmithUpgrade::SetGearData() {
    Data = attachmentList->CurrentData();
    // The list may have nothing to show, for example after the last piece was dismantled. The
    // panel then gives way to the notice, and nothing below may run without a piece.
    if (!Data) {
        Object()->SetActive(false);
        GameUI::GetWindow<UIWindowGunsmith>()->ViewInstance<UIGunsmithView>()->noContentPanel->SetActive(true);
        if (auto guide = VoduveRenderer::Instance) guide->PlayCharacter(0);
        return;
    }
    _gearName->SetText(Data->attachmentData()->Name());
    _gearLevel->SetText(Words("level_model", Data->level));
    std::string id = ToText(Data->attachmentId);
    // The picture is set up again just for another id; after an upgrade the id is the same and the
    // renderer stays as it is.
    if (_gearRender->id != id) _gearRender->SetId(id, Data->Type());
    bool hasSecond = Data->HasSecondStat();
    _mainStat->Init(Data, false, true);
    _secondStat->Init(Data, false, true);
    _secondStat->Object()->SetActive(hasSecond);
    for (auto& next : {_mainStatUpgrade, _secondStatUpgrade}) {
        // A preview shows if the next level brings more: from 10 to 12 it is there, from 10 to 10
        // it is hidden. The second one also needs the piece to have a second stat.
        next->Object()->SetActive(next->secondStat
                                      ? hasSecond && Data->SecondStatUpgradeValue() > Data->SecondStatValue()
                                      : Data->MainStatUpgradeValue() > Data->MainStatValue());
        next->Init(Data, true, true);
    }
    substats->Init(Data);
    // Needs at least one sub-stat, and at least one that isn't at its maximum; otherwise the
    // button is off and tells why.
    bool hasDraws = !Data->subStats.Empty() && !Data->AllSubstatsMaxedOut();
    recalibration->SetInteractionState(hasDraws, hasDraws ? 1 : 0.5f, Words("nothing_to_recalibrate"));
    // Choosing a piece leads back to the upgrade side, which also drops coins laid for the piece
    // before.
    ToggleActionPanel(0);
}
void UIGunsmithUpgrade::ToggleActionPanel(int index) {
    _gearUpgrade->Object()->SetActive(index == 0);
    gearCalibration->Object()->SetActive(index == 1);
    if (index == 0) {
        // Leaving recalibration forgets the laid coins and their outlines. They were never taken
        // off the inventory, so nothing has to be given back.
        RecalibrationData::Clear();
        return _gearUpgrade->Init(Data);
    }
    // Gives the sub-stats their keys with no coins on them, so each visit to this side starts
    // empty.
    RecalibrationData::Init(Data->subStats);
    gearCalibration->Refresh();
    UIWindowInventory::RunLesson("Window/Gunsmith/Recalibration");
}
void UIGunsmithUpgrade::OnAttachmentSelect(Ptr<UICapoAttachment> button) {
    auto piece = button->Data();
    // While dismantling, a tap marks the piece and leaves the panel's own piece alone.
    if (IsDismantleMode()) {
        dismantle->OnItemSelected(piece);
        return attachmentList->RefreshSelectedData();
    }
    // Before SetGearData, which asks the list for its current piece.
    attachmentList->OnItemSelect(piece);
    SetGearData();
}

void UIGunsmithUpgrade::OnProcessUpgrade(bool succeeded) {
    // Also needed after a failed try, since the material held has changed. It ends on the upgrade
    // side with the new price.
    SetGearData();
    attachmentList->RefreshSelectedData();
    if (auto sound = Database::Audio()->craftingCalibrateBig.Get()) sound->Play(-1);
    if (!succeeded) return SystemMessages::AddMessage(Words("gear_upgrade_failed"));
    if (auto shown = _gearRender->Renderer()) shown->GearUpgradeEffect();
    for (auto& group : {_upgradeGlow, _upgradeText}) {
        // A second upgrade can come while the last effect is running; without this the old fade
        // would go on and hide the new one early.
        Tweens::Cancel(group->Object());
        group->SetAlpha(1);
        group->Object()->SetLocalScale(Vector3::One * 0.4f);
        // Grows from 0.4 to full size in 0.3 seconds, stays until 0.9 and has faded out at 1.5.
        Tweens::Scale(group->Object(), 1, 0.3f).Easing(engine::Ease::BackOut);
        Tweens::Alpha(group, 0, 0.6f).Delay(0.9f);
    }
}

// ---- Dismantling

void UIGunsmithUpgrade::ToggleMode(int index) {
    // Turned down before anything is switched, so the mode stays as it was.
    if (index == 1 && !Player::GearDismantleUnlocked())
        return SystemMessages::AddWarningMessage(DismantleRewards::LockedReason());
    upgrade->SetActive(index == 0);
    // Before the list is set up, because IsDismantleMode and IsSelectedForDismantle go by this
    // object's active state.
    dismantle->Object()->SetActive(index == 1);
    _dismantleModeButton->SetInteractionState(index == 0, index == 0 ? 1 : 0.5f);
    if (index == 1) {
        // Starts with no marks, whatever was left from the last time.
        dismantle->Init();
        if (auto& sound = Database::Audio()->craftingDismantleButton) sound->Play(-1);
    }
    attachmentList->Init(false);
    // After the list's Init, so that the piece comes from the list as it is now. Dismantling has
    // no single piece to show.
    if (index == 0) SetGearData();
}
void UIGunsmithUpgrade::CloseDismatleMode() { ToggleMode(0); }

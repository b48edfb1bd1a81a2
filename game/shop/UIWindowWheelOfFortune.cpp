#include "game/shop/UIWindowWheelOfFortune.h"

#include "game/account/Audio.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/hud/HoveringInfos.h"
#include "game/render/ui/ObjectRenderer.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/objects/Environment.h"

FIELDS(UILootboxOpenView, BASE(UIView), _title, _chest, _prizeHolder, _buttonForceShowItem, _exits,
       _briefcaseRewardItem, _buttonCollect, _buttonOpenAnother, openAnotherCount, caseHelper)
OPERATIONS(UILootboxOpenView, ForceShowNextItem, RepeatLastAction)
FIELDS(CaseHelper, TapToOpenText, tutorialGroup)
FIELDS(BriefcaseOpenManager, BASE(BaseBehaviour), _camera, _content, _holder)
FIELDS(UIWindowWheelOfFortune, BASE(UIWindow))
FIELDS(UIBriefcaseRewardItem, BASE(ButtonItemBase), itemName)
OPERATIONS(UIBriefcaseRewardItem, OnClick)

// ---- The window

void UIWindowWheelOfFortune::Open(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                                  std::function<void()> repeatAction, std::function<void()> closeAction,
                                  const std::string& cameFrom) {
    for (auto& prize : prizeList) RewardItemUtility::Receive(prize, false);
    Open();
    _closeAction = std::move(closeAction);
    if (auto shown = ViewInstance<UILootboxOpenView>())
        shown->OpenBriefcaseDrop(chestID, prizeList, std::move(repeatAction), cameFrom);
}
void UIWindowWheelOfFortune::Close() {
    UIWindow::Close();
    if (auto closed = std::exchange(_closeAction, {})) closed();
}

// ---- The prizes

static Shared<CollectionItem> ItemOf(const ChestItem& prize) {
    auto known = Velmo::Game::Instance->CollectionManager->GetItemDataById(prize.item);
    if (!known) return nullptr;
    auto item = New<CollectionItem>(*known);
    item->attachmentUniqueServerID = prize.id;
    return item;
}
static void PlayFor(CollectionItemRarity rarity) {
    auto audio = Database::Audio();
    const Ref<AudioData> sounds[] = {audio->ChestCommon, audio->ChestRare, audio->ChestEpic, audio->ChestLegend};
    if (auto& sound = sounds[Clamp(int(rarity), 0, 3)]) sound->Play(-1);
}
void UILootboxOpenView::OpenBriefcaseDrop(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                                          std::function<void()> repeatAction, const std::string& cameFrom) {
    Velmo::Environment::Deselect(false);
    _repeatAction = std::move(repeatAction);
    auto chest = Database::Chests()->GetChestDataByID(chestID);
    _title->SetText(chest ? chest->Name() : LocalizationManager::GetLocalizedValue("congradulations"));
    auto stage = BriefcaseOpenManager::instance;
    _chest->SetTexture(stage->InitBriefcase(chestID));
    GameUtility::SafeActive(_chest, chest);

    for (auto& shown : std::exchange(_instantiatedRewards, {})) shown->Object()->Destroy();
    for (auto& prize : prizeList) {
        auto item = ItemOf(*prize);
        if (!item) continue;
        auto card = SceneObject::CopyOf(_briefcaseRewardItem, _prizeHolder);
        card->Object()->SetActive(true);
        card->Init(item, prize, true);
        card->Object()->SetLocalScale(0);
        _instantiatedRewards.Add(card);
    }
    bool isBought = cameFrom == "STORE";
    int left = cameFrom == "INVENTORY" ? Player::Inventory()->GetItemCount(chestID) : 0;
    _buttonOpenAnother->Object()->SetActive((left > 0 || isBought) && _repeatAction);
    openAnotherCount->SetText(isBought ? Format("{0} <sprite=\"resources\" name=\"gem\">", chest->Price())
                                       : Format("x{0}", left));
    _exits->SetActive(false);
    _buttonForceShowItem->SetActive(true);
    caseHelper->OnInitialize();
    constexpr float Pause = 0.4f;
    for (int i = 0; i < _instantiatedRewards.Count(); i++) {
        auto card = _instantiatedRewards[i];
        if (chest) stage->Jump(Pause * float(i + 1));
        Tweens::Scale(card->Object(), 1, 0.3f)
            .Delay(Pause * float(i + 1))
            .Easing(engine::Ease::BackOut)
            .OnStart([rarity = card->assignedData->rarity()] { PlayFor(rarity); });
    }
    Tweens::Cancel(this);
    Tweens::After(Pause * float(_instantiatedRewards.Count() + 1), this, [this] { ShowExits(); });
}
void UILootboxOpenView::ShowExits() {
    caseHelper->OnLastClick();
    _exits->SetActive(true);
    _buttonForceShowItem->SetActive(false);
}
void UILootboxOpenView::OnClose() {
    BriefcaseOpenManager::instance->Clear();
    UIView::OnClose();
}
void UILootboxOpenView::ForceShowNextItem() {
    for (auto& card : _instantiatedRewards) {
        Tweens::Cancel(card->Object());
        card->Object()->SetLocalScale(1);
    }
    Tweens::Cancel(this);
    ShowExits();
}
void UILootboxOpenView::RepeatLastAction() {
    if (_repeatAction) _repeatAction();
}

void UIBriefcaseRewardItem::Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem,
                                 bool showBorders) {
    _chestItem = chestItem;
    Initialize(item, chestItem->amount, chestItem->level);
    GameUtility::SafeText(itemName, item->GetName());
}
void UIBriefcaseRewardItem::OnClick() {
    if (assignedData->IsAttachment())
        return GameUI::GetWindow<UIWindowAttachmentOverview>()->Initialize(_chestItem, assignedData);
    HoveringPopups::BasicInfo()
        ->Init(assignedData->GetNameWithValue(), assignedData->GetDescription())
        ->Open(HoveringPopups::Touch());
}

// ---- The hint

void CaseHelper::OnInitialize() {
    ShouldShow = true;
    waitingTime = 1;
    Tweens::Cancel(tutorialGroup);
    Tweens::Cancel(TapToOpenText);
    tutorialGroup->SetAlpha(0);
}
void CaseHelper::OnLastClick() {
    ShouldShow = false;
    waitingTime = -1;
    Tweens::Cancel(tutorialGroup);
    Tweens::Fade(tutorialGroup, 0, 0.25f);
}
void CaseHelper::OnFrame() {
    if (!ShouldShow || waitingTime < 0 || (waitingTime -= Time::Delta()) > 0) return;
    waitingTime = -1;
    Tweens::Fade(tutorialGroup, 1, 0.5f);
    TapToOpenText->SetLocalScale(1);
    Tweens::Scale(TapToOpenText, 1.15f, 1).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}

// ---- The case on its stage

void BriefcaseOpenManager::OnCreated() {
    BaseBehaviour::OnCreated();
    instance = this;
}
Ptr<Texture> BriefcaseOpenManager::InitBriefcase(const std::string& briefcaseID) {
    Clear();
    auto chest = Database::Chests()->GetChestDataByID(briefcaseID);
    if (!chest) return nullptr;
    _case = engine::MakeModel(Format("chest_{0}", Clamp(int(chest->rarity), 0, 3) + 1), _holder);
    _holder->SetLocalPosition({0, 3, 0});
    Tweens::MoveLocal(_holder, {}, 0.5f).Easing(engine::Ease::BounceOut);
    _content->SetActive(true);
    ObjectRenderer::FilmInto(_camera, {640, 480}, true);
    return _camera->target;
}
void BriefcaseOpenManager::Jump(float delay) {
    Tweens::Scale(_holder, {1.1f, 0.85f, 1.1f}, 0.1f).Delay(delay - 0.1f);
    Tweens::Scale(_holder, {1, 1, 1}, 0.25f).Delay(delay).Easing(engine::Ease::BackOut);
}
void BriefcaseOpenManager::Clear() {
    Tweens::Cancel(_holder);
    ObjectRenderer::ClearMemory(_camera);
    if (_case) _case->Destroy();
    _content->SetActive(false);
}

/*
 * Takes in the contents of an opened chest and then presents them one after the other. Open hands
 * the prizes to the view, which builds a hidden card for each known item and starts the routine
 * PlaceItemsOnScreen. That routine opens the case on its stage, shows each prize large and lets it
 * fly to its card. ShowExits then offers the way out, or another chest. The stage with model and
 * camera belongs to BriefcaseOpenManager, reached through its instance, and must be cleared
 * between cases and on closing.
 */
#include "game/shop/UIWindowWheelOfFortune.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/ui/ObjectRenderer.h"
#include "game/shop/BriefcaseOpen.h"
#include "game/shop/CardInfos.h"
#include "game/shop/RewardItemUtility.h"
#include "game/ui/effects/WidgetEffects.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/objects/Environment.h"

FIELDS(UILootboxOpenView, BASE(UIView), _title, _chest, prizes, _prizeHolder, _buttonForceShowItem, _exits,
       _briefcaseRewardItem, _buttonCollect, _buttonOpenAnother, openAnotherCount, caseHelper, cardsHelper, cardInfos,
       pop_rarity_rect, pop_top_glow, pop_anim, pop_top_holder, pop_text_header, _lightningParticles)
OPERATIONS(UILootboxOpenView, ForceShowNextItem, RepeatLastAction)
FIELDS(CaseHelper, TapToOpenText, tutorialGroup)
FIELDS(BriefcaseOpenManager, BASE(BaseBehaviour), _camera, _content, _holder, opener)
FIELDS(UIWindowWheelOfFortune, BASE(UIWindow))
FIELDS(UIBriefcaseRewardItem, BASE(ButtonItemBase), itemName, arrow)
OPERATIONS(UIBriefcaseRewardItem, OnClick)

// ---- The window

void UIWindowWheelOfFortune::Open(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                                  std::function<void()> repeatAction, std::function<void()> closeAction,
                                  const std::string& cameFrom) {
    // Done before anything is shown, so the prizes do not depend on the player watching to the
    // end.
    for (auto& prize : prizeList) RewardItemUtility::Receive(prize, false);
    GameplayAnalytics::LogUIOpen("BriefcaseOpen");
    Open();
    _closeAction = std::move(closeAction);
    if (auto shown = ViewInstance<UILootboxOpenView>())
        shown->OpenBriefcaseDrop(chestID, prizeList, std::move(repeatAction), cameFrom);
}
void UIWindowWheelOfFortune::OpenOwned(const std::string& chestId, std::function<void()> opened,
                                       std::function<void()> back) {
    // On failure nothing changes, neither the count nor the caller's window. On success, opened
    // runs before the new window appears, so the caller can still close its own.
    auto show = [chestId, opened, back](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        auto chest = answer.GetData<JSON_ChestOpenInventory>();
        Player::Inventory()->UpdateItemAmountByID(chestId, -1);
        opened();
        // Without a repeat action and an origin, ShowExits offers no further chest and labels the
        // button as a claim.
        GameUI::GetWindow<UIWindowWheelOfFortune>()->Open(chest.chestId, chest.chestContent, {}, back, "");
    };
    Network::HandledRequest()->RequestUseInventoryItem(chestId, 1, Free(show));
}
void UIWindowWheelOfFortune::Close() {
    UIWindow::Close();
    // Emptied before the call, since the action may open this window again and set a new one,
    // which must survive.
    if (auto closed = std::exchange(_closeAction, {})) closed();
}

// ---- The prizes

static Shared<CollectionItem> ItemOf(const ChestItem& prize) {
    auto known = Managers::Collection()->GetItemDataById(prize.item);
    if (!known) return nullptr;
    // A copy, because the id written next belongs to this one prize and must not end up in the
    // shared definition.
    auto item = New<CollectionItem>(*known);
    item->attachmentUniqueServerID = prize.id;
    return item;
}
static void PlayFor(CollectionItemRarity rarity) {
    auto audio = Database::Audio();
    // The order must follow the rarity's number, which is used as the index. Rarities above 3 play
    // the last sound, and a sound that is not set is skipped.
    const Ref<AudioData> sounds[] = {audio->ChestCommon, audio->ChestRare, audio->ChestEpic, audio->ChestLegend};
    if (auto& sound = sounds[Clamp(int(rarity), 0, 3)]) sound->Play(-1);
}
void UILootboxOpenView::OpenBriefcaseDrop(const std::string& chestID, const List<Shared<ChestItem>>& prizeList,
                                          std::function<void()> repeatAction, const std::string& cameFrom) {
    Velmo::Environment::Deselect(false);
    _repeatAction = std::move(repeatAction);
    _lastChestId = chestID;
    _cameFrom = cameFrom;
    auto chest = Database::Chests()->GetChestDataByID(chestID);
    _title->SetText(chest ? chest->Name() : "");
    // An unknown chest gives no texture. Its picture is then hidden, and PlaceItemsOnScreen goes
    // straight to the prizes.
    _chest->SetTexture(BriefcaseOpenManager::instance->InitBriefcase(chestID));
    GameUtility::SafeActive(_chest, chest);
    MusicManager::StopCurrentBackgroundMusic(true);

    // The cards must exist before the routine starts, as it walks through them.
    CreateRewards(prizeList);
    _exits->SetActive(false);
    _buttonForceShowItem->SetActive(true);
    _lightningParticles->SetActive(false);
    pop_top_holder->SetAlpha(0);
    pop_top_glow->SetAlpha(0);
    _highestRarity = CollectionItemRarity::common;
    _forceShowItem = false;
    caseHelper->OnInitialize();
    // Another chest can be opened in the same view; two routines would fight over the one flying
    // prize.
    placing.Stop();
    placing = StartRoutine(PlaceItemsOnScreen());
    // Drops the timer of the chest before, which would otherwise show the exits too early.
    Tweens::Cancel(this);
    // The exits come after three seconds at the latest, even while prizes are still appearing.
    // Five prizes need 0.6 + 5 * 0.75 = 4.35 seconds without the case, so the timer is first; one
    // needs 1.35, so the routine is.
    Tweens::After(3, this, [this] { ShowExits(); });
}
static constexpr const char* FirstCase = "b4t2rchkazc0hgj";
void UILootboxOpenView::CreateRewards(const List<Shared<ChestItem>>& prizeList) {
    for (auto& card : std::exchange(_instantiatedRewards, {})) card->Object()->Destroy();
    for (auto& prize : prizeList) {
        auto item = ItemOf(*prize);
        // Items the collection does not know get no card, so there may be fewer cards than prizes.
        if (!item) continue;
        auto card = SceneObject::CopyOf(_briefcaseRewardItem, _prizeHolder);
        card->Object()->SetActive(true);
        card->Init(item, prize, true);
        // Invisible but already in place: the flying prize needs the card's position as its goal
        // before the card itself appears.
        card->Object()->SetLocalScale(0);
        _instantiatedRewards.Add(card);
    }
    // The count is that of the cards made, not of the prizes given.
    if (_lastChestId == FirstCase && _instantiatedRewards.Count() == 2)
        for (auto& card : _instantiatedRewards) {
            card->arrow->SetActive(true);
            Tweens::Scale(card->arrow, 1.25f, 0.5f).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
        }
    // One copy serves as the large prize for all cards and is kept for later chests.
    if (!shown) shown = SceneObject::CopyOf(_briefcaseRewardItem, pop_rarity_rect);
    shown->Object()->SetActive(false);
}

// ---- One after the other

Routine UILootboxOpenView::Pause(float seconds) {
    // Ends early once _forceShowItem is set. The flag is not cleared here, so the pauses that
    // follow are skipped too, until the caller clears it.
    for (float left = seconds; left > 0 && !_forceShowItem; left -= Time::Delta()) co_await NextFrame();
}
// Its best prize makes it tremble.
Routine UILootboxOpenView::OpenCase() {
    auto best = CollectionItemRarity::common;
    for (auto& card : _instantiatedRewards) best = std::max(best, card->assignedData->rarity());
    auto opener = BriefcaseOpenManager::instance->opener;
    // ChestType counts from 1 and the rarity from 0, so rarity 2 gives type 3. Without cards the
    // best stays common, which gives type 1.
    opener->OnTapBriefcase(ChestType(Clamp(int(best), 0, 3) + 1));
    co_await Pause(opener->timeTension);
    if (opener->timeTension > 0) opener->OnOpenBriefcase();
    // Otherwise the tap that cut the tension short would also skip the first prize.
    _forceShowItem = false;
}
Routine UILootboxOpenView::PlaceItemsOnScreen() {
    cardsHelper->HideFinger();
    cardInfos->Object()->SetActive(false);
    co_await Seconds(0.6f);  // the case falls in
    if (_chest->IsActive()) co_await OpenCase();
    _title->SetKey("congradulations");
    for (int i = 0; i < _instantiatedRewards.Count(); i++) {
        Reveal(*_instantiatedRewards[i]);
        co_await Pause(0.5f);
        cardInfos->Object()->SetActive(false);
        MovePrizeToPlace(*_instantiatedRewards[i]);
        co_await Pause(0.25f);
        // One tap skips both pauses of a prize, but the next prize gets its full time again.
        _forceShowItem = false;
        // The card appears as the flying prize vanishes, at the same place and size, so the change
        // is not seen.
        _instantiatedRewards[i]->Object()->SetLocalScale(1);
        shown->Object()->SetActive(false);
    }
    _buttonForceShowItem->SetActive(false);
    // The finger points at the first card until the player has tapped one;
    // UIBriefcaseRewardItem::OnClick ends the hint.
    if (!CardsHelper::IsKnown() && !_instantiatedRewards.Empty())
        cardsHelper->ShowFinger(_instantiatedRewards.First()->Object());
    ShowExits();
}
void UILootboxOpenView::Reveal(const UIBriefcaseRewardItem& card) {
    prizes->Reveal(card.Object()->Rect());
    BriefcaseOpenManager::instance->Jump();
    auto rarity = card.assignedData->rarity();
    PlayFor(rarity);
    if (rarity > CollectionItemRarity::common) Burst(rarity);
    auto prize = shown->Object();
    // The same object has just flown to the previous card, and a tween left over would pull it
    // away again.
    Tweens::Cancel(prize);
    prize->SetActive(true);
    shown->Init(card.assignedData, card._chestItem, true);
    cardInfos->Object()->SetActive(true);
    cardInfos->Show(*card.assignedData, card._chestItem->amount);
    prize->Rect()->SetAnchoredPosition({0, -120});
    prize->SetLocalScale(0);
    // It grows past its final size on purpose; MovePrizeToPlace brings it from 1.25 back to 1.
    Tweens::Scale(prize, 1.25f, 0.25f).Easing(engine::Ease::BackOut);
    Tweens::MoveAnchored(prize->Rect(), {}, 0.25f).Easing(engine::Ease::BackOut);
}
void UILootboxOpenView::Burst(CollectionItemRarity rarity) {
    Color color = Database::Colors()->GetRarityColor(rarity);
    pop_anim->Run(color, 0);
    Tweens::Cancel(pop_top_glow);
    pop_top_glow->SetColor(color);
    Tweens::Alpha(pop_top_glow, 0, 0.8f);
    // The heading is kept for a new best. With rare, epic and rare again, the first two change it
    // and the third gets only the coloured glow. OpenBriefcaseDrop sets the mark back to common
    // for each chest.
    if (rarity <= _highestRarity) return;
    _highestRarity = rarity;
    _title->SetText("");
    pop_text_header->SetKey("filter_rarity_" + ToText(rarity));
    pop_text_header->SetColor(color);
    pop_top_holder->SetAlpha(0);
    Tweens::Alpha(pop_top_holder, 1, 0.25f);
    if (rarity < CollectionItemRarity::epic) return;
    _lightningParticles->SetActive(true);
    Tweens::After(1, _lightningParticles, [light = _lightningParticles] { light->SetActive(false); });
}
void UILootboxOpenView::MovePrizeToPlace(const UIBriefcaseRewardItem& card) {
    auto prize = shown->Object();
    Tweens::Cancel(prize);
    // The flight takes as long as the second pause in PlaceItemsOnScreen; change both together, or
    // the card appears before the prize arrives.
    Tweens::Move(prize, card.Object()->Position(), 0.25f).Easing(engine::Ease::SineInOut);
    Tweens::Scale(prize, 1, 0.25f).Easing(engine::Ease::BackOut);
}

// ---- And then

void UILootboxOpenView::ShowExits() {
    // Called by the timer and at the end of the routine; whichever comes second does nothing.
    if (_exits->IsActive()) return;
    caseHelper->OnLastClick();
    _exits->SetActive(true);
    bool isBought = _cameFrom == "STORE";
    // Only chests from the inventory are counted. With 2 left, the buttons read back and x2; with
    // none left, the label is claim and the second button is hidden. A chest from the store shows
    // its price instead.
    int left = _cameFrom == "INVENTORY" ? Player::Inventory()->GetItemCount(_lastChestId) : 0;
    _buttonCollect->mainText->SetKey(isBought || left > 0 ? "back" : "claim");
    _buttonOpenAnother->Object()->SetActive((left > 0 || isBought) && _repeatAction);
    auto chest = Database::Chests()->GetChestDataByID(_lastChestId);
    openAnotherCount->SetText(isBought && chest ? Format("{0} <sprite=\"resources\" name=\"gem\">", chest->Price())
                                                : Format("x{0}", left));
}
void UILootboxOpenView::RepeatLastAction() {
    if (_repeatAction) _repeatAction();
}
void UILootboxOpenView::OnClose() {
    // The stage lives on outside this view, so its model and picture must be released here.
    BriefcaseOpenManager::instance->Clear();
    MusicManager::PlayHomeMusic();
    EventsManager::TellGame("BriefcaseClose");
    UIView::OnClose();
}

void UIBriefcaseRewardItem::Init(const Shared<CollectionItem>& item, const Shared<ChestItem>& chestItem,
                                 bool showBorders) {
    // Kept because Reveal takes the amount from it and OnClick hands it to the view for
    // attachments.
    _chestItem = chestItem;
    Initialize(item, chestItem->amount, chestItem->level);
    GameUtility::SafeText(itemName, item->GetNameWithValue());
}
void UIBriefcaseRewardItem::OnClick() {
    CardsHelper::Learn();
    if (auto view = Object()->GetAbove<UILootboxOpenView>()) view->cardsHelper->HideFinger();
    // Attachments need the chest's own entry as well as the item; everything else gets by with
    // name and description.
    if (assignedData->IsAttachment())
        return HoveringPopups::InventoryQuickView()
            ->Initialize(_chestItem, assignedData)
            ->Open(HoveringPopups::Touch());
    HoveringPopups::BasicInfo()
        ->Init(assignedData->GetNameWithValue(), assignedData->GetDescription())
        ->Open(HoveringPopups::Touch());
}

// ---- The hint

void CaseHelper::OnInitialize() {
    ShouldShow = true;
    // Counts down in OnFrame; a negative value means that it is not running.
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
    // The time is reduced only while the hint is wanted and the countdown runs. With 0.01 left and
    // a frame of 0.016 it falls below zero, and the hint appears in that frame.
    if (!ShouldShow || waitingTime < 0 || (waitingTime -= Time::Delta()) > 0) return;
    waitingTime = -1;
    Tweens::Fade(tutorialGroup, 1, 0.5f);
    TapToOpenText->SetLocalScale(1);
    Tweens::Scale(TapToOpenText, 1.15f, 1).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}

// ---- The case on its stage

void BriefcaseOpenManager::OnCreated() {
    BaseBehaviour::OnCreated();
    // The view reaches the stage through this pointer, so the object must have been created before
    // a chest is opened.
    instance = this;
}
Ptr<Texture> BriefcaseOpenManager::InitBriefcase(const std::string& briefcaseID) {
    // Removes the case before, as the holder and the camera are shared by all of them.
    Clear();
    auto chest = Database::Chests()->GetChestDataByID(briefcaseID);
    if (!chest) return nullptr;
    // The models are numbered from 1: rarity 0 uses chest_1, and rarity 3 or more uses chest_4.
    _case = engine::MakeModel(Format("chest_{0}", Clamp(int(chest->rarity), 0, 3) + 1), _holder);
    // The case starts 3 above its place and lands after half a second, within the 0.6 seconds the
    // routine waits.
    _holder->SetLocalPosition({0, 3, 0});
    Tweens::MoveLocal(_holder, {}, 0.5f).Easing(engine::Ease::BounceOut);
    _content->SetActive(true);
    ObjectRenderer::FilmInto(_camera, {640, 480}, true);
    return _camera->target;
}
void BriefcaseOpenManager::Jump() {
    // Pressed flat and wide first, then springing back, once for each prize revealed.
    _holder->SetLocalScale({1.1f, 0.85f, 1.1f});
    Tweens::Scale(_holder, {1, 1, 1}, 0.25f).Easing(engine::Ease::BackOut);
}
void BriefcaseOpenManager::Clear() {
    // A drop or jump still under way would otherwise go on moving the holder under the next case.
    Tweens::Cancel(_holder);
    opener->OnCompletedBriefcaseOpen();
    ObjectRenderer::ClearMemory(_camera);
    // Clear also runs before the first case, when there is no model yet.
    if (_case) _case->Destroy();
    _content->SetActive(false);
}

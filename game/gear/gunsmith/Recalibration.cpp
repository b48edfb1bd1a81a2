/*
 * Lets the player lay coins on the sub-stats of a gear piece and then draw those sub-stats anew.
 * The coins lie in one static map from sub-stat key to optional coin id, which the popup's buttons
 * change and the outlines, counts and request read. Laying a coin doesn't touch the inventory; the
 * coins are taken off when the answer arrives. That answer first changes the piece and then, if
 * the panel still shows the same piece, plays the effect on the rows.
 */
#include "game/gear/gunsmith/Recalibration.h"

#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(SubstatRecalibrationData, subStats)
FIELDS(UIGearCalibration, _recalibrationChances, _coins)
FIELDS(UIGearSubstats, _substats)
FIELDS(UIAddGunsmithCoin, _coinId, _available, _icon, _addButton, _removeButton, _content)
OPERATIONS(UIAddGunsmithCoin, Add, Remove)
FIELDS(UIGunsmithCoin, _coinId, _icon, _label)
OPERATIONS(UIGunsmithCoin, ShowInfo)

static Ptr<UIGunsmithUpgrade> Panel() { return GameUI::GetWindow<UIWindowGunsmith>()->upgradePanel(); }
static void Play(const Ref<AudioData>& sound) {
    if (sound) sound->Play(-1);
}
static int Held(int coinId) { return Player::Inventory()->GetItemCount(ToText(coinId)); }
// An id without a token in the database gives null, so the callers hand on an empty picture
// instead of failing.
static Ptr<Sprite> PictureOf(int coinId) {
    auto coin = Database::CollectionDatabase()->GetTokenByID(ToText(coinId));
    return coin ? coin->icon.Get() : nullptr;
}

// ---- Which coin lies on which sub-stat

static Map<std::string, std::optional<int>>& Coins() { return RecalibrationData::substatCoinPair; }

// A key without a coin means a free sub-stat, and a missing key means a sub-stat that isn't up for
// recalibration. Starting from an empty map drops the keys of the piece before.
void RecalibrationData::Init(const List<Shared<AttachmentServerData_SubStat>>& subStats) {
    Coins().Clear();
    for (auto& stat : subStats) Coins().Set(stat->key, {});
    RefreshView();
}
void RecalibrationData::AddCoin(const std::string& substatKey, int coinId) {
    // The sound is tied to a known sub-stat, but the coin is set either way.
    if (Coins().Contains(substatKey)) Play(Database::Audio()->craftingAdCoin);
    // Set replaces what was there, so a sub-stat holds one coin at most and the former coin counts
    // as free again.
    Coins().Set(substatKey, coinId);
    RefreshView();
}
void RecalibrationData::RemoveCoin(const std::string& substatKey) {
    if (!Coins().Contains(substatKey)) return;
    Play(Database::Audio()->craftingRemoveCoin);
    // The key stays with an empty value, so a later AddCoin still finds the sub-stat and plays its
    // sound.
    Coins().Set(substatKey, {});
    RefreshView();
}
int RecalibrationData::GetAmountAdded(int coinId) {
    int added = 0;
    // An empty optional never equals a number, so free sub-stats add nothing. With coins 7, 7 and
    // none on three sub-stats, coin 7 gives 2 and any other id gives 0.
    for (auto& [key, coin] : Coins()) added += coin == coinId;
    return added;
}
// Keeps the keys and doesn't redraw, unlike Clear; the caller has to refresh the outlines itself.
void RecalibrationData::ClearCoins() {
    for (auto& [key, coin] : Coins()) coin.reset();
}
void RecalibrationData::Clear() {
    Coins().Clear();
    RefreshView();
}
void RecalibrationData::RefreshView() {
    // The coins can change while the window has no upgrade panel, hence the check.
    if (auto panel = Panel()) panel->substats->RefreshOutlineState();
}

// ---- The coins of the popup

void UIAddGunsmithCoin::Init(const std::string& substatId) {
    // Kept for Add and Remove, which have no argument and so need Init to have run first.
    _substatId = substatId;
    // Coins already laid on sub-stats are still in the inventory, so both counts are needed. Held
    // 3 with 2 laid shows x1; held 2 with 2 laid shows x0 and turns the add button off.
    int held = Held(_coinId), added = RecalibrationData::GetAmountAdded(_coinId);
    // A coin of another kind on this sub-stat doesn't count as placed, so this one can still be
    // added and takes its place.
    bool placed = Coins().Get(substatId, {}) == _coinId;
    _icon->SetSprite(PictureOf(_coinId));
    _available->SetText(Format("x{0}", std::max(held - added, 0)));
    _addButton->SetActive(!placed);
    _removeButton->SetActive(placed);
    if (auto button = _addButton->Get<UIGameButton>())
        button->SetInteractionState(added < held, added < held ? 1 : 0.4f, Words("warning_notEnoughRes"));
}
void UIAddGunsmithCoin::Add() {
    RecalibrationData::AddCoin(_substatId, _coinId);
    // Laying a coin changes the free count and which button shows, so the popup is set up again
    // for the same sub-stat.
    HoveringPopups::GunsmithCoins()->Init(_substatId);
}
void UIAddGunsmithCoin::Remove() {
    RecalibrationData::RemoveCoin(_substatId);
    HoveringPopups::GunsmithCoins()->Init(_substatId);
}

// ---- Recalibration

void UIGearCalibration::Refresh() {
    // Never below zero: with maxRolls 10 and 4 rolls used 6 are left, with 12 used 0. Needs an
    // open panel that has a piece.
    int left = std::max(0, Database::Gear()->Substats()->config.maxRolls - Panel()->Data->rolls);
    _recalibrationChances->SetText(Words("recalibrations_left", left));
    for (auto& coin : _coins) coin->Init();
}

// The window stays when its view is gone: the piece has changed all the same.
static void OnRecalibrated(AttachmentServerData& piece, const List<int>& coins, HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    auto changed = answer.GetData<SubstatRecalibrationData>();
    // Without a number in the answer the old count is the fallback.
    piece.rolls = answer.responseObject["rolls"].Int(piece.rolls);
    // The list has one entry per covered sub-stat, so a coin laid on two of them is taken off
    // twice.
    for (int coin : coins) Player::Inventory()->UpdateItemAmountByID(ToText(coin), -1);
    // Has to come before ProcessRecalibrationData, which redraws the outlines from this map.
    RecalibrationData::ClearCoins();
    for (auto& stat : changed.subStats) piece.AddSubStat(stat, true);
    HoveringPopups::CloseAll();
    auto panel = Panel();
    // The player may have closed the panel or picked another piece while the request ran; the
    // piece is up to date by now, and just the effect is left out.
    if (!panel || panel->Data.Get() != &piece) return;
    Play(Database::Audio()->craftingCalibrateBig);
    panel->gearCalibration->Refresh();
    panel->substats->ProcessRecalibrationData(changed);
}
void UIGearCalibration::Recalibrate() {
    auto gunsmith = GameUI::GetWindow<UIWindowGunsmith>();
    // Copied at the press, because the map can be cleared or refilled before the answer comes.
    List<int> coins;
    for (auto& [key, coin] : Coins())
        if (coin) coins.Add(*coin);
    Network::HandledRequest()->RequestRecalibrateGear(
        Panel()->Data->id, Bound(gunsmith.Get(), [piece = Panel()->Data, coins](HandledNetworkResponse& answer) {
            OnRecalibrated(*piece, coins, answer);
        }));
}

void UIGearSubstats::Init(const Shared<AttachmentServerData>& data) {
    // Goes by the rows, not the sub-stats: a row past the last sub-stat gets null, and a sub-stat
    // past the last row isn't shown.
    for (int i = 0; i < _substats.Count(); i++) {
        bool isThere = i < data->subStats.Count();
        _substats[i]->Init(isThere ? data->subStats[i] : nullptr, CollectionItemRarity::common);
    }
    // After the loop, since the outlines are looked up by the keys of the rows' new data.
    RefreshOutlineState();
}
void UIGearSubstats::RefreshOutlineState() {
    for (auto& row : _substats) {
        // A row without data and a key that isn't in the map both end up as no coin.
        auto coin = row->Data() ? Coins().Get(row->Data()->key, {}) : std::nullopt;
        row->ToggleOutline(coin.has_value());
        row->ShowCoin(coin ? PictureOf(*coin) : nullptr);
    }
}
// Each changed one shuffles, then shows in green or red what became of it.
void UIGearSubstats::ProcessRecalibrationData(const SubstatRecalibrationData& data) {
    constexpr int Shuffles = 10;
    auto colors = Database::Colors();
    RefreshOutlineState();
    for (auto& stat : data.subStats) {
        // Found by key and not by position, so the answer may hold fewer sub-stats or another
        // order. One without a row is skipped.
        auto row = _substats.Find([&](auto& each) { return each->Data() && each->Data()->key == stat->key; });
        if (!row) continue;
        // From 10 to 12 gives the upgrade color, from 12 to 10 the red one, and an equal draw
        // white.
        Color color = stat->newValue > stat->oldValue   ? colors->upgradeColor()
                      : stat->newValue < stat->oldValue ? colors->SorvikErrorRed
                                                        : Color::White;
        Ref<UISubstat> changed = *row;
        auto now = changed->Data();  // the piece's own, which has the new value
        // The row shows its new value when the shuffling ends; the captured data keeps that value
        // at hand until then.
        Tweens::After(changed->RunRecalibrationEffect(Shuffles), changed, [changed, now, color] {
            changed->Init(now, CollectionItemRarity::common);
            changed->SetColor(color);
        });
    }
}

// ---- The kinds of coins

void UIGunsmithCoin::Init() {
    _icon->SetSprite(PictureOf(_coinId));
    _label->SetText(Format("x{0}", Held(_coinId)));
}
void UIGunsmithCoin::ShowInfo() {
    auto coin = Database::CollectionDatabase()->GetTokenByID(ToText(_coinId));
    std::string lines;
    // The coin's own rarity picks the table. Chances are fractions: 0.25 becomes 25%, and a half
    // goes to the even number, so 0.125 becomes 12%. Rarities with no chance get no line.
    for (auto& [rarity, chance] : Database::Gear()->GetCoinChancesByRarity(coin->rarity))
        if (chance > 0)
            lines += Format("<color={0}>{1}</color>: {2}%\n",
                            Database::Colors()->GetTextRarityColor(CraftingData::GetRarity(rarity)).Hex(),
                            Words(rarity), RoundHalfEven(chance * 100));
    HoveringPopups::BasicInfo()
        ->Init(Words("recalibration_chances"), lines)
        ->Open(HoveringPopups::Touch(), PivotPosition::bottom);
}

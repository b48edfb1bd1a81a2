/*
 * Shows one saved layout as a button: its name, level and picture, and whether it is locked,
 * empty, active or selected. OnInit takes the layout's data and sets the display from it, and the
 * same call runs again when a rename has been answered. A click either flips the selection and
 * reports it or, while a copy is being made, reports this slot as the target. The picture comes
 * from a shared pack of rendered worlds, looked up by slot index.
 */
#include "game/basescreens/layouts/UIWindowLayoutEnterInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/hud/HoveringInfos.h"
#include "game/layout/LayoutHome.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/layout/WorldPreviewPack.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ButtonMapLayout, layoutName, header, txtEmpty, hqLevel, button, holderBottom, holderGroupPreview, holderHeader,
       holderLocked, holderEmpty, holderPreview, holderNameLayout, holderEdit, holderWorldRender, textLocked, iconHome,
       preview, outline)
OPERATIONS(ButtonMapLayout, OnButtonClick, OnEditNameClick, OnHomeInfoClick)

std::string LayoutHome::NameOf(const ServerMapLayout& layout) {
    // Slots count from 0 and players from 1, so an unnamed layout in slot 0 is shown with #1.
    return layout.name.empty() ? Beside(Words("layout_name"), "#" + ToText(layout.slot + 1)) : layout.name;
}

// ---- What it shows

static int RequiredLevel(int slot) {
    auto config = Database::PlayerDatabase()->worldLayoutConfig;
    auto main = config && config->layout_editor ? config->layout_editor->main : nullptr;
    // Without a config, or for a slot past the end of its list, the level is 1: with levels 3 and
    // 5, slot 1 needs 5 and slot 2 needs 1.
    return main && slot < main->hq_level_require.Count() ? main->hq_level_require[slot] : 1;
}
void ButtonMapLayout::OnInit(const Shared<ServerMapLayout>& layout) {
    _dataLayout = layout;
    index = layout->slot;
    requireHq = RequiredLevel(index);
    // Has to come before the holders below, which read isLocked.
    SetLock(LayoutHome::HeadquartersLevel() < requireHq);
    bool hasBuildings = !layout->positions.Empty();
    GameUtility::SafeActive(holderPreview, hasBuildings);
    GameUtility::SafeActive(holderEmpty, !isLocked && !hasBuildings);
    GameUtility::SafeActive(holderGroupPreview, !isLocked);
    GameUtility::SafeActive(holderNameLayout, !isLocked);
    GameUtility::SafeActive(holderEdit, isSelected && !layout->id.empty());
    GameUtility::SafeActive(iconHome, hasBuildings && !layout->isLayoutFinishedSettig);
    GameUtility::SafeText(textLocked, Words("builder_why_slot_locked", requireHq));
    layoutName->SetTags(false);  // players write it
    layoutName->SetText(LayoutHome::NameOf(*layout));
    hqLevel->SetText(Words("hq_levels", layout->hq_level));
    // Passing the current state keeps a running copy as it is, while the bottom holder, header and
    // colours are redone for the new data.
    Copy(isCopying);
}
void ButtonMapLayout::SetLock(bool locked) {
    isLocked = locked;
    button->SetIsInteractable(!locked);
    GameUtility::SafeActive(holderLocked, locked);
}
void ButtonMapLayout::SetHeader() {
    bool isSource = isCopying && isSelected;
    header->SetText(isSource ? Format("<color=#FEB600>{0}</color>", Words("copy_layout"))
                             : Format("<color=#84FFBC>{0}</color>", Words("active_base")));
    GameUtility::SafeActive(holderHeader, isSource || _dataLayout->active);
}
Color ButtonMapLayout::GetOutlineColor() const {
    // Copying outranks selection, so during a copy the outline no longer shows which slot is
    // selected; the darkened picture does.
    return Color::Parse(isCopying ? "#FEB600" : isSelected ? "#4EECFF" : "#617193");
}
void ButtonMapLayout::SetMaterial() {
    if (outline) outline->SetColor(GetOutlineColor());
    preview->SetColor(isCopying && isSelected ? Color(0.45f, 0.45f, 0.45f) : Color::White);
}
void ButtonMapLayout::Copy(bool on) {
    isCopying = on;
    GameUtility::SafeActive(holderBottom, !on && !isLocked && !_dataLayout->positions.Empty());
    GameUtility::SafeText(txtEmpty, Words(on ? "place_here" : "empty"));
    SetHeader();
    SetMaterial();
}

// ---- Its picture

void ButtonMapLayout::OnRefreshLayout(const List<Shared<WorldBuilderData>>& positions) {
    WorldPreviewPack::OnRefreshView(index, positions);
}
void ButtonMapLayout::SetPreview() {
    auto pack = WorldPreviewPack::Instance;
    // Leaves the picture as it was when the pack has no world for this slot. OnPacksInit calls
    // again while the button is enabled.
    if (!pack || !_dataLayout || index >= pack->listOfWorlds.Count()) return;
    preview->SetTexture(pack->listOfWorlds[index]->renderTexture);
    preview->SetEnabled(true);
}
// Bases are wider than high, so a low slot may cut the picture above and below. The device may be turned meanwhile.
void ButtonMapLayout::OnFrame() {
    Vector2 room = holderPreview->Rect()->Size();
    // The picture stays square. A room of 300 by 150 gives 225, so 75 of its height is too much;
    // 300 by 250 gives 300.
    preview->Rect()->SetSize(Vector2(1, 1) * std::min(room.x, room.y * 1.5f));
}
void ButtonMapLayout::OnEnabled() { WorldPreviewPack::OnPacksInit.Add(this, &ButtonMapLayout::SetPreview); }
void ButtonMapLayout::OnDisabled() { WorldPreviewPack::OnPacksInit.Remove(this, &ButtonMapLayout::SetPreview); }

// ---- Choosing it

void ButtonMapLayout::OnButtonClick() {
    if (!_dataLayout || isLocked) return;
    if (isCopying) {
        // The selected slot is the source, so it can't be its own target, and a slot with
        // buildings isn't overwritten.
        if (!isSelected && _dataLayout->positions.Empty() && callbackCopyed) callbackCopyed(index);
        return;
    }
    // Flips isSelected first, so the callback is told the new state.
    ZoomLayout();
    if (callbackSelected) callbackSelected(isSelected, _dataLayout);
}
void ButtonMapLayout::ZoomLayout() {
    isSelected = !isSelected;
    OnManageSelection(isSelected);
    SetHeader();
    SetMaterial();
}
void ButtonMapLayout::OnManageSelection(bool selected) {
    GameUtility::SafeActive(holderEdit, selected && !_dataLayout->id.empty());
    Tweens::Scale(holderWorldRender, selected ? 1 : 0.94f, 0.5f).Easing(engine::Ease::BackOut);
}
void ButtonMapLayout::BlinkHqLevel() {
    Tweens::Cancel(hqLevel->Object());
    // A blink cut short leaves the label enlarged, and the next one would grow from there.
    hqLevel->Object()->SetLocalScale(1);
    Tweens::Scale(hqLevel->Object(), 1.35f, 0.2f).ThereAndBack();
}

// ---- Its name

void ButtonMapLayout::OnEditNameClick() {
    auto named = [this](const std::string& name, int level) {
        // The button may be gone when the answer comes. The layout record is held by the closure
        // and updated anyway; the button is redrawn only if it still shows that record.
        auto answered = [button = Ref(this), layout = _dataLayout](HandledNetworkResponse& answer) {
            if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
            auto changed = answer.GetData<ServerMapLayout>();
            layout->name = changed.name;
            layout->hq_level = changed.hq_level;
            if (button && button->_dataLayout == layout) button->OnInit(layout);
        };
        Network::HandledRequest()->RequestEditNameMapLayout(_dataLayout, name, level, Free(answered));
    };
    GameUI::GetWindow<UIWindowLayoutEnterInfo>()->Initialize(_dataLayout->active, _dataLayout->positions, 1,
                                                             _dataLayout->hq_level, LayoutHome::HeadquartersLevel(),
                                                             Bound(this, named));
}
void ButtonMapLayout::OnHomeInfoClick() {
    auto popup = HoveringPopups::BasicInfoAlt();
    if (!popup || !iconHome) return;
    Vector2 at = iconHome->Rect()->ScreenPosition();
    popup->Init("", Words("layout_map_icon_desc"), 20)->Open({at.x, at.y, 0}, PivotPosition::topLeft, true, false);
}

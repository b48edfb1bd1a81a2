/*
 * Lets the player put together a flag from a base, an emblem and two colours. The flag being
 * edited is one static record: the rows and sliders write ids into it and Draw shows the result.
 * In the other direction, MarkChosen moves the controls to match the record, after opening and
 * after a random flag. Edit sets the record from a text before opening, and Accept hands it to the
 * window for creating a family and goes back.
 */
#include "game/alliance/UIWindowFamilyFlag.h"

#include "game/alliance/FamilyFlag.h"
#include "game/alliance/UIWindowCreateFamily.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"

FIELDS(UIFamilyFlagItem, _icon)
FIELDS(UIWindowFamilyFlag, BASE(UIWindow))
FIELDS(UIFamilyFlagView, BASE(UIView), _flag, _flagMoveHolder, _basesParent, _emblemsParent, _baseColorParent,
       _emblemColorParent, _baseColorPicker, _emblemColorPicker, _flagItem)
OPERATIONS(UIFamilyFlagView, PickBaseColor, PickEmblemColor, Random, Accept)

Session<Shared<FamilyFlagData>> UIWindowFamilyFlag::data;

static FamilyFlagDatabase& Choices() { return *Database::Family()->flagDatabase; }
static FamilyFlagData& Edited() { return *UIWindowFamilyFlag::data; }

void UIFamilyFlagItem::Init(const FamilyFlagDatabase_FamilyFlagItemData& data) {
    // Kept because the row's callback and MarkChosen know an item by the id in here.
    _data = data;
    _icon->SetSprite(data.graphic);
}

void UIWindowFamilyFlag::Edit(const std::string& flag) {
    // A text without "#" is not taken for a flag. That case, like one where ToData gives nothing,
    // falls back to the default, so the editor has a record to work on.
    data = Contains(flag, "#") ? FamilyFlagUtil::ToData(flag) : nullptr;
    if (!data) data = Choices().GetDefaultFlag();
    Open();
}

void UIFamilyFlagView::OnOpen() {
    UIView::OnOpen();
    // The window can also be opened without Edit, and the handlers below all dereference this
    // record.
    if (!UIWindowFamilyFlag::data) UIWindowFamilyFlag::data = Choices().GetDefaultFlag();
    _flagItem->Object()->SetActive(false);
    Fill(_basesParent, Choices()._bases, &FamilyFlagData::baseId);
    Fill(_emblemsParent, Choices()._emblems, &FamilyFlagData::emblemId);
    auto strip = [](Ptr<SceneObject> parent, const List<FamilyFlagDatabase_FamilyFlagColor>& colors) {
        // The stripes share the room evenly and stand in the order of the colours, so each lies
        // where the slider has its index.
        for (auto& color : colors) {
            auto stripe = SceneObject::MakeWith<Image>("Color", parent);
            stripe->SetColor(color.color);
            stripe->SetTouchTarget(false);  // the picker below it takes the finger
            stripe->Object()->Add<LayoutElement>()->SetFlexible({1, 1});
        }
    };
    strip(_baseColorParent, Choices()._baseColors);
    strip(_emblemColorParent, Choices()._emblemColors);
    // The slider's value is an index into the colours: eight of them give a range from 0 to 7.
    _baseColorPicker->SetRange(0, float(Choices()._baseColors.Count() - 1));
    _emblemColorPicker->SetRange(0, float(Choices()._emblemColors.Count() - 1));
    // The controls are placed while isInit is still false, so a Draw set off by moving them does
    // nothing. The flag is then painted once, when everything is in place.
    MarkChosen();
    isInit = true;
    Draw();
    // Stops the motion left from an earlier opening; otherwise two would pull at the same holder.
    Tweens::Cancel(_flagMoveHolder);
    Tweens::MoveLocalY(_flagMoveHolder, 15, 1.5f).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}
void UIFamilyFlagView::Fill(Ptr<UISelectableList> row, const List<FamilyFlagDatabase_FamilyFlagItemData>& choices,
                            std::string FamilyFlagData::*part) {
    // MarkChosen selects the item that fits the flag, so the row need not pick one itself.
    row->needToEnsureSelection = false;
    // part says which id of the flag this row writes, baseId for the bases and emblemId for the
    // emblems, so one function serves both.
    row->OnSelectAction = [this, part](Ptr<UIGameButton> chosen) {
        Edited().*part = chosen->Object()->Get<UIFamilyFlagItem>()->_data.id;
        Draw();
    };
    for (auto& choice : choices) {
        auto item = SceneObject::CopyOf(_flagItem, row->Object());
        item->Init(choice);
        row->AddItem(item->Object()->template Get<UIGameButton>());
    }
}

void UIFamilyFlagView::MarkChosen() {
    auto color = [](Ptr<Slider> slider, const List<FamilyFlagDatabase_FamilyFlagColor>& colors, const std::string& id) {
        int index = colors.FindIndex([&](auto& each) { return each.id == id; });
        // An id that is not among the colours leaves the slider where it is.
        if (index >= 0) slider->SetValue(float(index));
    };
    auto item = [](Ptr<UISelectableList> row, const std::string& id) {
        for (auto& button : row->Buttons()) {
            if (button->Object()->Get<UIFamilyFlagItem>()->_data.id != id) continue;
            row->OnItemSelect(button);
            if (auto choices = row->Object()->GetAbove<ScrollView>()) choices->Reveal(button->Object()->Rect());
        }
    };
    // Works on a copy, since moving one control may run a handler that writes to the edited flag
    // while the other ids are still to be read.
    FamilyFlagData flag = Edited();
    color(_baseColorPicker, Choices()._baseColors, flag.baseColor);
    color(_emblemColorPicker, Choices()._emblemColors, flag.emblemColor);
    item(_basesParent, flag.baseId);
    item(_emblemsParent, flag.emblemId);
}
void UIFamilyFlagView::Draw() {
    if (isInit) _flag->Init(UIWindowFamilyFlag::data);
}

static const std::string& ColorAt(const List<FamilyFlagDatabase_FamilyFlagColor>& colors, float value) {
    // The slider can stop between two colours, so the nearest index is taken and a tie goes to the
    // even one: 2.5 gives 2 and 3.5 gives 4. The clamp keeps the index inside the list, which must
    // not be empty.
    return colors[Clamp(ToInt(RoundHalfEven(value)), 0, colors.Count() - 1)].id;
}
void UIFamilyFlagView::PickBaseColor() {
    Edited().baseColor = ColorAt(Choices()._baseColors, _baseColorPicker->Value());
    Draw();
}
void UIFamilyFlagView::PickEmblemColor() {
    Edited().emblemColor = ColorAt(Choices()._emblemColors, _emblemColorPicker->Value());
    Draw();
}
void UIFamilyFlagView::Random() {
    // Replaces the whole record, so the controls have to be moved to it before the flag is drawn
    // from the new one.
    UIWindowFamilyFlag::data = Choices().GetRandomFlag();
    MarkChosen();
    Draw();
}
void UIFamilyFlagView::Accept() {
    GameUI::GetWindow<UIWindowCreateFamily>()->TakeFlag(Edited());
    controller->Back();
}

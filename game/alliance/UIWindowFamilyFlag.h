/*
 * Declares the flag editor: a window with the static edited flag, a view with the rows, sliders
 * and preview, and the item that stands for one base or emblem. Choices made in the view are
 * written straight into the window's record.
 */
#pragma once
#include "game/data/definitions/FlagDatabase.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIFamilyFlag;
class UIGameButton;
class UISelectableList;
struct FamilyFlagData;

class UIFamilyFlagItem : public Component {
public:
    Ref<Image> _icon;

    FamilyFlagDatabase_FamilyFlagItemData _data;

    const FamilyFlagDatabase_FamilyFlagItemData& Data() const { return _data; }
    void Init(const FamilyFlagDatabase_FamilyFlagItemData& data);
};

// The editor of a flag, over the window that wants one.
class UIWindowFamilyFlag : public UIWindow {
public:
    // Static, so Edit, the view and its callbacks work on the same flag without passing it around.
    static Session<Shared<FamilyFlagData>> data;  // the edited one

    UIWindowFamilyFlag() {
        viewAssetPath = "ui/alliance/UIFamilyFlagView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void Edit(const std::string& flag);
};

class UIFamilyFlagView : public UIView {
public:
    Ref<UIFamilyFlag> _flag;
    Ref<SceneObject> _flagMoveHolder;
    Ref<UISelectableList> _basesParent, _emblemsParent;
    Ref<SceneObject> _baseColorParent, _emblemColorParent;
    Ref<Slider> _baseColorPicker, _emblemColorPicker;
    Ref<UIFamilyFlagItem> _flagItem;

    // Draw does nothing until OnOpen has filled the rows and placed the controls.
    bool isInit = false;

    void OnOpen() override;
    void PickBaseColor();
    void PickEmblemColor();
    void Random();
    void Accept();

private:
    // Builds one row of choices; part points to the id in the flag that a tap in this row sets.
    void Fill(Ptr<UISelectableList> row, const List<FamilyFlagDatabase_FamilyFlagItemData>& choices,
              std::string FamilyFlagData::*part);
    void MarkChosen();
    void Draw();
};

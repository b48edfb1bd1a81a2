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

// The editor of a flag.
class UIWindowFamilyFlag : public UIWindow {
public:
    static Session<Shared<FamilyFlagData>> data;  // the edited one

    UIWindowFamilyFlag() { viewAssetPath = "ui/alliance/UIFamilyFlagView"; }
    void Open() override;
};

class UIFamilyFlagView : public UIView {
public:
    Ref<UIFamilyFlag> _flag;
    Ref<SceneObject> _flagMoveHolder;
    Ref<UISelectableList> _basesParent, _emblemsParent;
    Ref<SceneObject> _baseColorParent, _emblemColorParent;
    Ref<Slider> _baseColorPicker, _emblemColorPicker;
    Ref<UIFamilyFlagItem> _flagItem;

    Ref<FamilyFlagDatabase> _database;
    bool isInit = false;

    Shared<FamilyFlagData> Data() const { return UIWindowFamilyFlag::data; }
    void SetData(const Shared<FamilyFlagData>& data) { UIWindowFamilyFlag::data = data; }
    void Init(const Shared<FamilyFlagData>& flag);
    void OnBaseSelect(Ptr<UIGameButton> button);
    void OnEmblemSelect(Ptr<UIGameButton> button);
    void PickBaseColor();
    void PickEmblemColor();
    void Random();
    void Accept();
};

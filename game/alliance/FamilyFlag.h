#pragma once
#include "game/data/definitions/FlagDatabase.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UISelectableList;

struct FamilyFlagData {  // ids of `FamilyFlagDatabase`
    std::string baseId, baseColor, emblemId, emblemColor;
};

// "base#colour#emblem#colour" is how a flag travels.
struct FamilyFlagUtil {
    static std::string ToString(const FamilyFlagData& data);
    static Shared<FamilyFlagData> ToData(const std::string& text);  // none for a bad text
};

class UIFamilyFlag : public Component {
public:
    Ref<Image> _base, _frame, _emblem;

    Shared<FamilyFlagData> _data;

    Shared<FamilyFlagData> Data() const { return _data; }
    void Init(const Shared<FamilyFlagData>& data);
    void Refresh();
};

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
    static Shared<FamilyFlagData> data;  // the edited one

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
    void OnBaseSelect(UIGameButton* button);
    void OnEmblemSelect(UIGameButton* button);
    void PickBaseColor();
    void PickEmblemColor();
    void Random();
    void Accept();
};

// The flag of the player's country.
class SpriteFlag : public Component {
public:
    Ref<engine::SpriteAtlas> spriteAtlas;
    Ref<Image> image;

    void OnFirstFrame() override;
};

class UICoatOfArms : public Component {};
class UICoatOfArmsColor : public Component {};
class UICoatOfArmsPart : public Component {};
class UiWindowCoatOfArmsCreator : public UIWindow {};

#pragma once
#include "game/ui/windows/UIWindow.h"

class BeforeUpgradeBuildingScrollViewHandler;
class CharacterData;
class UIImageLoader;

namespace Velmo {
class Building;
}

// What else could be upgraded now: a kind of building, or a unit.
struct BeforeUpgradeItemData {
    Ref<Velmo::Building> building;
    Ref<CharacterData> characterData;
    int amount = 0;

    bool IsBuilding() const { return building != nullptr; }
    bool IsCharacterData() const { return characterData != nullptr; }
};

// Reminds the player of that before the headquarters goes up.
class UIWindowPrepareUpgrade : public UIWindow {
public:
    std::function<void()> _callbackUpgrade;  // the upgrade that was put off
    List<Shared<BeforeUpgradeItemData>> _beforeUpgradeItems;

    UIWindowPrepareUpgrade() { viewAssetPath = "ui/basescreens/UIBuildingBeforeUpgradeView"; }
    List<Shared<BeforeUpgradeItemData>> GetBeforeUpgradeItemDatas();
    void SetBeforeUpgradeItems(const List<Shared<BeforeUpgradeItemData>>& items) { _beforeUpgradeItems = items; }
    void SetCallBackUpgrade(std::function<void()> callback) { _callbackUpgrade = std::move(callback); }
    std::function<void()> GetCallbackUpgrade() const { return _callbackUpgrade; }
    void ResetCallbackUpgrade() { _callbackUpgrade = {}; }
    static bool CanUpgrade(Ptr<Velmo::Building> building);
    bool CanUpgrade(Ptr<CharacterData> characterData);

    void Open() override;
};

class UIBuildingBeforeUpgradeView : public UIView {
public:
    Ref<Label> _desc;
    Ref<BeforeUpgradeBuildingScrollViewHandler> _scrollViewHandler;

    void InitScrollView(const List<Shared<BeforeUpgradeItemData>>& items);
    void OnButtonContinueClick();
    void Close();
    void OnOpen() override;
};

class BeforeUpgradeBuildingScrollViewHandler : public Component {
public:
    List<Shared<BeforeUpgradeItemData>> itemDatas;
    Ref<RecyclingList> _list;
    std::function<void()> _callbackClose;

    void InitScrollView(const List<Shared<BeforeUpgradeItemData>>& items, std::function<void()> callbackClose);
};

class UIBeforeUpgradeItemView : public Component {
public:
    Ref<Label> _amount;
    Shared<BeforeUpgradeItemData> _data;
    std::function<void()> _callbackClose;
    Ref<UIImageLoader> imageLoader;

    void InitData(const Shared<BeforeUpgradeItemData>& item);
    void LoadImage();
    void OnClickItem();
    void OnClickInfo();
    void SetCallbackClose(std::function<void()> callback) { _callbackClose = std::move(callback); }
};

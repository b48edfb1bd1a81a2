#pragma once
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

namespace SoloTournament {
class UIResultsPlayer;
struct Results;
struct Results_Item;
}  // namespace SoloTournament

namespace SoloTournament {
class UIResultsWindow : public UIWindow {
public:
    Shared<Results> data;

    UIResultsWindow() { viewAssetPath = "ui/events/UIResultsView"; }
    void Open() override;
};

class UIResultsView : public UIView {
public:
    Ref<SceneObject> _noContent, _lootHeader;
    Ref<UIResultsPlayer> _item;

    void OnOpen() override;
};

class UIResultsPlayer : public UITopItem {
public:
    Ref<Image> _avatar, _avatarFrame;
    Ref<Label> _avgDestruction, _rewardCash, _rewardEnergy;
    Ref<SceneObject> _lootContainer;

    using UITopItem::Init;
    void Init(int place, const Shared<Results_Item>& data);
    void Info() {}
};
}  // namespace SoloTournament

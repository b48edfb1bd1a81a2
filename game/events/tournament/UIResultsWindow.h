/*
 * Declares the results window, its view and the row for one ranked player. The window fetches and
 * holds the data, and the view fills its rows from it.
 */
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
    // Up from Open until the answer comes or the window is closed.
    bool isAwaited = false;

    UIResultsWindow() { viewAssetPath = "ui/events/UIResultsView"; }
    void Open() override;
    void Close() override;
};

class UIResultsView : public UIView {
public:
    Ref<SceneObject> _noContent;
    Ref<UIResultsPlayer> _item;  // the sample

    void OnOpen() override;

private:
    List<Ref<UIResultsPlayer>> rows_;
};

class UIResultsPlayer : public UITopItem {
public:
    Ref<Image> _avatar, _avatarFrame;
    Ref<Label> _avgDestruction, _rewardCash, _rewardEnergy;

    using UITopItem::Init;
    // Place counts from zero and is shown as one more. The using line keeps the base's Init
    // overloads visible, which this one would hide.
    void Init(int place, const Shared<Results_Item>& data);
};
}  // namespace SoloTournament

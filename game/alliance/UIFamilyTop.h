#pragma once
#include "game/alliance/FamilyRows.h"

class LeaderFastScrollFamily;
class UISeasonInfoPanel;
struct FamilyDataResponseData;
struct HandledNetworkResponse;

struct FamilyTop {
    List<Shared<FamilyDataResponseData>> entries;
    int currentPosition = 0, currentScore = 0;  // of the player's family
};

// The best families, of the world or of the player's country. The player's own stays in view.
class UIFamilyTop : public Component {
public:
    Ref<LeaderboardFamilyListItem> userItem;
    Ref<SceneObject> userItemHolder;
    Ref<Label> textLocal;
    Ref<SceneObject> highlightGlobal, highlightLocal;
    Ref<UISeasonInfoPanel> seasonInfo;
    Ref<LeaderFastScrollFamily> familyList;

    int currentLeaderType = 0;  // 1 global, 2 local

    void OnResetLeaderboard() { currentLeaderType = 0; }
    void OnShowGlobal();
    void OnShowLocal();
    void Init(const Shared<FamilyTop>& data);
    void CheckForUserEntry(const Shared<FamilyTop>& board);
    void Refresh();
    void OnLateFrame() override;

private:
    void Show(int type);
    void OnAnswer(HandledNetworkResponse& answer);
};

/*
 * Declares the war window, its view and the panels for the two sides. The window carries the war's
 * id, and the view reads it from its controller when it opens. The data then goes from the view to
 * UIAllianceWarInfo and on to one UIAllianceWarScoreInfo per side.
 */
#pragma once
#include "game/alliance/war/AllianceWar.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class AllianceWarBoard;
class SimpleUITimer;
class UIAllianceWarNodeInfo;
class UIFamilyFlag;
class UIProgress;
class UIWindowAllianceWar;

class UIAllianceWarScoreInfo : public Component {
public:
    Ref<Label> _allianceName, _attacksLeft;
    Ref<UIProgress> _progress;
    Ref<UIFamilyFlag> _flag;
    Ref<SceneObject> MainContent, Alternative;  // either may be missing

    void InitAlly(const List<Shared<AllianceWarManager_TournamentTeamData>>& team);
    void Init(const Shared<AllianceWarManager_TournamentOpponentData>& opponent);
    void SetStats(const List<Shared<AllianceWarManager_TournamentTeamData>>& list, TournamentData_Score score);
    Ptr<UIWindowAllianceWar> WarUI() const;
};

class UIAllianceWarInfo : public Component {
public:
    Ref<UIAllianceWarScoreInfo> _allyScore, _opponentScore;
    Ref<Label> _stageLabel;

    void Init(const Shared<AllianceWarManager_TournamentData>& data);
    Ptr<UIWindowAllianceWar> WarUI() const;
};

class UIWindowAllianceWar : public UIWindow {
public:
    std::string _warId;

    UIWindowAllianceWar() {
        viewAssetPath = "ui/alliance/UIAllianceWarView";
        _useBackgroundTint = _showResouceBar = false;
    }
    std::string WarId() const { return _warId; }
    // Call this before the view opens: OnOpen looks the war up by this id, and with no war found
    // the info panel stays hidden.
    void Init(const std::string& warId) { _warId = warId; }
};

class UIAllianceWarView : public UIView {
public:
    Ref<UIAllianceWarInfo> _warInfo;
    Ref<UIAllianceWarNodeInfo> _nodeInfo;
    Ref<Label> _cashLoot, _energyLoot;
    Ref<SimpleUITimer> _timer;
    Ref<SceneObject> lootInfo, _watchReplay;
    Ref<Image> _portal;
    Ref<CanvasGroup> _portalGlow;
    Ref<SceneObject> SpectatorMode;
    Ref<Label> chestAmount;
    Ref<Sprite> _portalBlue2, _portalRed2;

    // These three are set together by InitWarInfo. Both pointers are null if the lookup finds
    // nothing, so test them after it.
    std::string _warId;
    Shared<AllianceWarVideoCard_AllianceWarCardMeta> WarMeta;
    Shared<AllianceWarManager_TournamentData> WarData;

    // Asked for on each call instead of being kept, so the view holds no pointer to an old board.
    Ptr<AllianceWarBoard> Board() const { return AllianceWar::Board(); }
    void OnOpen() override;
    void OnClose() override;
    void Refresh();
    void WatchReplay();
    void OpenInfo();
    void Scout();
    void NextNode();
    void PreviousNode();
    void ToggleNodeInfo(bool state);
    void InitWarInfo();
};

#pragma once
#include "game/Game.h"

class UIFamilyFlag;
class UIGameButton;
class UIPlayerBanner;
class UIProgress;
struct FamilyInfo;

// One family, with the buttons that fit the viewer.
class FamilyInfoContainer : public Component {
public:
    bool animatePanel = false;
    Ref<Label> currentRankName;
    Ref<SceneObject> holderNone;
    Ref<Label> familyName, reputation, members, level;
    Ref<SceneObject> _levelForNonFamily;
    Ref<Label> status, description;
    Ref<SceneObject> adminButtonHolder;
    Ref<UIProgress> progressBar;
    Ref<SceneObject> familyCashContainer;
    Ref<Label> familyCash;
    Ref<CanvasGroup> content;
    Ref<SceneObject> _gofatherInfo;
    Ref<UIPlayerBanner> _gofatherBanner;
    Ref<UIGameButton> buttonJoin, buttonEdit, buttonLeave, buttonFullInfo, _buttonActions, _globalMessage;
    Ref<CanvasGroup> _actionButtonContainer;
    List<Ref<SceneObject>> _userFamilyItems, _otherFamilyItems;
    Ref<UIFamilyFlag> _flag;

    Shared<FamilyInfo> assignedData;
    bool _actionButtonsOpened = false;

    void Initialize(const Shared<FamilyInfo>& data, bool infoWindow);
    void ShowAnimation();
    void ToggleActions(bool state);
    std::string GetStatus(int status) const;
    void OnButtonEdit();
    void OnButtonSendGlobalMessage();
    void OnButtonLeave();
    void OnButtonActions();
    void OnButtonFullInfo();
    void OnButtonJoin();
    void OnStatusInfo();
};

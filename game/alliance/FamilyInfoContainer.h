#pragma once
#include "game/Game.h"

class AllianceDetails;
class UIGameButton;
class UIPlayerBanner;
struct FamilyInfo;

// Any family on a card: who it is, who leads it, and the ways to see more of it and to join it.
class FamilyInfoContainer : public Component {
public:
    Ref<AllianceDetails> details;
    Ref<CanvasGroup> content;
    Ref<SceneObject> _gofatherInfo, holderNone;  // one of them is shown
    Ref<UIPlayerBanner> _gofatherBanner;
    Ref<UIGameButton> buttonJoin, buttonFullInfo;

    Shared<FamilyInfo> assignedData;

    void Initialize(const Shared<FamilyInfo>& data, bool infoWindow);
    void ShowAnimation();
    void OnButtonFullInfo();
    void OnButtonJoin();
};

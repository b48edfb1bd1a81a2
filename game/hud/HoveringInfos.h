#pragma once
#include "game/hud/HoveringPopup.h"

class UIGameButton;
class UIProgress;
struct CollectionItem;

// A title and a text, perhaps with a button or a link.
class HoveringBasicInfo : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIGameButton> _actionButton;
    Ref<LinearLayout> _layout;
    Ref<SceneObject> _objHyperlinkHolder;
    Ref<Label> _txtHyperLink;
    Ref<UIGameButton> _btntHyperLink;
    std::function<void()> _action;

    Ptr<HoveringBasicInfo> Init(const std::string& title, const std::string& info, int customPadding = 20);
    Ptr<HoveringBasicInfo> Init(const std::string& title, const Shared<CollectionItem>& item, int customPadding = 20);
    Ptr<HoveringBasicInfo> AddAction(const std::string& title, std::function<void()> action);
    Ptr<HoveringBasicInfo> InitWithHyperLink(const std::string& title, const std::string& info, int customPadding,
                                             const std::string& strLink, std::function<void()> onLinkClicked);
    void RunAction();  // of the button or the link
};
class HoveringBasicInfoAlt : public HoveringBasicInfo {};

// What a search for an opponent costs, and where there is more to read about it.
class HoveringAttackCost : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIGameButton> _actionButton;

    Ptr<HoveringAttackCost> Init(const std::string& title, const std::string& info, bool isShowButton);
    void OnReadMore();
};

class HoveringRequirementResources : public HoveringPopup {
public:
    Ref<Label> _title, _body;

    Ptr<HoveringRequirementResources> Init(const std::string& title, const std::string& info);
};

// A number between nothing and its maximum.
class HoveringStats : public HoveringPopup {
public:
    Ref<Label> _title, _body;
    Ref<UIProgress> progress;

    Ptr<HoveringStats> Init(const std::string& title, const std::string& amountType, double current, double maximum);
};

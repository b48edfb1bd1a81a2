/*
 * Declares the nodes of the benefit tree and the lines between them.
 */
#pragma once
#include "game/Game.h"

enum class UnlockState { Hidden = 0, Unlockable = 1, Unlocked = 2 };

class BenefitTreeNode : public Component {
public:
    Ref<Image> _imgIndicator, _imgIcon;
    Ref<Label> _txtProgress;
    std::string id;
    Color color = Color::White;
    int maxLevel = 1;

    // Gets the node's id, so one handler can serve many nodes. Without a handler a click does
    // nothing.
    std::function<void(std::string)> OnClick;

    void Click() {
        if (OnClick) OnClick(id);
    }
    void SetImage();
    void SetUnlockState(UnlockState state);
    void SetLevel(int level, int max);
};

class BenefitTreeConnection : public Component {
public:
    std::string inNode, outNode;  // ids
    Ref<Image> line;

    void Join(Ptr<UIRect> from, Ptr<UIRect> to);
};

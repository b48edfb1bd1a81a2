#pragma once
#include "game/Game.h"

class AllianceDetails;
class NewsPanel;

// The pages of the overview that show what other windows have in full.

class UIAllianceOverview : public Component {
public:
    Ref<AllianceDetails> details;
    Ref<SceneObject> noFamily;

    void OpenFamily();
    void Refresh();
    void OnEnabled() override { Refresh(); }
};

class UIUpdatesOverview : public Component {
public:
    Ref<NewsPanel> page;

    void OnEnabled() override;
};

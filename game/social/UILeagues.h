#pragma once
#include "game/Game.h"

class UILeague;
class UIProgress;

// All leagues in a row, and how far the player has come.
class UILeagues : public Component {
public:
    Ref<UIProgress> _progress;
    Ref<Label> _rank;
    Ref<ScrollView> _scroll;
    Ref<UILeague> _leagueTemplate;
    List<Ref<UILeague>> _instantiatedLeagues;

    void Init();
    void Refresh();  // the player has another rank
    void OnScrollToPoints(int listIndex, bool doAnim);
    void OnDisabled() override;

private:
    void Clear();
    void ShowProgress(int league);
    Routine Focus(int listIndex, bool doAnimation);
};

#pragma once
#include "game/ui/lists/FastScroll.h"

struct FamilyDataResponseData;
struct PlayerLeaderboardData;
struct ShowdownLeaderboardResponse_Item;

// The rows of a long leaderboard, for the list on the same object. Rows out of view wait in a pool.
class LeaderFastScrollBase : public Component, public IFastScrollable {
public:
    Ref<UIRect> _itemTemplate;
    Ref<FastScroll> _scroll;
    List<Ref<UIRect>> _pool;

    void Init();
    void Refresh(bool scrollToStart);
    Ptr<UIRect> CreateItem();
    void ReturnRow(int index, Ptr<UIRect> row) override;

protected:
    Ptr<UIRect> TakeRow();
    virtual int RowCount() const = 0;
    virtual float Spacing() const { return 10; }
};

class LeaderFastScroll : public LeaderFastScrollBase {  // players
public:
    List<Shared<PlayerLeaderboardData>> _rows;

    void AddData(const List<Shared<PlayerLeaderboardData>>& rows) { _rows = rows; }
    Ptr<UIRect> InitRow(int index) override;

protected:
    int RowCount() const override { return _rows.Count(); }
};

class LeaderFastScrollAlternate : public LeaderFastScrollBase {  // whoever takes part in an event
public:
    List<Shared<ShowdownLeaderboardResponse_Item>> _rows;
    Ref<Sprite> _icon;
    Color _highlight;
    std::string leaderboardId;  // the event's

    void AddData(const List<Shared<ShowdownLeaderboardResponse_Item>>& rows, Ptr<Sprite> icon, const Color& highlight) {
        _rows = rows;
        _icon = icon;
        _highlight = highlight;
    }
    Ptr<UIRect> InitRow(int index) override;

protected:
    int RowCount() const override { return _rows.Count(); }
};

class LeaderFastScrollFamily : public LeaderFastScrollBase {
public:
    List<Shared<FamilyDataResponseData>> _rows;
    std::function<void(std::string)> OnSelected;  // instead of showing the family

    void AddData(const List<Shared<FamilyDataResponseData>>& rows);
    // How far below the upper edge the player's family stands: at an edge while its row is scrolled away.
    float HomeFamilyPosition() const;
    Ptr<UIRect> InitRow(int index) override;

protected:
    int RowCount() const override { return _rows.Count(); }
    float Spacing() const override { return 0; }

private:
    int _home = -1;  // the row of the player's family
};

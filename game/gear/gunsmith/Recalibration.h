#pragma once
#include "game/Game.h"

class UIGunsmithCoin;
class UISubstat;
struct AttachmentServerData;
struct AttachmentServerData_SubStat;

// The gunsmith coin that the player put on each sub-stat.
struct RecalibrationData {
    inline static Session<Map<std::string, std::optional<int>>> substatCoinPair;

    static void Init(const List<Shared<AttachmentServerData_SubStat>>& subStats);
    static void AddCoin(const std::string& substatKey, int coinId);
    static void RemoveCoin(const std::string& substatKey);
    static int GetAmountAdded(int coinId);
    static void ClearCoins();
    static void Clear();
    static void RefreshView();
};

struct SubstatRecalibrationData {  // the answer
    List<Shared<AttachmentServerData_SubStat>> subStats;
};

// What recalibration is about, and the coins for it.
class UIGearCalibration : public Component {
public:
    Ref<Label> _recalibrationChances;
    List<Ref<UIGunsmithCoin>> _coins;

    void Refresh();
    void Recalibrate();
};

class UIGearSubstats : public Component {
public:
    List<Ref<UISubstat>> _substats;

    void Init(const Shared<AttachmentServerData>& data);
    void RefreshOutlineState();
    void ProcessRecalibrationData(const SubstatRecalibrationData& data);
};

// A coin that may be put on the sub-stat of the popup.
class UIAddGunsmithCoin : public Component {
public:
    int _coinId = 0;
    Ref<Label> _available;
    Ref<Image> _icon;
    Ref<SceneObject> _addButton, _removeButton;
    Ref<UIRect> _content;
    std::string _substatId;

    void Init(const std::string& substatId);
    void Add();
    void Remove();
};

// A kind of coin with what the player holds of it. A press tells its chances.
class UIGunsmithCoin : public Component {
public:
    int _coinId = 0;
    Ref<Image> _icon;
    Ref<Label> _label;

    void Init();
    void ShowInfo();
};

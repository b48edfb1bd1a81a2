#pragma once
#include "game/Game.h"

class CharacterData;
class IntTextValue;
class PoolingObjectDestroy;
class StarRating;
class UIImageLoader;
class UIUnit;
struct HeroInstanceInfo;
struct QuickCombatParseUnit;

// The stars that a battle has earned, shown one after the other.
class CombatRating : public Component {
public:
    struct BattleStarHolder {
        bool activated = false;
        Ref<CanvasGroup> blow;  // the glow behind it
        Ref<SceneObject> completedStar;
        Ref<Image> emptyStar;
        int indexOfStar = 0;
    };

    List<Shared<BattleStarHolder>> battleStars;
    bool starShowing = false;
    bool toldHeadquarters = false;
    List<Shared<BattleStarHolder>> listOfWaitingStars;
    Routine _starRoutine;

    void SetRating(int starsNow);
    void OnResetRating();
    Vector3 OnGetStarVec(int index) const { return battleStars[index]->emptyStar->Object()->Position(); }
    void PopStar(const Shared<BattleStarHolder>& star);
    Routine ShowStar(Shared<BattleStarHolder> star);

    void OnDisabled() override;
    void OnFrame() override;
};

// A banner that comes down from above.
class CombatNotification : public Component {
public:
    Ref<Label> _textTitle;
    Ref<StarRating> _rating;
    Ref<UIRect> _rectTransform;
    Vector2 offsetPosition;

    Ptr<CombatNotification> SetTitle(const std::string& text);
    Ptr<CombatNotification> SetRating(int stars);
    Ptr<CombatNotification> Show();
    Ptr<CombatNotification> Hide();
    Ptr<CombatNotification> FullReset();

    void OnDisabled() override;
};

// One kind of lost or used troops on the result screen.
class CombatResultDeadTroop : public Component {
public:
    Ref<IntTextValue> amountCounter;
    Ref<UIUnit> _icon;
    int _count = 0;

    void Initialize(Ptr<CharacterData> character, int count, int level);
    void ReleaseTheCounters();
};

// Entries of a battle report.
class CombatReportItemArtillery : public Component {
public:
    Ref<Label> ArtilleryLevel, Amount;
    Ref<UIImageLoader> imageLoader;

    void Initialize(const QuickCombatParseUnit& unit);
    void InitializeFollower(const QuickCombatParseUnit& unit);
};
class CombatReportItemCapo : public Component {
public:
    Ref<Label> CapoLevel, WeaponLevel;
    Ref<Image> WeaponImage;
    Ref<UIImageLoader> imageLoader;
    Shared<HeroInstanceInfo> hero;

    void Initialize(const Shared<HeroInstanceInfo>& shown);
    void OnClick();  // tells about the hero
};

// A developer's mark on the field.
class CombatTestObject : public Component {
public:
    Ref<PoolingObjectDestroy> poolingDestroy;
    Ref<SceneObject> Line, Dot;

    void Init(float showTime, bool hasLine, bool hasDot, float dotSize);
};

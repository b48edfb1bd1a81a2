/*
 * Declares the widgets that show VIP perks and the badges of bonuses. A perk list hands one
 * level's data to its rows, and a row keeps its perk kind next to the value it shows. A bonus
 * badge carries fields for both origins and is told apart by its origin tag.
 */
#pragma once
#include "game/Game.h"

class UIFamilyFlag;
struct ServerVipDataLevels;
// A scoped enum declared without a base has int underneath, so its size is known here and the
// widgets can hold one by value. The definitions have to keep that underlying type.
enum class BenefitActionType;
enum class PivotPosition;
enum class VipPerkEnum;

// A VIP perk with its value at a level.
class VipPerkListItem : public Component {
public:
    VipPerkEnum perkType{};
    Ref<Label> perkName, perkValue;
    Ref<Image> perkIcon;
    Ref<CanvasGroup> perkCanvas;
    float currentValue = 0;

    Ptr<SceneObject> NewSymbol() const;
    static std::string GetPerkName(VipPerkEnum perk);
    void NamePremium();  // says so when only premium gives it
    static float ModifyValue(float value, VipPerkEnum perk);
    static std::string GainText(float gain, VipPerkEnum perk);  // what a level adds
    void Initialize(const ServerVipDataLevels& vipData, int vipLevel);
    void OnRefreshVisual();
    void OnClickidido();
};

class VipPerkItemsCtrl : public Component {
public:
    // Initialize calls through each entry unchecked, so each has to be set by then. An empty list
    // does nothing.
    List<Ref<VipPerkListItem>> Perks;

    void Initialize(const ServerVipDataLevels& levelData, int level) {
        for (auto& perk : Perks) perk->Initialize(levelData, level);
    }
};

class VipSubItem : public Component {
public:
    Ref<Image> icon;
    Ref<Label> value;
    VipPerkEnum perkType{};

    void OnInit(const std::string& value, Ptr<Sprite> icon, VipPerkEnum perk);
    void OnButtonPress();
};

class VipRingUI : public Component {
public:
    Ref<Animator> animator;
    Ref<Image> rankImage, maskImage;
    Ref<Sprite> newFart;

    void Jiggle();
    void RankUp(int newRank, bool hasPremium);
    void SwapImages();
    void OnRankUpFinished();
    void Test1() { Jiggle(); }
    void Test2();
};

class UIBonusGlow : public Component {
public:
    void SomethingIsActive();

    void OnDisabled() override;
};

// Vip is 0, so a UIBonus whose Type is left at its default counts as a VIP bonus.
enum class BonusOriginType { Vip = 0, Family = 1 };

// The badge of a bonus that VIP or the family gives.
class UIBonus : public Component {
public:
    PivotPosition pivot{};
    BonusOriginType Type{};
    VipPerkEnum vipBonus{};
    BenefitActionType benefit{};
    Ref<UIBonusGlow> glowReference;
    Ref<Image> backGroundColor;
    Ref<SceneObject> FamilyParent, VipParentWithPerk;
    Ref<Image> VipParentWithPerkImage;
    Ref<Label> text;
    Ref<UIFamilyFlag> _flag;
    Color HasBonusTextColor, DoesNotHaveTextColor, HasBonusBGColor, DoesNotHaveBGColor, disabledLogoColor;
    Color HasBonusTextColorPremium, DoesNotHaveTextColorPremium, GrayscaleColor;
    Ref<CanvasGroup> GlobalCanvasGroup;

    // With two origins exactly one of these queries is true. A third origin would make both false,
    // so callers must then stop treating one as the opposite of the other.
    bool IsFamily() const { return Type == BonusOriginType::Family; }
    bool IsVIP() const { return Type == BonusOriginType::Vip; }
    void Refresh();
    void OnCheckInfo();

    void OnEnabled() override;

private:
    void ShowFamily(bool inFamily);
};

class BonusInfoListElement : public Component {
public:
    Color VipBackground, VipInactiveBackground, AllienceBackground, AllienceInactiveBackground;
    Color VipSecondTextColor, AllianceSecondTextColor;
    Ref<Label> title, descr;
    Ref<Image> picture, background;

    void Initialize(bool isVip, bool active);
};

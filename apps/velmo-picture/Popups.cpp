/*
 * Opens hovering popups one after another over an interface scene and saves a picture of each. The
 * table pairs a name with a function that fills the popup and the side it opens on; SavePopups
 * calls the function, opens what it returns, waits, and saves. One scene serves all popups of a
 * size, so each has to be closed and gone before the next is opened. Most contents are made up
 * here or taken from the game's own databases and words.
 */
#include "apps/velmo-picture/Popups.h"

#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/live/EventData.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/hud/HoveringHeroAbility.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringItems.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/HoveringRewards.h"
#include "game/hud/HoveringVip.h"
#include "game/rules/Perks.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

using engine::Graphics;

// The function returns a popup that is filled but not yet open, as SavePopups alone decides where
// it opens. Without a side given, it opens at the center.
struct Popup {
    const char* name;
    Ptr<HoveringPopup> (*fill)();
    PivotPosition side = PivotPosition::center;
};
// The popup describes a badge, so one is built just for it, with a child object already in place
// when UIBonus is added. The callers give a real value for either the perk or the benefit, to suit
// the origin, and leave the other at its default.
static Ptr<HoveringPopup> Bonus(BonusOriginType origin, VipPerkEnum perk, BenefitActionType benefit) {
    auto object = SceneObject::Make("Badge");
    SceneObject::Make("Shown")->SetParent(object);
    auto badge = object->Add<UIBonus>();
    badge->Type = origin;
    badge->vipBonus = perk;
    badge->benefit = benefit;
    return HoveringPopups::BonusInfo()->Init(badge);
}
// One reward step with three prizes, the middle one premium, so that both sorts stand side by
// side. It is made anew on each call and serves both "vipPrize" and "step".
static Shared<ProgressRewardItem> Step() {
    auto prize = [](const char* id, int amount, bool isPremium) {
        return New<JobRewardsDataItem>(JobRewardsDataItem{id, amount, isPremium});
    };
    return New<ProgressRewardItem>(
        ProgressRewardItem{150, false, {prize("90", 2500, false), prize("92", 40, true), prize("1000", 3, false)}});
}
// Followers first, then heroes. The list holds plain pointers and owns none of the characters.
static List<CharacterData*> Units() {
    List<CharacterData*> units;
    for (auto& unit : Database::Characters()->GetFollowerList()) units.Add(unit.Get());
    for (auto& unit : Database::Characters()->GetHeroList()) units.Add(unit.Get());
    return units;
}
// Built when the program starts, before there is any scene. That is why each lookup of a word, a
// character or a chest stands inside a lambda: it runs only once SavePopups has made the
// InterfaceScene. A lookup moved out of its lambda would run too early.
static const List<Popup> popups = {
    {"info",
     []() -> Ptr<HoveringPopup> {
         return HoveringPopups::BasicInfo()->Init(Words("resource_Cash_name"), Words("resource_Cash_info"));
     },
     PivotPosition::top},
    {"action",
     []() -> Ptr<HoveringPopup> {
         // An empty title, to show the popup with text and a button only.
         return HoveringPopups::BasicInfo()->Init("", Words("attack_cost_info_descr"))->AddAction("recruit", {});
     },
     PivotPosition::left},
    {"hint",
     []() -> Ptr<HoveringPopup> { return HoveringPopups::BasicInfoAlt()->Init("", Words("resource_Cash_info")); },
     PivotPosition::topLeft},
    {"attack",
     []() -> Ptr<HoveringPopup> {
         return HoveringPopups::AttackCostInfo()->Init(Words("attack_cost"), Words("attack_cost_info_descr"), true);
     },
     PivotPosition::bottomRight},
    {"resource",
     []() -> Ptr<HoveringPopup> {
         return HoveringPopups::RequirementResources()->Init(Words("resource_Flowers_name"),
                                                             Words("resource_Flowers_info"));
     },
     PivotPosition::bottomCenter},
    {"stat", []() -> Ptr<HoveringPopup> { return HoveringPopups::Stats()->Init(Words("damage"), "", 40, 100); }},
    {"bonus", []() -> Ptr<HoveringPopup> { return Bonus(BonusOriginType::Vip, VipPerkEnum::SoldierTraining, {}); }},
    {"family",
     []() -> Ptr<HoveringPopup> { return Bonus(BonusOriginType::Family, {}, BenefitActionType::BUILD_TIME); }},
    {"vipLevel",
     []() -> Ptr<HoveringPopup> {
         // Three perks with no icon or text of their own, only the perk's kind.
         List<Shared<ProgressInfoData>> perks;
         for (auto perk : {VipPerkEnum::CashProduction, VipPerkEnum::BuildSpeed, VipPerkEnum::CapoHP})
             perks.Add(New<ProgressInfoData>(nullptr, "", perk));
         return HoveringPopups::VipInfoPop()->Init(perks, 6);
     },
     PivotPosition::top},
    {"vipPrize", []() -> Ptr<HoveringPopup> { return HoveringPopups::VipChestInfo()->Init(Step()); },
     PivotPosition::top},
    {"ability",
     []() -> Ptr<HoveringPopup> {
         return HoveringPopups::HeroAbilityInfo()->Init(Database::Characters()->GetCharacterData(8000));
     }},
    {"film",
     []() -> Ptr<HoveringPopup> {
         return HoveringPopups::HeroAbilityInfoVideo()->Init(Database::Characters()->GetCharacterData(8003));
     }},
    {"chest",
     []() -> Ptr<HoveringPopup> {
         // Takes the first predefined chest, as "chances" does below, so the database must have at
         // least one.
         return HoveringPopups::PossibleRewards()->Init(Database::Chests()->listOfPredefinedChests[0]);
     },
     PivotPosition::bottom},
    {"chances",
     []() -> Ptr<HoveringPopup> {
         // One icon for both rows; only the chances differ, and they add up to 100%.
         auto icon = Database::Chests()->listOfPredefinedChests[0]->ChestVisual()->icon;
         return HoveringPopups::DropChances()->Init({New<IconWithTextValues>(IconWithTextValues{icon, "40%"}),
                                                     New<IconWithTextValues>(IconWithTextValues{icon, "60%"})});
     }},
    {"step", []() -> Ptr<HoveringPopup> { return HoveringPopups::JobRewardsInfo()->Initialize(Step()); }},
    {"bounty",
     []() -> Ptr<HoveringPopup> {
         using Prize = NetworkFiles_FamilyBountiesPackDataSettingsList;
         // Three prizes of rising difficulty, whose first two numbers grow from 10 and 20 to 30
         // and 60 while the last two stay the same.
         return HoveringPopups::BountyLoot()->Init(
             "", {New<Prize>(Prize{"easy", 10, 20, 3600, 7200}), New<Prize>(Prize{"medium", 20, 40, 3600, 7200}),
                  New<Prize>(Prize{"hard", 30, 60, 3600, 7200})});
     },
     PivotPosition::top},
    {"levels",
     []() -> Ptr<HoveringPopup> {
         // The only popup here that needs a building in the player's world, so the scene has to
         // provide 5500.
         return HoveringPopups::UpgradeLevels()->Init(Units(), Player::PrimaryWorld()->GetBuildingById(5500));
     },
     PivotPosition::mouseBottomCenter},
    {"refill",
     []() -> Ptr<HoveringPopup> {
         // Static, so that the event outlives this function while the popup is on the screen. A
         // new one is made on each call, or the prices would pile up with each further size. They
         // come to 9, 45 and 180 for 1, 5 and 20.
         static Ref<DefenseEventData> event;
         event = engine::Asset::Create<DefenseEventData>();
         event->_data->coins = New<DefenseEventData_DefenseCoinsData>();
         for (int amount : {1, 5, 20})
             event->_data->coins->prices.Add(New<DefenseCoinsPriceData>(DefenseCoinsPriceData{amount, amount * 9}));
         return HoveringPopups::DefenseEventRefill()->Initialize(event, "defense_event");
     }},
    {"most",
     []() -> Ptr<HoveringPopup> { return HoveringPopups::UseAmount()->Init(12, CollectionItemType::vip_items); },
     PivotPosition::right},
};

List<std::string> SavePopups(const List<std::string>& words, const std::string& language) {
    // Works on a copy, since words is constant and popup names have to be taken out before the
    // rest can be read as sizes. With no name among the words, all popups are shown.
    List<std::string> files, chosen, sizes = words;
    for (auto& popup : popups)
        if (sizes.Remove(popup.name)) chosen.Add(popup.name);
    if (sizes.Empty()) sizes = {"1920x1080"};
    for (auto& size : sizes) {
        int width = 0, height = 0;
        std::sscanf(size.c_str(), "%dx%d", &width, &height);
        // Leaves the loop instead of returning, so Stop below is still called.
        if (Graphics::Start(engine::GraphicsMode::Offscreen, width, height) == engine::GraphicsMode::Headless) break;
        // Made once for each size and language, then given 2 seconds to settle before the first
        // popup.
        InterfaceScene scene(width, height, language);
        scene.Wait(2);
        for (auto& popup : popups) {
            if (!chosen.Empty() && !chosen.Contains(popup.name)) continue;
            Guard(popup.name, [&] {
                // The point is a share of the picture, so it moves with the size: at 1920x1080 it
                // is about 1190, 594. It lies off the middle, and the side tells how the popup is
                // placed about it.
                popup.fill()->Open({width * 0.62f, height * 0.55f}, popup.side);
                scene.Wait(0.6f);
                files.Add(Format("out/popup-{0}-{1}-{2}.png", popup.name, size, language));
                Graphics::SavePicture(files.Last());
            });
            // Stands outside the guarded part and is followed by a wait, so that the last popup
            // has time to vanish and doesn't show in the next picture.
            HoveringPopups::CloseAll();
            scene.Wait(0.4f);
        }
    }
    Graphics::Stop();
    return files;
}

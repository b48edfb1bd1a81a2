#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/buttons/ProcessButtons.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/world/TestHome.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

TEST(FinishNow, EndsAnUpgradeForWhatItsTimeCosts) {
    TestHome home;
    auto headquarters = home.Find(5000);
    EXPECT_TRUE(headquarters->Upgrade(false));
    home.Wait(1);
    ASSERT_TRUE(headquarters->builderProcessActive());
    int64_t before = CashManager::ResorceAmount(ResourceType::Gold);
    headquarters->Select(false);
    auto button = SceneObject::MakeWith<UIButtonFinishNow>("finish");
    button->textRubies = SceneObject::MakeWith<Label>("price", button->Object());
    button->Show(0);
    EXPECT_EQ(button->textRubies->Text(), "2");
    button->OnEvent();
    home.Wait();
    EXPECT_EQ(headquarters->level(), 1) << "it asks before it spends";
    home.Window<UIWindowValidate>()->OnButtonAccept();
    home.Wait(1);
    EXPECT_EQ(headquarters->level(), 2);
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), before - 2);
}

TEST(BuildingRequirements, ListWhatIsMissingOnly) {
    TestHome home;
    auto list = SceneObject::MakeWith<UIBuildingRequirements>("list");
    list->itemParent = list->Object();
    list->prefabItem = SceneObject::MakeWith<UIBuildingRequirementItem>("row", list->Object());
    list->prefabItem->_name = SceneObject::MakeWith<Label>("name", list->prefabItem->Object());
    auto rows = [&] {
        App::Step();
        return list->Object()->GetAllBelow<UIBuildingRequirementItem>().Count();
    };
    auto headquarters = home.Find(5000);
    EXPECT_FALSE(UIBuildingRequirements::HasRequirementsNotMet(headquarters));
    list->Initialize(headquarters);
    EXPECT_EQ(rows(), 0);
    headquarters->SetLevel(2, false);
    EXPECT_TRUE(UIBuildingRequirements::HasRequirementsNotMet(headquarters));
    list->Initialize(headquarters);
    list->Initialize(headquarters);
    int missing = rows();
    EXPECT_GT(missing, 0);
    EXPECT_LE(missing, 3);
}

/*
 * Celebrates over a building that something is finished: the model jumps, and a banner with a
 * title, optional news and flying paper appears above it. Celebrate and TellResearched choose the
 * words and must ask IsSeen before they call Show, which relies on the main camera being there. If
 * the building is out of sight, the first returns false and the second falls back to a system
 * message. The banner destroys itself after it has shrunk away.
 */
#include "game/world/objects/ReadyBanner.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Particles.h"
#include "engine/ui/UIRect.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

using engine::Ease;

FIELDS(ReadyBanner, title, unlocked, news, face, paper)

static List<std::string> UnlockedBy(const Velmo::Building& building) {
    // Only what is new at exactly this level is listed: a headquarters reaching 4 names the kinds
    // whose first one needs level 4, not those that needed 3.
    List<std::string> names;
    if (building.isHQ())
        for (auto& data : Database::Buildings()->AllBuildings)
            if (data->IncludeInBuilder && UIBuildingUpgradeView::UnlockableBuilding(data->buildingType) &&
                data->GetMainBaseRequiredLevel(1) == building.level())
                names.Add(data->Name());
    // Units come from the level data of any building, not only the headquarters. An id of 0 and an
    // id without character data are passed over.
    auto level = building.levelData();
    for (auto* units : {&level->unlockCapo, &level->unlockArtillery, &level->unlockFollower})
        for (int id : *units)
            if (auto unit = id ? Database::Characters()->GetCharacterData(id) : nullptr) names.Add(unit->Name());
    return names;
}

// Two to a line: that has room on upright phones, and beside the jobs.
static std::string InLines(const List<std::string>& names) {
    bool isArabic = LocalizationManager::RequiresRTL();
    // In right-to-left text the space and the line break come before the comma instead of after
    // it.
    std::string lines = names.Empty() ? "" : names.First(), beside = isArabic ? " ," : ", ",
                below = isArabic ? "<br>," : ",<br>";
    // The first name is already in place, so odd positions go beside and even ones below: A, B, C
    // and D become "A, B,<br>C, D".
    for (int i = 1; i < names.Count(); i++) lines = Beside(lines, names[i], i % 2 ? beside : below);
    return lines;
}

static void Jump(Ptr<SceneObject> model) {
    // Kept so that the model lands at the height it left. The rise joins the stretch instead of
    // waiting for it, and the last step brings the scale back to 1.
    float ground = model->LocalPosition().y;
    Tweens::Sequence()
        .Append(Tweens::Scale(model, {1.12f, 0.8f, 1.12f}, 0.14f).Easing(Ease::SineOut))
        .Append(Tweens::Scale(model, {0.93f, 1.16f, 0.93f}, 0.16f).Easing(Ease::SineOut))
        .Join(Tweens::MoveLocalY(model, ground + 0.7f, 0.2f).Easing(Ease::SineOut))
        .Append(Tweens::MoveLocalY(model, ground, 0.18f).Easing(Ease::SineIn))
        .Append(Tweens::Scale(model, {1, 1, 1}, 0.5f).Easing(Ease::BackOut))
        .Owner(model);
}

static bool IsSeen(const Velmo::Building& building) {
    auto& hub = *Velmo::Game::Instance;
    auto camera = hub.MainCamera();
    if (!hub.isHomeWorld || !camera || GameUI::IsAnyWindowOpened()) return false;
    Vector3 place = camera->WorldToViewport(building.Object()->Position());
    // Viewport places run from 0 to 1 across the screen. The margin is wider at the top, so a
    // building at height 0.88 counts as unseen though it is on the screen.
    return place.x > 0.1f && place.x < 0.9f && place.y > 0.1f && place.y < 0.85f;
}
static std::string Level(int level) { return Words("level_model", level); }

bool ReadyBanner::Celebrate(Velmo::Building& building) {
    if (!IsSeen(building)) return false;
    auto names = UnlockedBy(building);
    // A building at level 1 has just been built, so its name says more than its level.
    Show(building, building.level() > 1 ? Level(building.level()) : building.buildingData->Name(),
         names.Empty() ? "" : Named(Words("unlocks"), InLines(names)));
    return true;
}
void ReadyBanner::TellResearched(int unitId, Ptr<Velmo::Building> building, const std::string& words) {
    auto unit = Database::Characters()->GetCharacterData(unitId);
    // An unknown unit, no building or a building out of sight all end in the plain message, so the
    // news isn't lost.
    if (!unit || !building || !IsSeen(*building)) return SystemMessages::AddMessage(words);
    Show(*building, Level(unit->ServerItemLevel()), unit->Name());
}

// Above a building high on the screen, its words would hide behind the bars and the messages below them. They come
// nearer instead of down, so that no roof hides them.
static void KeepInView(Ptr<SceneObject> face, float height) {
    auto camera = Velmo::Game::Instance->MainCamera();
    const float highest = 0.72f;
    // The horizontal part of the face's up direction. The face has to lean, since an upright one
    // would make this zero and the division below impossible.
    Vector3 up = face->Up(), back = {up.x, 0, up.z};
    float foot = camera->WorldToViewport(face->Position()).y;
    float top = camera->WorldToViewport(face->Position() + up * height).y;
    if (top <= highest) return;
    // The excess on the screen turned into world units along the face: with height 4, foot at 0.6
    // and top at 0.8 it is 4 * 0.08 / 0.2 = 1.6. Dividing by Dot(back, up) makes the horizontal
    // step count for just that much along up.
    float down = height * (top - highest) / (top - foot);
    face->SetPosition(face->Position() - back * (down / Dot(back, up)));
}

void ReadyBanner::Show(Velmo::Building& building, const std::string& title, const std::string& info) {
    if (building._renderer && building._renderer->content()) Jump(building._renderer->content());
    auto banner = engine::Templates::Make<ReadyBanner>("looks/Ready", building.Object());
    banner->title->SetText(title);
    // Hidden before the layout is rebuilt, so that an empty plate doesn't add to the measured
    // height.
    banner->news->SetActive(!info.empty());
    banner->unlocked->SetText(info);
    for (auto* bits : banner->paper->GetAllBelow<engine::ParticleSystem>(true)) bits->Play();
    auto face = banner->face;
    // Read before the scale is set to 0 below, as it is the size the banner grows back to.
    float size = face->LocalScale().x;
    auto words = banner->news->Parent()->Get<UIRect>();
    // The texts have just changed, so the layout must be rebuilt before its size is read.
    words->Rebuild();
    KeepInView(face, size * words->Size().y);
    face->SetLocalScale(0);
    Tweens::Scale(face, size, 0.45f).Easing(Ease::BackOut).Delay(0.25f);
    // With news to read the banner stays longer: it starts to shrink after 4.5 instead of 2.6, and
    // only the end of that tween destroys it.
    Tweens::Scale(face, 0, 0.25f).Easing(Ease::SineIn).Delay(info.empty() ? 2.6f : 4.5f).OnComplete([banner] {
        banner->Object()->Destroy();
    });
}

/*
 * Builds one interface template by itself, draws it off-screen into a picture for each wanted size
 * and looks for layout faults. Save runs the steps in a fixed order: start the graphics, lay the
 * land, Show, Faults, write the picture, reset the application. Show makes the canvas and the
 * template, fills empty lists, changes the words and lets time pass before anything is measured.
 * Faults holds the laid-out rectangles against the current screen size, so it belongs after Show.
 */
#include "engine/ui/ScreenPicture.h"

#include <cstdio>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/Renderers.h"
#include "engine/input/Input.h"
#include "engine/ui/Screens.h"
#include "engine/ui/Theme.h"
#include "engine/ui/UI.h"

namespace engine {
void ScreenPicture::BuildLand() {
    if (!Camera::Main()) {
        auto eye = SceneObject::MakeWith<Camera>("camera");
        eye->Object()->SetPosition({-13, 17, -13});
        eye->Object()->SetEuler({42, 45, 0});
    }
    auto ground = SceneObject::MakeWith<MeshRenderer>("ground");
    ground->mesh = Mesh::Plane();
    ground->tint = Color::Parse("#86AE4E");
    ground->Object()->SetLocalScale(120);
    struct Place {
        const char* model;
        float x, z;
    };
    for (auto& place : {Place{"headquarters_3", 0, 0},
                        {"cash-storage_3", 4.5f, 1},
                        {"flower-farm_2", -4.5f, 1.5f},
                        {"turret_3", 3, -4},
                        {"rocket-tower", -3.5f, -3.5f},
                        {"laboratory_2", 0.5f, 5.5f},
                        {"oak", -7, 5},
                        {"pine", 7.5f, 5},
                        {"cottage", 7, -2.5f},
                        {"hero-altar", -7.5f, -2},
                        {"mortar", 8.5f, 1.5f},
                        {"infantry-factory_2", -4, 7},
                        {"oak", 5.5f, 7.5f},
                        {"pine", -10.5f, 1},
                        {"oak", 1.5f, -9},
                        {"water-tower", 5, 10.5f}})
        MakeModel(place.model)->SetPosition({place.x, 0, place.z});
}

void ScreenPicture::FillLists() {
    for (auto* list : SceneObject::FindAll<RecyclingList>()) {
        if (list->IsSetUp() || !list->row) continue;
        List<std::string> samples;
        for (auto* child : list->View()->content->Object()->Children()) samples.Add(child->name);
        list->SetUp(24, [samples](RecyclingList& from, int index) {  // the first one may be the chosen one
            int count = samples.Count();
            // Each sample is shown once, then all but the first take turns: with 3 samples, rows 0
            // to 5 take 0, 1, 2, 2, 1, 2. A single sample serves for every row.
            return from.NewRow(
                samples[index < count ? index : std::min(1, count - 1) + index % std::max(count - 1, 1)]);
        });
    }
    for (auto* list : SceneObject::FindAll<CellList>())
        if (list->Count() == 0) list->SetUp(24);
    for (auto* carousel : SceneObject::FindAll<Carousel>())
        if (carousel->Count() == 0) carousel->SetUp(8);
}

static void Change(Ptr<SceneObject> screen, ScreenPicture::Words words) {
    if (words == ScreenPicture::Words::AsTheyAre) return;
    const List<std::string> arabic = {"الجيش", "قاعدتك", "ترقية", "العائلة", "مكافأة", "هجوم", "البناء", "متجر"};
    int next = 0;
    for (auto* label : screen->GetAllBelow<Label>(true)) {
        List<std::string> all = Split(label->Text(), ' ');
        for (auto& word : all) {
            // Words with "<", "{" or a digit stay as they are. The size is in bytes, and more than
            // 3 are needed. The long form repeats the end of the word: "Settings" has 8, 8 * 3 / 5
            // is 4, and it becomes "Settingsings".
            bool isWord = word.size() > 3 && word.find_first_of("<{0123456789") == word.npos;
            if (isWord)
                word =
                    words == ScreenPicture::Words::Long ? word + word.substr(word.size() * 3 / 5) : arabic[next++ % 8];
        }
        label->SetText(Join(" ", all));
    }
}

Ptr<SceneObject> ScreenPicture::Show(const std::string& path, Words words) {
    auto canvas = SceneObject::Make("Canvas");
    canvas->Add<CanvasScaler>();
    canvas->Add<Canvas>();
    Ptr<SceneObject> screen = Templates::Make(path, canvas);
    if (screen->FindBelow("outside")) {  // a popup: what lies below it is darkened
        auto shade = SceneObject::MakeWith<Panel>("shade", canvas);
        shade->Rect()->Stretch();
        Theme::Dress(shade->Object(), "shade");
        // First among its siblings, so it is drawn before the popup and darkens what is behind.
        shade->Object()->SetFirstSibling();
    }
    // Before Change, which reaches only the labels that exist by then, so that those of new rows
    // are changed as well.
    FillLists();
    Change(screen, words);
    App::StepFor(0.2f);
    return screen;
}

Vector2Int ScreenPicture::ParseSize(const std::string& size) {
    Vector2Int pixels;
    if (std::sscanf(size.c_str(), "%dx%d", &pixels.x, &pixels.y) != 2) throw Error("no size: " + size);
    return pixels;
}

// Without a slash, rfind gives npos, and npos + 1 is 0, so the whole name is kept. "shop/offers"
// at "1080x1920" with long words gives "out/offers-1080x1920-long.png".
std::string ScreenPicture::FileOf(const std::string& screen, const std::string& size, Words words) {
    const char* kind = words == Words::Long ? "-long" : words == Words::Arabic ? "-arabic" : "";
    return "out/" + screen.substr(screen.rfind('/') + 1) + "-" + size + kind + ".png";
}

List<std::string> ScreenPicture::Save(const std::string& path, const List<std::string>& sizes, Words words) {
    List<std::string> files;
    for (auto& size : sizes) {
        Vector2Int pixels = ParseSize(size);
        // No later size is tried when nothing can be drawn; Stop still runs, and files made before
        // are still returned.
        if (Graphics::Start(GraphicsMode::Offscreen, pixels.x, pixels.y) == GraphicsMode::Headless) break;
        BuildLand();
        Ptr<SceneObject> screen = Show(path, words);
        for (auto& fault : Faults(screen)) Log::Warning(size + ": " + fault);
        files.Add(FileOf(path, size, words));
        Graphics::SavePicture(files.Last());
        App::Reset();
    }
    Graphics::Stop();
    return files;
}

static std::string PathOf(Ptr<const SceneObject> object, Ptr<const SceneObject> screen) {
    std::string path = object->name;
    for (auto above = object->Parent(); above && above != screen; above = above->Parent())
        path = above->name + "/" + path;
    return path;
}

List<std::string> ScreenPicture::Faults(Ptr<SceneObject> screen) {
    List<std::string> faults;
    auto tell = [&](Ptr<const Component> at, const std::string& what) {
        std::string fault = PathOf(at->Object(), screen) + ": " + what;
        // The text tells faults apart, so rows of the same name with the same fault are told once.
        if (!faults.Contains(fault)) faults.Add(fault);
    };
    for (auto* label : screen->GetAllBelow<Label>()) {
        if (label->Text().empty() || label->Overflow() == TextOverflow::Ellipsis) continue;
        Ptr<UIRect> rect = label->Rect();
        bool wraps = label->Overflow() == TextOverflow::Wrap;
        // Two units of tolerance: a text 202 wide passes in a rectangle 200 wide. Height counts
        // only where lines wrap.
        if (label->TextWidth() > rect->Width() + 2 || (wraps && label->TextHeight() > rect->Height() + 2))
            tell(label, "there is no room for \"" + label->Text() + "\"");
    }
    Rect all{-1, -1, Input::ScreenSize().x + 2, Input::ScreenSize().y + 2};
    for (auto* part : screen->GetAllBelow<Component>()) {
        const TypeInfo* type = FindType(typeid(*part));
        if (!type || !CanBePressed(*type) || !part->Object()->Rect()) continue;
        // A slider that takes no input, such as the one made for "progress", needs no room for a
        // finger.
        if (auto slider = As<Slider>(part); slider && !slider->IsInteractable()) continue;
        Ptr<UIRect> rect = part->Object()->Rect();
        auto graphic = part->Get<Graphic>();
        // The reach counts on both sides: a button 80 high with a reach of 15 comes to 110 and
        // passes; with 14 it comes to 108, below 109.5, and is told.
        float reach = graphic ? graphic->reach_ * 2 : 0;
        if (std::min(rect->Width(), rect->Height()) + reach < FingerSize - 0.5f)
            tell(part, Format("too small for a finger: {0:0} × {1:0}", rect->Width() + reach, rect->Height() + reach));
        // What stands in a scroll view may lie off the screen until it is scrolled to, so only its
        // size is checked.
        if (part->Object()->GetAbove<ScrollView>()) continue;
        Vector2 low = rect->LocalToScreen(rect->Area().Min()), high = rect->LocalToScreen(rect->Area().Max());
        if (!all.Contains(low) || !all.Contains(high)) tell(part, "it isn't on the screen");
    }
    return faults;
}
}  // namespace engine

// How large scenes do on a phone: a quarter of this machine's speed, and a graphics card that wants few triangles and
// few calls. NoDriver_bench.cpp stands in for the card.
#include <benchmark/benchmark.h>

#include <ctime>

#include "engine/Engine.h"
#include "engine/content/AssetStore.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Model.h"
#include "engine/draw/SceneDrawing.h"
#include "engine/motion/Animator.h"
#include "engine/motion/BakedFigure.h"
#include "engine/motion/Particles.h"
#include "engine/ui/UI.h"

using namespace engine;

namespace {
constexpr double Phone = 4;  // times as slow

// Only differences between two calls mean something. Waiting and the work of other threads are not
// in it. 2 s and 500000 ns give 2000.5.
double Milliseconds() {  // of this thread's work, whatever else the machine does
    timespec now;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

const char* const Buildings[] = {"headquarters_5",  "hideout_3", "turret_3",        "mortar_2",    "laboratory_3",
                                 "flower-farm_3",   "cottage",   "cash-storage_3",  "generator",   "sniper-tower_2",
                                 "missile-battery", "workshop",  "vehicle-factory", "water-tower", "rocket-tower",
                                 "shift-cannon",    "grove",     "ice-tower",       "hero-altar",  "bakery"};
const char* const Units[] = {"marine",     "villager", "brute",     "builder",      "big-axe-king",
                             "blaze",      "copy-cat", "doge-king", "gorilla-king", "kasumi",
                             "markswoman", "mira",     "saboteur",  "spectre",      "the-doctor",
                             "viking",     "warrior",  "wrecker",   "critter",      "colossus"};

// Everything in view from above, as at the end of a pinch.
void Look(float wide) {
    Graphics::Start(GraphicsMode::Offscreen, 1280, 720);
    auto camera = SceneObject::MakeWith<Camera>("camera");
    camera->fieldOfView = 26;
    // The direction is about 1.07 long, so wide = 40 puts the camera some 103 units away. The
    // narrow angle of view makes up for the distance.
    camera->Object()->SetLocalPosition(Vector3{-0.45f, 0.75f, -0.62f} * (wide * 2.4f));
    camera->Object()->LookAt({0, 0, 0});
    camera->farPlane = 1000;
    SceneObject::MakeWith<Light>("sun")->Object()->SetLocalEuler({44, 62, 0});
}

// Sets models in a square grid around from, going through the kinds in turn; kinds must not be
// empty.
void Put(const List<std::string>& kinds, int count, float apart, Vector3 from) {
    // Rounded up so that all find room: 500 gives 23 columns, from -11 to 11, and 22 rows. With
    // apart = 3.4 they reach 37.4 to each side.
    int side = int(std::ceil(std::sqrt(float(count))));
    for (int i = 0; i < count; i++)
        MakeModel(kinds[i % kinds.Count()])
            ->SetLocalPosition(from + Vector3{float(i % side - side / 2), 0, float(i / side - side / 2)} * apart);
}

struct Walk : Component {
    float phase = 0;
    List<SceneObject*> limbs;
    void OnFrame() override {
        phase += Time::Delta() * 5;
        // A fixed step for each frame, so every figure changes its place in every frame and
        // nothing about it can be kept from the last.
        Object()->SetLocalPosition(Object()->LocalPosition() + Object()->Forward() * 0.01f);
        float swing = std::sin(phase) * 38;
        // Neighbours in the list swing against each other. With all four found, legL goes with
        // armR and legR with armL, so the order of the names in PutFigures matters.
        for (int i = 0; i < limbs.Count(); i++) limbs[i]->SetLocalEuler({i % 2 ? swing : -swing, 0, 0});
    }
};

// The list is in order of creation, and callers pick from it by index. It does not own the
// figures.
List<SceneObject*> PutFigures(const List<std::string>& kinds, int count, float apart) {
    List<SceneObject*> all;
    for (int i = 0; i < count; i++) {
        Ptr<SceneObject> figure = MakeFigure(kinds[i % kinds.Count()]);
        // The row is not rounded, so each figure stands a twentieth of a row behind the one
        // before: the rows run slanted.
        figure->SetLocalPosition({float(i % 20 - 10) * apart, 0, (float(i) / 20 - 7) * apart});
        auto walk = figure->Add<Walk>();
        // A different start for each, so that they do not all swing in step.
        walk->phase = float(i);
        for (const char* name : {"legL", "legR", "armR", "armL"})
            if (Ptr<SceneObject> limb = figure->FindBelow(name)) walk->limbs.Add(limb);
        all.Add(figure);
    }
    return all;
}

List<Canvas*> PutBars(const List<SceneObject*>& over) {
    List<Canvas*> bars;
    for (Ptr<SceneObject> figure : over) {
        auto bar = SceneObject::MakeWith<Canvas>("bar", figure);
        bar->SetSpace(CanvasSpace::World);
        bar->Object()->SetLocalPosition({0, 1.6f, 0});
        // Turns the 100 by 14 of the bar into 1 by 0.14 units of its figure.
        bar->Object()->SetLocalScale(0.01f);
        bar->Rect()->SetSizeDelta({100, 14});
        // The full black one comes first, as the ground; the green one covers 60 percent of it
        // from the left.
        for (float part : {1.f, 0.6f}) {
            auto panel = SceneObject::MakeWith<Panel>("panel", bar->Object());
            panel->Rect()->SetAnchors({0, 0}, {part, 1});
            panel->Rect()->SetSizeDelta({});
            panel->SetColor(part == 1 ? Color::Black : Color::Green);
        }
        bars.Add(bar);
    }
    return bars;
}

// A screen full of widgets; the returned text changes with every frame.
Ptr<Label> PutInterface() {
    auto canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    Ptr<Label> last = nullptr;
    // 20 columns and 25 rows, 64 by 28 apart, which fills 1280 by 700. With a picture and two
    // texts in each panel that makes 2000 widgets.
    for (int i = 0; i < 500; i++) {
        auto row = SceneObject::MakeWith<Panel>("Row", canvas);
        row->Rect()->SetAnchors({0, 0}, {0, 0});
        row->Rect()->SetAnchoredPosition({float(i % 20) * 64 + 32, float(i / 20) * 28 + 14});
        row->Rect()->SetSizeDelta({60, 26});
        SceneObject::MakeWith<Image>("Picture", row->Object())->Rect()->SetSizeDelta({20, 20});
        for (int t = 0; t < 2; t++) {
            last = SceneObject::MakeWith<Label>("Text", row->Object());
            last->SetText(i);
        }
    }
    return last;
}

// Measures frames of what stands there now.
void Run(benchmark::State& state, const std::function<void()>& change = {}) {
    // Not measured: lets what happens only in the first steps pass.
    for (int i = 0; i < 5; i++) App::Step();
    List<double> times;
    for (auto _ : state) {
        // Before the clock starts: the change itself is not counted, only the work it causes in
        // the step and the drawing.
        if (change) change();
        double start = Milliseconds();
        App::Step();
        Graphics::DrawFrame();
        times.Add(Milliseconds() - start);
    }
    times.Sort();
    // The counts are of the last frame drawn, and they are read before the graphics stop.
    const Graphics::Counts& counts = Graphics::FrameCounts();
    // The middle one of the sorted times, the 301st of 600, so a few slow frames do not move it.
    state.counters["phone_ms"] = times[times.Count() / 2] * Phone;
    // The aims are only shown beside the measured values; nothing fails when they are missed.
    state.counters["aim_ms"] = 8;
    state.counters["triangles"] = counts.triangles;
    state.counters["aim_triangles"] = 300000;
    state.counters["calls"] = counts.drawCalls;
    state.counters["aim_calls"] = 150;
    // The next benchmark starts its own graphics and must find an empty scene.
    App::Reset();
    Graphics::Stop();
}

void FrameOfLargeBase(benchmark::State& state) {
    // Comes first, since it starts the graphics that everything after it is drawn with.
    Look(40);
    Put(List<std::string>(Buildings, std::end(Buildings)), 500, 3.4f, {});
    List<SceneObject*> units = PutFigures(List<std::string>(Units, std::end(Units)), 300, 3.4f);
    // Only the first 60 of the 300 figures get a bar.
    PutBars(List<SceneObject*>(units.begin(), units.begin() + 60));
    Ptr<Label> text = PutInterface();
    int count = 0;
    // A new number each time, so the text has to be laid out again in every frame.
    Run(state, [&] { text->SetText(count++); });
}
// The fixed number keeps the library from choosing its own, so the middle is always taken from 600
// frames.
BENCHMARK(FrameOfLargeBase)->Unit(benchmark::kMillisecond)->Iterations(600);

void FrameOfBattle(benchmark::State& state) {
    Look(22);
    Put(List<std::string>(Buildings, std::end(Buildings)), 100, 4, {});
    // 250 pieces one unit apart make a dense block 16 wide. The shift of -2 is in world units and
    // is not multiplied by apart.
    Put({"wall_3"}, 250, 1, {0, 0, -2});
    List<SceneObject*> units = PutFigures(List<std::string>(Units, std::end(Units)), 300, 2);
    PutBars(units);
    for (int i = 0; i < 50; i++) {
        // Every third figure, up to index 147; the effects below take every fourth, up to 236, so
        // there must be at least 237 figures.
        auto text = SceneObject::MakeWith<TextRenderer>("text", units[i * 3]);
        text->Object()->SetLocalPosition({0, 2, 0});
        text->text = "-" + std::to_string(i * 7);
        text->facesCamera = true;
    }
    for (int i = 0; i < 60; i++) {
        auto effect = SceneObject::MakeWith<ParticleSystem>("effect", units[i * 4]);
        effect->rate = 30;
        effect->SetLifetime(1);
        // Half of them get another material, so both kinds are in the same frame.
        if (i % 2) effect->SetMaterial(Material::Make("Particle"));
    }
    // As long as a particle lives, so the measuring starts with the effects filled: about 30 in
    // each, 1800 in all.
    App::StepFor(1);
    Run(state);
}
BENCHMARK(FrameOfBattle)->Unit(benchmark::kMillisecond)->Iterations(600);

// A thousand onlookers, with bones (0) and with baked moves (1).
void FrameOfCrowd(benchmark::State& state) {
    Look(40);
    Ref<AnimationController> moves = AssetStore::Get<AnimationController>("citizen");
    for (int i = 0; i < 1000; i++) {
        // The baked kind needs just one empty object for a figure; the other brings its bones as
        // objects.
        Ptr<SceneObject> figure = state.range(0) ? SceneObject::Make() : MakeFigure("builder");
        figure->SetLocalPosition({float(i % 40 - 20) * 2, 0, float(i) / 40 * 2 - 25});
        if (state.range(0)) {
            auto look = figure->Add<BakedRenderer>();
            look->model = "builder";
            look->controller = moves;
            // Spread over the 80 frames of the move, so neighbours are at different places in it.
            look->Own()->SetFloat("_displayFrame", float(i % 80));
        } else {
            auto animator = figure->Add<Animator>();
            animator->SetController(moves);
            animator->Play("Walk");
        }
    }
    Run(state, [&] {
        if (!state.range(0)) return;
        // In this scene the baked figures are the only renderers, so all that are active can be
        // moved on.
        for (Renderer* look : Renderer::AllActive()) {
            Ptr<Material> material = look->Own();
            // 0.4 for each drawn frame, starting again at 80: one round takes 200 frames.
            material->SetFloat("_displayFrame", std::fmod(material->GetFloat("_displayFrame") + 0.4f, 80.0f));
        }
    });
}
BENCHMARK(FrameOfCrowd)->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(100);

// The longest frame while things are seen for the first time.
template <class Show>
void RunFirst(benchmark::State& state, int count, Show show) {
    Graphics::Start(GraphicsMode::Offscreen, 1280, 720);
    // Half a millisecond of this machine. It is set after the start and before the first frame is
    // drawn.
    SceneDrawing::patience = 0.002 / Phone;  // as in a window: 2 ms of the phone's time
    // Opening the fonts is work done once, and must not be taken for the first use of a letter.
    Font::OpenAll();
    SceneObject::MakeWith<Camera>("camera");
    auto canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    SceneObject::MakeWith<Image>("Picture", canvas);
    SceneObject::MakeWith<Label>("Text", canvas)->SetText("Ready");
    App::Step();
    // One picture and one text are drawn beforehand, so what every first frame costs is not
    // counted with the things shown later.
    Graphics::DrawFrame();
    double worst = 0;
    for (auto _ : state)
        for (int i = 0; i < count; i++) {
            double start = Milliseconds();
            // Inside the measured time, unlike the change in Run: making the thing is part of its
            // first use.
            show(i, canvas);
            App::Step();
            Graphics::DrawFrame();
            // The worst frame counts here, not the middle one, because a single hitch is what is
            // looked for.
            worst = std::max(worst, Milliseconds() - start);
        }
    state.counters["phone_ms"] = worst * Phone;
    state.counters["aim_ms"] = 10;
    App::Reset();
    Graphics::Stop();
}

void FirstUseOfModel(benchmark::State& state) {
    const List<std::string> names(Buildings, std::end(Buildings));
    RunFirst(state, names.Count(), [&](int i, Ptr<SceneObject>) { MakeModel(names[i])->SetLocalPosition({0, 0, 30}); });
}
// Once only: in a second round the models would no longer be new.
BENCHMARK(FirstUseOfModel)->Unit(benchmark::kMillisecond)->Iterations(1);

void FirstUseOfPicture(benchmark::State& state) {
    // Plain names and names with a folder are mixed, so that different sources of pictures are
    // met.
    const List<std::string> names{"castle",       "models/oak", "wood-pile", "models/warrior",
                                  "busts/viking", "crown",      "axe-sword"};
    RunFirst(state, names.Count(), [&](int i, Ptr<SceneObject> canvas) {
        SceneObject::MakeWith<Image>("Picture", canvas)
            ->SetSprite(static_cast<Sprite*>(Templates::FindAsset(names[i], typeid(Sprite)).Get()));
    });
}
BENCHMARK(FirstUseOfPicture)->Unit(benchmark::kMillisecond)->Iterations(1);

// 300 new ones at once, as when somebody opens a Chinese chat.
void FirstUseOfLetters(benchmark::State& state) {
    // Only the first of the six frames brings letters; the others add an empty label, so work put
    // off to later frames is caught as well.
    RunFirst(state, 6, [](int i, Ptr<SceneObject> canvas) {
        std::u16string text;
        // Steps of 7 from 0x4E00 end at 0x562D: 300 different Chinese characters, each of which
        // fits one char16_t.
        for (int k = 0; k < 300 && i == 0; k++) text += char16_t(0x4E00 + k * 7);
        auto label = SceneObject::MakeWith<Label>("Text", canvas);
        label->Rect()->SetSizeDelta({1000, 600});
        label->SetText(FromUtf16(text));
    });
}
BENCHMARK(FirstUseOfLetters)->Unit(benchmark::kMillisecond)->Iterations(1);
}  // namespace

/*
 * Measures with Google Benchmark what a frame of the interface costs: one large canvas at rest
 * beside the same canvas with its texts and plates changed, and many small world canvases on the
 * move. Both scenes are built and stepped before the timed part, and App::Reset clears up behind
 * each.
 */
#include "base/Ratio_bench.h"
#include "engine/Engine.h"
#include "engine/draw/Graphics.h"
#include "engine/ui/UI.h"

using namespace engine;

namespace {
// 500 rows of a plate, a picture and two texts, in twenty columns.
struct Widgets {
    // 20 columns of 25 rows make 500 rows, and four widgets in each make the 2000 of the
    // benchmark's name.
    Widgets() {
        Graphics::Resize(1920, 1080);
        auto canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
        auto columns = SceneObject::MakeWith<RowLayout>("Columns", canvas);
        columns->Rect()->Stretch();
        for (int i = 0; i < 20; i++) {
            auto column = SceneObject::MakeWith<ColumnLayout>("Column", columns->Object());
            for (int k = 0; k < 25; k++) {
                auto row = SceneObject::MakeWith<Panel>("Row", column->Object());
                row->Object()->Add<RowLayout>();
                plates.push_back(row);
                auto picture = SceneObject::MakeWith<Image>("Picture", row->Object());
                picture->Object()->Add<LayoutElement>()->SetPreferred({20, 20});
                for (int t = 0; t < 2; t++) texts.push_back(SceneObject::MakeWith<Label>("Text", row->Object()));
            }
        }
        ChangeAll();
        App::StepFor(0.1f);
    }
    ~Widgets() { App::Reset(); }
    void ChangeAll() {
        // The count swaps the plates' colour and moves each number on by one. Equal values would
        // let SetColor return early, and the frame would measure too little.
        count++;
        for (auto* plate : plates) plate->SetColor(count % 2 ? Color::White : Color::Gray);
        for (size_t i = 0; i < texts.size(); i++) texts[i]->SetText(int(i) + count);
    }
    std::vector<Panel*> plates;
    std::vector<Label*> texts;
    int count = 0;
};
}  // namespace

// A frame in which nothing changed beside one in which everything did.
static void InterfaceOf2000Widgets(benchmark::State& state) {
    Widgets widgets;
    CompareTimes(
        state, 0.05, [] { App::Step(); },
        [&] {
            widgets.ChangeAll();
            App::Step();
        });
}
BENCHMARK(InterfaceOf2000Widgets)->Unit(benchmark::kMicrosecond);

// Bubbles and bars over buildings, all of them moving with what they belong to.
static void CanvasesInTheWorld300Moving(benchmark::State& state) {
    std::vector<Canvas*> canvases;
    for (int i = 0; i < 300; i++) {
        auto canvas = SceneObject::MakeWith<Canvas>("Bubble");
        canvas->SetSpace(CanvasSpace::World);
        SceneObject::MakeWith<Panel>("Plate", canvas->Object());
        SceneObject::MakeWith<Label>("Text", canvas->Object())->SetText(i);
        canvases.push_back(canvas);
    }
    App::Step();
    float way = 0;
    for (auto _ : state) {
        // Grows without end, so every canvas gets a new position in each timed frame.
        way += 0.1f;
        for (size_t i = 0; i < canvases.size(); i++) canvases[i]->Object()->SetLocalPosition({way, float(i), 0});
        App::Step();
    }
    App::Reset();
}
BENCHMARK(CanvasesInTheWorld300Moving)->Unit(benchmark::kMicrosecond);

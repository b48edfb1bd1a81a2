// The interface's places in the frame.
#include "engine/draw/SceneDrawing.h"
#include "engine/input/Input.h"
#include "engine/scene/App.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/PointerEvents.h"
#include "engine/ui/TextInput.h"

namespace engine {
namespace {
// Pointers and typing come after Input::Update, so they work with what it has just read. The
// layout steps are added in order, too: canvases fitted, layouts updated, then canvases updated.
AT_START {
    App::AddStep(FrameStep::Input, [] {
        Input::Update();
        Pointers::Update();
        TextInput::ReadKeyboard();
    });
    for (auto step : {&Canvas::FitAll, &Layout::UpdateAll, &Canvas::UpdateAll}) App::AddStep(FrameStep::Layout, step);
    SceneDrawing::Attach();
};
}  // namespace
}  // namespace engine

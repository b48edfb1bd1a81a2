#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/WidgetEvent.h"

namespace engine {
// One of several options. A tap unfolds them below it, over everything else.
class DropDown : public PressArea {
public:
    struct Option {
        std::string text;
        Ref<Sprite> picture;
    };
    const List<Option>& Options() const { return options_; }
    void SetOptions(List<Option> options);
    void SetOptions(const List<std::string>& texts);
    void AddOption(std::string_view text, Ptr<Sprite> picture = nullptr);
    void ClearOptions() { SetOptions(List<Option>()); }
    int Index() const { return index_; }
    void SetIndex(int index);  // raises `changed` when it is another one
    void SetIndexSilently(int index);
    std::string Caption() const;  // the text of the chosen option

    bool IsOpen() const { return list_; }
    void Open();
    void Close();
    void OnPointerClick(PointerEvent& event) override;
    void OnEnabled() override;
    void OnDisabled() override;

    WidgetEvent<int> changed;
    Ref<Label> caption;
    Ref<Image> picture;
    List<Option> options_;
    int index_ = 0;

private:
    void Show();
    Ref<SceneObject> list_;
    double shownAt_ = 0;
};
}  // namespace engine

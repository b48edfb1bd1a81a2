/*
 * Declares the cancel window and its view, where the window holds the process id and the view
 * shows the question.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;
namespace Velmo {
class Building;
}  // namespace Velmo

// Stops a running process.
class UIWindowCancel : public UIWindow {
public:
    std::string _processID;
    Ref<Velmo::Building> _building;

    UIWindowCancel() { viewAssetPath = "ui/basescreens/UICancelProcessView"; }
    using UIWindow::Open;
    // Use this overload to choose the process; CancelProcess sends the id that was stored last.
    void Open(const std::string& processID);
    void CancelProcess();
    // Static, so that it needs no window when the answer arrives.
    static void OnCancelled(HandledNetworkResponse& response, const std::string& id);
};

class UICancelProcessView : public UIView {
public:
    Ref<Label> _textTitle, _textDescription;

    void SetDescription(const std::string& desc) { _textDescription->SetText(desc); }
    void SetTitle(const std::string& title) { _textTitle->SetText(title); }
    void CancelProcess();
};

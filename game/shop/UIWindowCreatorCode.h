#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct HandledNetworkResponse;

// A creator whom the player supports.
struct CreatorCode {
    std::string code;
    int64_t startTime = 0, expiredTime = 0;

    bool IsAppliedCode() const { return !code.empty(); }
    bool IsExpiredCode() const;
};
struct CreatorCodeResp : CreatorCode {};

// A player supports a creator by entering the creator's code. The server says whether there is one, and for how long it
// counts.
class UICreatorCodeView : public UIView {
public:
    Ref<SceneObject> _objEnterCodeHolder;
    Ref<TextInput> _inputCode;
    Ref<SceneObject> errObject;
    Ref<Label> _txtErr;
    Ref<UIGameButton> _btnEnterCode;
    Ref<SceneObject> _objAppliedCodeHolder;
    Ref<Label> _txtFinishAppliedCode, _txtNoteAppliedCode;
    std::function<void(bool, bool, const std::string&)> _doneCallback;
    bool _isAppliedCode = false, _isExpiredCode = false;
    std::string _strCode;

    void Init(std::function<void(bool, bool, const std::string&)> doneCallback);
    void OnBtnEnterClicked();
    void OnBtnFinishEnterCodeClicked() { Back(); }
    void Back() override;

private:
    bool Validate();
    void ShowApplied(const CreatorCode& applied);
    void ShowError(const std::string& text);
};

class UIWindowCreatorCode : public UIWindow {
public:
    std::function<void()> closeCallback;
    std::function<void(bool, bool, std::string)> doneCallback;  // applied, expired, code

    UIWindowCreatorCode();
    void Initialize(std::function<void(bool, bool, std::string)> doneCallback,
                    std::function<void()> closeCallback = {});
    void Close() override;

private:
    void Finish(bool applied, bool expired, const std::string& code);
};

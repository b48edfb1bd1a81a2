/*
 * Declares the views and small windows of the home screen, together with the creator code record
 * they work with. Views that have to report an outcome hold a std::function: a plain one for
 * "done", or one with arguments for an answer. User actions arrive at the OnBtn and OnButton
 * methods, and Back is overridden where leaving a view must be reported. Types used only through
 * pointers or references are declared ahead, which keeps their headers out of this one.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class BannerLoader;
class UIButton;
class UIGameButton;
// Declared without its values. A scoped enum has int as its underlying type unless told otherwise,
// so it is complete enough to be passed by value below.
enum class AskForNotifDisplayType;
struct HandledNetworkResponse;
struct HomeDataJson_SubEventDataItem;
struct NetworkFiles_SocialSubsMetadataItem;

// A creator whom the player supports.
struct CreatorCode {
    std::string code;
    // Both times are compared with game time. Left at 0, expiredTime lies in the past for any
    // positive game time, so a fresh record counts as expired.
    int64_t startTime = 0, expiredTime = 0;

    // Looks at the text alone: a code that has run out still counts as applied, so ask
    // IsExpiredCode as well when that matters.
    bool IsAppliedCode() const { return !code.empty(); }
    // The comparison is strict. With expiredTime 1000 the code is still good at game time 1000 and
    // expired at 1001.
    bool IsExpiredCode() const;
};
// Adds no fields, so it can be used wherever a CreatorCode is expected.
struct CreatorCodeResp : CreatorCode {};

class UICreatorCodeView : public UIView {
public:
    Ref<SceneObject> _objEnterCodeHolder;
    Ref<TextInput> _inputCode;
    Ref<SceneObject> errObject;
    Ref<Label> _txtErr;
    Ref<UIGameButton> _btnEnterCode;
    Ref<SceneObject> _objAppliedCodeHolder;
    Ref<Label> _txtFinishAppliedCode, _txtNoteAppliedCode;
    // Receives two flags and a text, so a caller has to keep the order of the two bools in mind;
    // the compiler will not notice a swap.
    std::function<void(bool, bool, const std::string&)> _doneCallback;
    bool _isAppliedCode = false, _isExpiredCode = false;
    std::string _strCode;

    void Init(std::function<void(bool, bool, const std::string&)> doneCallback);
    void OnBtnEnterClicked();
    // Finishing takes the same path as going back, so both ways out share whatever Back does.
    void OnBtnFinishEnterCodeClicked() { Back(); }
    void Back() override;
};

// A channel of the game elsewhere, and the reward for going there.
class SocialSubscriptionItem : public Component {
public:
    Ref<Label> title, description, gemAmountText;
    Ref<Image> icon;
    Ref<SceneObject> ClaimButton, SubscribedContainer, rewardsParent, gemIcon;
    Shared<NetworkFiles_SocialSubsMetadataItem> _item;
    Shared<HomeDataJson_SubEventDataItem> _dataItem;
    bool closedForReward = false;
    int64_t closingTimestamp = 0;
    bool isBlocked = false;

    void Init(const Shared<NetworkFiles_SocialSubsMetadataItem>& item);
    void OnClaim();
    void FakeFocus();
};

class UIBannersView : public UIView {
public:
    Ref<Image> _imageBanner;
    List<Shared<BannerLoader>> _banners;
    std::function<void()> _doneCallback;
    int _totalBannersToShow = 0, _counterBannerShowed = 0;

    void Init(const List<Shared<BannerLoader>>& banners, std::function<void()> doneCallback);
    void OnBtnTapToContinueClicked();
    void Back() override;
};

class UIBuyGemsView : public UIView {
public:
    void OnButtonOk();
};

// A question inside the chat panel.
class UIAlertChatView : public Component {
public:
    Ref<Label> _headerText, _descriptionText, _positiveText, _negativeText;
    Ref<UIGameButton> _buttonYellow, _buttonCancel;
    // Takes a single bool, so the person's answer reaches the caller as yes or no.
    std::function<void(bool)> _responseCallback;

    void Open(const std::string& positiveText, const std::string& negativeText, const std::string& headerText,
              const std::string& descriptionText, std::function<void(bool)> responseCallback);
    void OnClick();
    void OnCancel();
};

// Somebody speaks, one page after the other.
class UIDialogueView : public UIView {
public:
    Ref<Label> txtDescriptions;
    Ref<Image> imageTalker;
    List<Ref<Sprite>> spritesTalker;
    int maxLengthDescription = 50;
    std::string descriptions;
    List<std::string> listDescriptions;
    int totalChatBoxToShow = 0, counterChatBoxShowed = 0, engineerArtID = 0;
    std::function<void()> doneCallback;
    List<Ref<Sprite>> spritesRandomTalker;

    void Init(const std::string& text, int artID, int type, std::function<void()> onDone);
    void OnBtnTapToContinueClicked();
    void Back() override;
};

class UINotificationPermissionView : public UIView {
public:
    Ref<Label> headerText, descriptionText, positiveButtonText, negativeButtonText;
    Ref<SceneObject> rendererObject;

    void Initialize(AskForNotifDisplayType type);
    void OnButtonAccept();
    void OnButtonDecline();
    void OnButtonCancel();
    void OnOpen() override;
};

class UIPatchNotesView : public UIView {
public:
    Ref<Label> textPatch;

    void OnOpen() override;
};

class UIViewBetaWelcome : public UIView {
public:
    Ref<UIRect> background, character, button;

    void Continue();
    void OnOpen() override;
};

class UIWindowLaboratory : public UIWindow {
public:
    Ref<Label> textTitle;

    UIWindowLaboratory() { viewAssetPath = "ui/windows/UIView"; }
    // Deliberately empty body: calling Open on this window does not run the parent's opening
    // steps.
    void Open() override {}
    void Refresh() {}
    void SetTitle(const std::string& title);
};

#include "game/basescreens/layouts/UIWindowLayoutInfoPopup.h"

ENUM(UIWindowLayoutInfoPopup_Type, Share, Download, RemoveAll)
FIELDS(UIWindowLayoutInfoPopup, BASE(UIWindow))
FIELDS(UILayoutInfoView, BASE(UIView), _title, _info, _txtBtnCancle, _txtBtnAccept, _goContent, _buttonClose,
       _buttonShareAsLink, _buttonShareToAlliance, _buttonCancel, _buttonAccept, _containerRemove, _containerShare)

void UIWindowLayoutInfoPopup::Initialize(const std::string& title, const std::string& info, Type type,
                                         std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                                         std::function<void()> cbAction, const std::string& txtBtnCancle,
                                         const std::string& txtBtnAccept) {
    UNBUILT;
}

void UILayoutInfoView::Initialize(const std::string& title, const std::string& info, UIWindowLayoutInfoPopup_Type type,
                                  std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                                  std::function<void()> cbAction, const std::string& txtBtnCancle,
                                  const std::string& txtBtnAccept) {
    UNBUILT;
}

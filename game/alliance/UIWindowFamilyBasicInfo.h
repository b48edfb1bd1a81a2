/*
 * Declares the card of a family and its view. Callers use one of the two Show functions, with data
 * at hand or with just an id.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class AllianceDetails;
class FamilyInfoListItem;
class UIPlayerBanner;
struct FamilyInfo;

// The card of any family.
class UIWindowFamilyBasicInfo : public UIWindow {
public:
    // Carries the family from OpenWithData to the view's OnOpen; null leaves the card without
    // details.
    static Session<Shared<FamilyInfo>> assignedData;

    UIWindowFamilyBasicInfo() { viewAssetPath = "ui/alliance/UIFamilyInfoView"; }
    void OpenWithData(const Shared<FamilyInfo>& family);
    // From wherever the player is, and back there.
    static void Show(const Shared<FamilyInfo>& family);
    static void Show(const std::string& familyId, bool closePopups = false);
};

class UIFamilyInfoView : public UIView {
public:
    Ref<AllianceDetails> details;
    Ref<FamilyInfoListItem> _templateMemberListItem;
    Ref<UIPlayerBanner> owner;

    void OnOpen() override;
};

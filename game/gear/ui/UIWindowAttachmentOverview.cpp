#include "game/gear/ui/UIWindowAttachmentOverview.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(UIAttachmentOverviewView, BASE(UIView), _info, _primary, _secondary, _accents, _grid, _gearRender)

void UIAttachmentOverviewView::Initialize(const Shared<AttachmentServerData>& data) { UNBUILT; }
void UIAttachmentOverviewView::Initialize(const Shared<ChestItem>& serverData, const Shared<CollectionItem>& itemData) {
    UNBUILT;
}
void UIAttachmentOverviewView::Initialize(const Shared<CollectionItem>& data, int level) { UNBUILT; }
void UIAttachmentOverviewView::SetBackgroundColors(CollectionItemRarity rarity) { UNBUILT; }

FIELDS(UIWindowAttachmentOverview, BASE(UIWindow))
void UIWindowAttachmentOverview::Initialize(const Shared<AttachmentServerData>& record) { UNBUILT; }
void UIWindowAttachmentOverview::Initialize(const Shared<ChestItem>& chestItem, const Shared<CollectionItem>& item) {
    UNBUILT;
}
void UIWindowAttachmentOverview::Initialize(const Shared<CollectionItem>& item, int level) { UNBUILT; }

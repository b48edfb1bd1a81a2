/*
 * Fills the rows of a cost list and keeps a resource counter current. ClearAll hides the rows, and
 * ShowRequirement then brings back one row for each cost, found by its Id. ResourceNode listens
 * from being enabled until it is disabled and takes over the amounts of its own resource type.
 */
#include "game/ui/widgets/RequirementsContainer.h"

#include "game/core/events/EventManager.h"
#include "game/core/util/GameUtility.h"
#include "game/ui/localization/Words.h"

FIELDS(RequirementsContainer::RequirementStructure, Id, text, image)
FIELDS(RequirementsContainer, RequiredResourses, colorRedBoyz, titleTextRequirements)
FIELDS(ResourceNode, label, resourceType)

void RequirementsContainer::ClearAll() {
    for (auto& row : RequiredResourses) row.text->Object()->SetActive(false);
}
void RequirementsContainer::ShowRequirement(const std::string& id, int amount, bool requirementIsMet,
                                            Ptr<Sprite> specialIcon, bool isShowRedText, int held) {
    // A cost below 1 leaves its row untouched, so a row from an earlier list stays visible unless
    // ClearAll ran first.
    if (amount < 1) return;
    for (auto& row : RequiredResourses) {
        if (row.Id != id) continue;
        row.text->Object()->SetActive(true);
        std::string needed = GameUtility::NumberToString(amount);
        // Holding 0 is still shown; a negative number leaves the held part out.
        row.text->SetText(held < 0 ? needed : GameUtility::NumberToString(held) + "/" + needed);
        // The normal colour is read once, from the first row shown and before it can be painted
        // red, and then serves all rows.
        if (isSetColorNormal) colorNormal = row.text->GetColor();
        isSetColorNormal = false;
        if (isShowRedText) row.text->SetColor(requirementIsMet ? colorNormal : colorRedBoyz);
        if (auto cross = row.text->Object()->FindChild("lacking")) cross->SetActive(isShowRedText && !requirementIsMet);
        if (specialIcon) row.image->SetSprite(specialIcon);
        return;
    }
}
void RequirementsContainer::SetOriginalTitle() { SetCustomTitle("requirements"); }
void RequirementsContainer::SetCustomTitle(const std::string& key) {
    if (titleTextRequirements) titleTextRequirements->SetText(Words(key));
}

void ResourceNode::OnEnabled() {
    EventManager::StartListening(GameEvent::ResourceUpdated, this, &ResourceNode::OnResourceUpdated);
}
void ResourceNode::OnDisabled() {
    EventManager::StopListening(GameEvent::ResourceUpdated, this, &ResourceNode::OnResourceUpdated);
}
void ResourceNode::OnResourceUpdated(Json data) {
    if (data["Type"].Int(-1) == int(resourceType)) label->SetText(data["Value"].Int());
}

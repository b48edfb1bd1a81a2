#include "game/ui/widgets/RequirementsContainer.h"

FIELDS(RequirementsContainer::RequirementStructure, Id, text, image)
FIELDS(RequirementsContainer, BASE(Component), RequiredResourses, titleTextRequirements)
FIELDS(ResourceNode, BASE(Component), label, resourceType)

void RequirementsContainer::ClearAll() {
    for (auto& row : RequiredResourses) row.text->Object()->SetActive(false);
}
void RequirementsContainer::ShowRequirement(const std::string& id, int amount, bool requirementIsMet,
                                            Sprite* specialIcon, bool isShowRedText) {
    UNBUILT;
}
void RequirementsContainer::SetOriginalTitle() {
    SetCustomTitle("requirements");
}
void RequirementsContainer::SetCustomTitle(const std::string& key) {
    UNBUILT;
}

void ResourceNode::OnEnabled() {
    UNBUILT;
}
void ResourceNode::OnDisabled() {
    UNBUILT;
}
void ResourceNode::OnResourceUpdated(const Json& data) {
    UNBUILT;
}

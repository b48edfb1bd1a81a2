#pragma once
#include "game/Game.h"

enum class ResourceType;

// The costs below an upgrade: one row for each kind, red where the player lacks something.
class RequirementsContainer : public Component {
public:
    struct RequirementStructure {
        std::string Id;  // "cash", "serum", "tags" …
        Ref<Label> text;
        Ref<Image> image;
    };

    List<RequirementStructure> RequiredResourses;
    Color colorNormal = Color::White;
    Color colorRedBoyz{1, 0, 0, 1};
    Ref<Label> titleTextRequirements;
    bool isSetColorNormal = true;

    void ClearAll();
    void ShowRequirement(const std::string& id, int amount, bool requirementIsMet, Ptr<Sprite> specialIcon = nullptr,
                         bool isShowRedText = true, int held = -1);  // what is held is told as well, unless -1
    void SetOriginalTitle();
    void SetCustomTitle(const std::string& key);
};

// Shows how much of a resource there is, whenever that changes.
class ResourceNode : public Component {
public:
    Ref<Label> label;
    ResourceType resourceType{};

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnResourceUpdated(Json data);
};

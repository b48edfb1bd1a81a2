#pragma once
#include "game/Game.h"

enum class ResourceType;

// What all buttons below a selected object share: how a price looks, and how it is paid.
struct PriceWidgets {
    Ptr<Label> text, shadow;
    Ptr<Image> icon;
    Ptr<SceneObject> payableSign;
};
Color ColorOfPrice(ResourceType resource, bool isPayable);
void ShowPrice(const PriceWidgets& widgets, int64_t price, ResourceType resource, bool isPayable);
void ShowPriceOrFree(Ptr<Label> text, int price);  // on the kit's `Price`: without its picture when it is free

// False while the player has to buy or to confirm something first; `retry` is the whole press, which then runs again.
bool CanPay(int64_t price, ResourceType resource, std::function<void()> retry);

// The base is being laid out or designed: nothing that costs or happens is offered.
bool IsLayoutEdited();

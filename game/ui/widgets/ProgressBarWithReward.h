/*
 * Declares the widget for one level, with its scene parts and the state that decides its look.
 * OnInit has to run before OnCollectReward, which reads the stored reward.
 */
#pragma once
#include "game/Game.h"

class CustomBarNode;
class NotificationTarget;
class UIItemInfo;
class UIProgress;
struct HolidayEventReward;
enum class ProgressStyleType;

// One level of an event's bar: its reward, and the button that collects it.
class ProgressBarWithReward : public Component {
public:
    Ref<UIProgress> progressBar;
    Ref<UIItemInfo> holderItem;
    Ref<NotificationTarget> notif;
    Ref<Image> iconResource;
    Ref<SceneObject> holderCollected, collectBackground, collectButton;
    Color colorCollect = Color::White;
    Ref<Image> collectArrow;
    Ref<Label> textProgress;
    Ref<CustomBarNode> left_node, right_node;
    // A claim under way shares this, so replacing it here doesn't free the reward that is being
    // claimed.
    Shared<HolidayEventReward> _data;
    // Set at the press already, and taken back when the claim is refused.
    bool isCollected = false;
    // Where this is empty, right_node carries the glow.
    Ref<ProgressBarWithReward> nextBar;

    void OnInit(const Shared<HolidayEventReward>& reward, bool firstItem, bool lastItem, Ptr<Sprite> icon,
                bool activePart, bool prevActive, bool collected, ProgressStyleType pStyle,
                const std::string& progressVal);
    void OnRefrehPrev();
    void OnPrevManageCollect(bool visible);
    void OnCollectReward();
    void OnCanCollect();
    void OnCollected();
    void OnNothing();

private:
    void ShowItem();
    void Show(bool canCollect, bool collected);
    void GlowAtEnd(bool glows);
};

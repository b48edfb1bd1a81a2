#pragma once
#include "game/Game.h"

class UIButton;
struct AttachmentServerData;

struct DismantleReward {
    std::string rarity;
    int amount = 0;
    int totalAmount = 0;
};
struct DismantleRewards {  // the answer to a dismantling
    List<DismantleReward> tokens, coins;

    void Receive() const;                              // into the inventory, with notices
    static void Forget(const List<std::string>& ids);  // the pieces that are gone
    static std::string LockedReason();
};

// What the marked gear pieces give when they are taken apart.
class UIDismantleModeInfo : public Component {
public:
    Ref<Label> _txtSelectedCount;
    List<Ref<Label>> _resources, _coins;  // by rarity
    Ref<UIButton> _btnDismantle;
    Set<Shared<AttachmentServerData>> _selectedItems;

    void Init();
    void OnItemSelected(const Shared<AttachmentServerData>& piece);
    bool IsSelectedForDismantle(const Shared<AttachmentServerData>& data) const;
    void Refresh();
    void OnButtonDismantle();
};

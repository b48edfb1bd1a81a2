#pragma once
#include "game/Game.h"

class UIButton;
class UICapoAttachment;
struct AttachmentServerData;
struct HandledNetworkResponse;
enum class CollectionItemRarity;

struct DismantleReward {
    std::string rarity;
    int amount = 0;
    int totalAmount = 0;
};
struct DismantleRewards {  // the answer to a dismantling
    List<DismantleReward> tokens, coins;
};

// What the marked gear pieces give when they are taken apart.
class UIDismantleModeInfo : public Component {
public:
    struct ResourceItem {
        int count = 0;
        Ref<Label> txtValue;
        Ref<Image> imgIcon;
        CollectionItemRarity type{};

        virtual ~ResourceItem() = default;
        void Init() { Init(type); }
        virtual void Init(CollectionItemRarity rarity);
        void Refresh();
    };
    struct MaterialItem : ResourceItem {
        void Init(CollectionItemRarity rarity) override;
    };
    struct CoinItem : ResourceItem {
        void Init(CollectionItemRarity rarity) override;
    };

    Ref<Label> _txtSelectedCount;
    List<Shared<MaterialItem>> _resources;
    List<Shared<CoinItem>> _coins;
    Ref<UIButton> _btnDismantle;
    Set<Shared<AttachmentServerData>> _selectedItems;

    void Init();
    void OnItemSelected(Ptr<UICapoAttachment> item);
    bool IsSelected(const Shared<AttachmentServerData>& data) const { return _selectedItems.Contains(data); }
    bool IsSelectedForDismantle(const Shared<AttachmentServerData>& data) const;
    void AddResources(const std::string& rarity, int materialAmount, int coinAmount);
    void Refresh();
    void ClearSelection();
    void OnButtonDismantle();
    void OnDismantleServerResponse(HandledNetworkResponse& response);
};

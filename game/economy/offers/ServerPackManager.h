/*
 * Holds the records that describe the server's shop packs, with their store ids, pictures and
 * items, and declares the component that keeps them and the state of their downloads. Gold packs
 * and offer packs travel together in one set. A pack derives its file names from its package id,
 * while an image that waits for its texture is listed by file name beside the scene objects that
 * go with it. The lists and flags belong to the component object, so the static methods can reach
 * them only through an object such as Instance.
 */
#pragma once
#include <deque>

#include "game/Game.h"

struct DynamicPackIAP {
    std::string google, apple;
};
struct DynamicPackImages {
    std::string icon, background;
};
struct DynamicPackItems {
    int itemId = 0, amount = 0, level = 0, premiumValue = 0;
};

// A shop pack that the server describes.
struct ServerDynamicPack {
    std::string title, subtitle, category, badgeColor;
    float bonusValue = 0;
    std::string packageId;
    bool isSpecial = false;
    std::string prefab, button, extraValue, leagueIcon;
    int leagueRank = 0, leagueDivision = 0;
    Shared<DynamicPackIAP> iap;
    Shared<DynamicPackImages> images;
    List<Shared<DynamicPackItems>> items;
    std::string _fileName;

    // Drops the last two characters of packageId, so "d_pack_1" gives "d_pack", and stores the
    // result; a later change of packageId is not seen once a name is stored. An id of two
    // characters or fewer leaves the name empty. Filling the stored name is why this method and
    // the two built on it are not const.
    const std::string& FileName() {
        if (_fileName.empty() && packageId.size() > 2) _fileName = packageId.substr(0, packageId.size() - 2);
        return _fileName;
    }
    std::string BackgroundName() { return FileName() + "_back"; }
    std::string IconName() { return FileName() + "_icon"; }
    // bonusValue is a fraction, so 0.25 becomes "25%".
    std::string percentage() const { return std::to_string(ToInt(bonusValue * 100)) + "%"; }
    // images may be null: such a pack counts as having no address, here and in the next check.
    bool HasIconURL() const { return images && !images->icon.empty(); }
    bool HasBackgroundURL() const { return images && !images->background.empty(); }
};

struct GoldPack {
    std::string packageId;
    int gold = 0, slotIndex = 0;
    Shared<DynamicPackIAP> iap;
};
struct ServerDynamicPacks {
    List<Shared<GoldPack>> goldPacks;
    List<Shared<ServerDynamicPack>> offerPacks;
};

struct WaitingTextureLoad {
    Ref<RawImage> img;
    std::string fileName;
    Ref<SceneObject> placeholder, content;
};

// The server's shop packs, and their pictures on this device.
class ServerPackManager : public BaseBehaviour {
public:
    inline static Ref<ServerPackManager> Instance;

    bool customPacksInit = false, customInAppPurchasesInit = false;
    List<Shared<ServerDynamicPack>> packList;
    List<std::string> purchasesToInit;
    std::deque<std::string> packsToCheck;
    List<std::string> listOfActivePacks, listOfLoadingFiles;
    List<Shared<WaitingTextureLoad>> listOfWaitingObjects;
    bool packDownloadInProgress = false;

    static std::string GetLeagueIcon(const std::string& id);
    static int GetLeagueRank(const std::string& id);
    static int GetVipPackLevel(const std::string& id);
    static bool IsSpecialID(const std::string& id);
    static std::string PackButton(const std::string& id);
    static bool IsOfferPack(const std::string& id);
    static void OnSetTexture(const std::string& imageName, Ptr<RawImage> img, Ptr<SceneObject> placeholder = nullptr,
                             Ptr<SceneObject> content = nullptr);
    void OnAddPackToActive(const std::string& packId);
    void OnClearUserDeviceFromDeals();
    static void OnInitCustomPacks(const Shared<ServerDynamicPacks>& packs) {}
    void OnInitServerPacks(const Shared<ServerDynamicPacks>& packs) {}
    void OnInitCustomIAP();
    // The pack itself must be set; only its iap may be null.
    std::string OnGetCorrectID(const Shared<ServerDynamicPack>& pack) const {
        return pack->iap ? pack->iap->google : "";
    }

    void OnCheckWaitingList(Ref<Texture> picture, const std::string& fileName);

    void OnCreated() override;
    void OnFrame() override;

private:
    Routine DownloadPack(Shared<ServerDynamicPack> pack);
    Routine Download(std::string address, std::string name, bool jpeg);
};

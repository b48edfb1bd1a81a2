/*
 * Answers questions about the packs the server describes, and fetches and shows their pictures.
 * OnAddPackToActive queues a pack, OnFrame starts one download at a time, and Download stores the
 * picture in a folder on the device. OnSetTexture shows a stored picture at once or notes the
 * place as waiting, which OnCheckWaitingList fills when the file arrives. When the queue runs
 * empty, files that belong to no active pack are deleted.
 */
#include "game/economy/offers/ServerPackManager.h"

#include "engine/draw/Bitmap.h"
#include "engine/draw/Texture.h"
#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "game/boot/SystemController.h"
#include "game/core/util/GameUtility.h"
#include "game/economy/purchases/StoreInappPurchase.h"

FIELDS(DynamicPackIAP, google, apple)
FIELDS(DynamicPackImages, icon, background)
FIELDS(DynamicPackItems, itemId, amount, level, premiumValue)
FIELDS(ServerDynamicPack, title, subtitle, category, badgeColor, bonusValue, packageId, isSpecial, prefab, button,
       extraValue, leagueIcon, leagueRank, leagueDivision, iap, images, items)
FIELDS(GoldPack, packageId, gold, slotIndex, iap)
FIELDS(ServerDynamicPacks, goldPacks, offerPacks)
FIELDS(WaitingTextureLoad, img, fileName, placeholder, content)
FIELDS(ServerPackManager, BASE(BaseBehaviour))
OPERATIONS(ServerPackManager, OnAddPackToActive, OnClearUserDeviceFromDeals, OnInitCustomIAP)

using engine::Bitmap;
using engine::Files;
using engine::WebRequest;

void ServerPackManager::OnCreated() {
    BaseBehaviour::OnCreated();
    // The first manager stays the shared one; a later one doesn't replace it.
    if (!Instance) Instance = this;
}

// ---- What the server says of a pack

static Shared<ServerDynamicPack> FindPack(const std::string& id) {
    // Null before the manager exists as well as for an unknown id, so the getters below have a
    // default for both cases.
    if (!ServerPackManager::Instance) return nullptr;
    auto found = ServerPackManager::Instance->packList.Find([&](auto& pack) { return pack->packageId == id; });
    return found ? *found : nullptr;
}
std::string ServerPackManager::GetLeagueIcon(const std::string& id) {
    auto pack = FindPack(id);
    return pack ? pack->leagueIcon : "";
}
int ServerPackManager::GetLeagueRank(const std::string& id) {
    auto pack = FindPack(id);
    return pack ? pack->leagueRank : 0;
}
// The first number of "d_vip_5_deal_1", unless the server says another.
int ServerPackManager::GetVipPackLevel(const std::string& id) {
    auto pack = FindPack(id);
    std::string text = pack ? pack->extraValue : id;
    // In "d_vip_5_deal_1" the digits start at 6 and end before 7, which gives 5. A text without
    // digits gives 0.
    size_t from = text.find_first_of("0123456789"), to = text.find_first_not_of("0123456789", from);
    return from == text.npos ? 0 : ParseInt(text.substr(from, to - from)).value_or(0);
}
bool ServerPackManager::IsSpecialID(const std::string& id) {
    auto pack = FindPack(id);
    return pack && pack->isSpecial;
}
std::string ServerPackManager::PackButton(const std::string& id) {
    auto pack = FindPack(id);
    return pack ? pack->button : "";
}
bool ServerPackManager::IsOfferPack(const std::string& id) {
    auto pack = FindPack(id);
    // A pack that the server didn't describe counts as an offer.
    return !pack || (pack->prefab != "vip_pack" && pack->prefab != "core_pack");
}
void ServerPackManager::OnInitCustomIAP() {
    // The first call sets the flag even if there is nothing to set up, so purchasesToInit has to
    // be filled before it.
    if (std::exchange(customInAppPurchasesInit, true) || purchasesToInit.Empty()) return;
    SystemController::Instance->Purchasing->IntializeNewProducts(purchasesToInit);
}

// ---- Pictures on this device

static std::string Folder() { return Files::PersistentFolder() + "/packs"; }

static Ref<Texture> Cached(const std::string& name) {
    // The name is checked before it becomes part of a path.
    if (!Files::IsSafeName(name) || !Files::Exists(Folder() + "/" + name)) return nullptr;
    try {
        return Texture::Make(Bitmap::Load(Folder() + "/" + name), name);
    } catch (const Error&) {
        // A file that can't be read is deleted; if it stayed, Download would take it for fetched
        // and skip it.
        Files::Delete(Folder() + "/" + name);
        return nullptr;
    }
}
static void Show(const WaitingTextureLoad& place, Ref<Texture> picture) {
    if (place.img) {
        place.img->Object()->SetActive(true);
        place.img->SetTexture(picture);
        place.img->SetColor(Color::White);
    }
    GameUtility::SafeActive(place.placeholder, false);
    GameUtility::SafeActive(place.content, true);
}

void ServerPackManager::OnSetTexture(const std::string& imageName, Ptr<RawImage> img, Ptr<SceneObject> placeholder,
                                     Ptr<SceneObject> content) {
    if (!Instance) return;
    GameUtility::SafeActive(content, false);
    // Hidden until Show turns it white again, so no empty rectangle is seen while the picture
    // loads.
    img->SetColor(Color::Clear);
    WaitingTextureLoad place{img, imageName, placeholder, content};
    if (auto picture = Cached(imageName)) return Show(place, picture);
    auto& waiting = Instance->listOfWaitingObjects;
    if (!waiting.Any([&](auto& other) { return other->fileName == imageName; }))
        waiting.Add(New<WaitingTextureLoad>(place));
}

void ServerPackManager::OnAddPackToActive(const std::string& packId) {
    auto pack = FindPack(packId);
    // A pack that is already active isn't queued a second time.
    if (!pack || listOfActivePacks.Contains(pack->FileName())) return;
    listOfActivePacks.Add(pack->FileName());
    packsToCheck.push_back(packId);
}
void ServerPackManager::OnClearUserDeviceFromDeals() {
    // A file stays if its path contains the name of an active pack, so the active packs must be
    // listed before this runs.
    for (auto& path : Files::FilesIn(Folder()))
        if (!listOfActivePacks.Any([&](auto& pack) { return Contains(path, pack); })) Files::Delete(path);
}

// ---- Fetching them, one pack after the other

void ServerPackManager::OnFrame() {
    if (packDownloadInProgress || packsToCheck.empty()) return;
    auto pack = FindPack(packsToCheck.front());
    packsToCheck.pop_front();
    if (pack) {
        // Set before the routine starts: a pack with nothing to fetch may finish at once, and
        // setting the flag afterwards would block the queue for good.
        packDownloadInProgress = true;
        StartRoutine(DownloadPack(pack));
    } else if (packsToCheck.empty()) {
        OnClearUserDeviceFromDeals();
    }
}
Routine ServerPackManager::DownloadPack(Shared<ServerDynamicPack> pack) {
    if (pack->images) {
        co_await Download(pack->images->background, pack->BackgroundName(), true);
        co_await Download(pack->images->icon, pack->IconName(), false);
    }
    if (packsToCheck.empty()) OnClearUserDeviceFromDeals();
    // This alone lets OnFrame take the next pack, so a failed picture must return from Download
    // and not stop the routine.
    packDownloadInProgress = false;
}

Routine ServerPackManager::Download(std::string address, std::string name, bool jpeg) {
    // 8 * 1,048,576, which is 8,388,608 bytes.
    constexpr int64_t MostBytes = 8 << 20;
    bool fromWeb = StartsWith(address, "https://") || StartsWith(address, "http://");
    // A file that is already on the device is not fetched again, even if the address has changed.
    if (!fromWeb || !Files::IsSafeName(name) || Files::Exists(Folder() + "/" + name)) co_return;
    listOfLoadingFiles.Add(name);
    auto request = WebRequest::Get(address);
    request->Send();
    while (!request->IsDone()) {
        // The size is watched while the data comes in; after Abort the loop goes on until the
        // request reports that it is done.
        if (request->Received() > MostBytes) request->Abort();
        co_await NextFrame();
    }
    if (!request->Succeeded()) {
        Log::Warning("the picture of a pack: " + request->Error());
        co_return;
    }
    Guard("the picture of a pack", [&] {
        auto& data = request->Data();
        Bitmap picture = Bitmap::Read({reinterpret_cast<const uint8_t*>(data.data()), data.size()});
        // Encoded before the bitmap is moved into the texture below, since nothing can be read
        // from it after that.
        auto bytes = jpeg ? picture.Jpeg(100) : picture.Png();
        Files::Write(Folder() + "/" + name, std::string(bytes.begin(), bytes.end()));
        OnCheckWaitingList(Texture::Make(std::move(picture), name), name);
    });
}
void ServerPackManager::OnCheckWaitingList(Ref<Texture> picture, const std::string& fileName) {
    auto waited = [&](auto& place) { return place->fileName == fileName; };
    // The places are filled first and then removed by the same test, so each is served once.
    for (auto& place : listOfWaitingObjects.Where(waited)) Show(*place, picture);
    listOfWaitingObjects.RemoveAll(waited);
}

/*
 * Puts avatars and frames on picture elements and sends the player's choice of a built-in avatar
 * to the server. An uploaded avatar whose file is on disk is painted at once, from memory if it
 * was read before; otherwise it is downloaded. Elements that need the same download wait together
 * in imagesInLoad, and Fetch paints those that still want it. Memory and disk share the name that
 * FileOf makes from the link, while a picture on its way to the server is kept under its mark. The
 * static setters do nothing until OnCreated has set Instance.
 */
#include "game/social/AvatarManager.h"

#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "engine/platform/Haptics.h"
#include "game/account/Analytics.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UIWindowAvatarManager.h"
#include "game/social/UIWindowAvatars.h"
#include "game/ui/localization/Words.h"

using engine::Files;

FIELDS(waitingImages, id, img, isLoaded)
FIELDS(AvatarManager, BASE(BaseBehaviour))
std::string AvatarManager::CachedAvatarName() {
    // Follows the session's flag, while UploadMark takes the kind as an argument. Both must give
    // the same names, since an upload stores its picture under this one and ShowUploaded looks it
    // up under the other.
    return IsAllianceAvatar ? "customUploadedAllianceAvatar" : CUSTOM_AVATAR;
}
std::string AvatarManager::AvatarPath() { return Files::PersistentFolder() + "/avatars"; }

// ---- Avatars -------------------------------------------------------------------------------------------------------

static const char* UploadMark(bool isAllianceAvatar) {
    return isAllianceAvatar ? "customUploadedAllianceAvatar" : AvatarManager::CUSTOM_AVATAR;
}

static bool IsUploaded(const std::string& avatar, bool isAllianceAvatar) {
    // Neither mark contains the other, so a family's mark is not taken for an upload when a
    // player's avatar is asked for, nor the other way round.
    return Contains(avatar, AvatarManager::HTTP_LINK) || Contains(avatar, UploadMark(isAllianceAvatar));
}

// The name that a link's picture has in the cache: what stands behind the host, in one piece.
static std::string FileOf(const std::string& link) {
    // Behind the last ".com/", "x/y.jpeg?v=2" becomes "xy_v=2"; the slashes must go because the
    // cache is one flat folder. Without ".com/" the first four characters, the length of "http",
    // are cut off instead, and a text of four or fewer gives an empty name.
    size_t host = link.rfind(".com/");
    std::string name = host != link.npos ? link.substr(host + 5) : link.size() > 4 ? link.substr(4) : "";
    return Replace(Replace(Replace(name, ".jpeg", ""), "/", ""), "?", "_");
}

static void Paint(Ptr<Image> target, const std::string& id, Ptr<Sprite> picture) {
    Database::Materials()->SetItemSprite(id, target, picture);
}

static Ptr<Sprite> ReadPicture(AvatarManager& avatars, const std::string& path, const std::string& file) {
    if (auto known = avatars.cachedImages.Get(file, {})) return known;
    Ref<Sprite> picture;
    Guard("the avatar " + file, [&] {
        picture = Sprite::Make(Texture::Load(path));
        avatars.cachedImages.Set(file, picture);
    });
    return picture;
}

// The element shows somebody else by now: only that file is still for it.
static void StopWaiting(AvatarManager& avatars, Ptr<Image> target, const std::string& file = "") {
    // The entry loses its element but stays in the list, because Wait takes an entry with this id
    // as a sign that the file was already asked for. With the default empty name, no file is
    // spared.
    for (auto& each : avatars.imagesInLoad)
        if (each->img.Get() == target.Get() && each->id != file) each->img = nullptr;
}

// Notes who waits for the file. True when nobody did yet, so that it must be fetched.
static bool Wait(AvatarManager& avatars, const std::string& file, Ptr<Image> target) {
    auto& waiting = avatars.imagesInLoad;
    if (avatars.loadingImageAmount < 1) waiting.RemoveAll([](auto& each) { return each->isLoaded; });
    bool asked = false, waits = false;
    // An element is noted once per file, however often it is set. When a second element wants the
    // same file, asked is true and waits is false: it joins the list, but the result is false and
    // no second request starts.
    for (auto& each : waiting)
        if (each->id == file) asked = true, waits |= each->img.Get() == target.Get();
    if (!waits) waiting.Add(New<waitingImages>(file, target));
    return !asked;
}

void AvatarManager::Keep(const std::string& link, const Ref<Texture>& picture) {
    std::string file = FileOf(link);
    // Stored as JPEG whatever format the picture came in. Later calls of ShowUploaded find the
    // file and skip the download, and the sprite in cachedImages saves them from decoding it.
    auto jpeg = picture->Read().Jpeg(100);
    Files::MakeFolder(AvatarPath());
    Files::Write(Files::SafePath(AvatarPath(), file), std::string(jpeg.begin(), jpeg.end()));
    cachedImages.Set(file, Sprite::Make(picture));
}

// The strings come by value because the routine lives on after the caller's own are gone.
static Routine Fetch(Ref<AvatarManager> avatars, std::string link, std::string file) {
    avatars->loadingImageAmount++;
    auto request = engine::WebRequest::Get(link);
    co_await request->Send();
    // Counted down before the result is looked at, so that a failed request also leaves the count
    // balanced; Wait clears finished entries only when it is below one.
    avatars->loadingImageAmount--;
    if (!request->Succeeded()) {
        ::Log::Error("an avatar can't be loaded: " + request->Error());
        co_return;
    }
    Guard("the avatar " + file, [&] {
        auto& bytes = request->Data();
        avatars->Keep(
            link,
            Texture::Make(engine::Bitmap::Read({reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size()}), file));
        Ref<Sprite> picture = avatars->cachedImages[file];
        for (auto& each : avatars->imagesInLoad) {
            if (each->id != file) continue;
            if (each->img) Paint(each->img, file, picture);
            each->isLoaded = true;
        }
    });
}

static void ShowUploaded(AvatarManager& avatars, Ptr<Image> target, const std::string& avatar, bool isAllianceAvatar) {
    if (auto mask = target->Object()->Parent()->Get<Mask>()) mask->SetEnabled(true);
    std::string file = FileOf(avatar), mark = UploadMark(isAllianceAvatar);
    // Must come before the picture is chosen, or an older download would later paint over it. A
    // wait for this same file goes on.
    StopWaiting(avatars, target, file);
    if (avatar == mark) {
        // The mark names no file to fetch: the picture is in memory from the start of its upload,
        // and without it the element keeps what it shows.
        if (auto picture = avatars.cachedImages.Get(mark, {})) Paint(target, file, picture);
        return;
    }
    Files::MakeFolder(AvatarManager::AvatarPath());
    std::string path = Files::SafePath(AvatarManager::AvatarPath(), file);
    if (Files::Exists(path)) {
        if (auto picture = ReadPicture(avatars, path, file)) Paint(target, file, picture);
    } else if (Wait(avatars, file, target)) {
        avatars.StartRoutine(Fetch(&avatars, avatar, file));
    }
}

// The picture that cuts the avatar's corners is felt, not seen.
static void HideMaskPicture(Ptr<Image> target) {
    auto parent = target->Object()->Parent();
    if (!parent || !parent->Get<Mask>()) return;
    if (auto picture = parent->Get<Image>()) picture->SetColor({1, 1, 1, 1 / 255.0f});
}

// Neighbours have faces that nobody can choose.
static Ptr<Sprite> NeighbourFace(const std::string& avatar) {
    return avatar.starts_with("neighbour_") ? engine::AssetStore::Get<Sprite>("busts/" + avatar) : nullptr;
}

void AvatarManager::OnSetAvatar(Ptr<Image> target, const std::string& imageStr, bool isAllianceAvatar) {
    if (!target || !Instance || imageStr.empty()) return;
    HideMaskPicture(target);
    if (IsUploaded(imageStr, isAllianceAvatar)) {
        ShowUploaded(*Instance, target, imageStr, isAllianceAvatar);
        // The same element may have been switched off below by a family flag that wasn't uploaded.
        target->Object()->SetActive(true);
        return;
    }
    // A built-in picture ends all waits of this element, or a late download would replace it.
    StopWaiting(*Instance, target);
    if (isAllianceAvatar) {
        target->Object()->SetActive(false);  // other flags are drawn by their own widget
    } else if (auto face = NeighbourFace(imageStr)) {
        Paint(target, imageStr, face);
    } else if (auto item = Managers::Collection()->GetItemDataById(imageStr)) {
        Paint(target, imageStr, item->GetIcon());
    }
}

void AvatarManager::SetAvatarByID(Ptr<Image> target, const std::string& imageStr, bool isAllianceAvatar) {
    // Unlike OnSetAvatar, this looks built-in ids up in _defaultAvatars rather than in the
    // collection, and it leaves the object's active state alone.
    if (!target || imageStr.empty()) return;
    HideMaskPicture(target);
    if (IsUploaded(imageStr, isAllianceAvatar)) return ShowUploaded(*this, target, imageStr, isAllianceAvatar);
    if (auto face = NeighbourFace(imageStr)) return Paint(target, imageStr, face);
    for (auto& avatar : Database::Sprites()->_defaultAvatars)
        if (avatar->id == imageStr) Paint(target, imageStr, avatar->graphic);
}

// ---- Frames --------------------------------------------------------------------------------------------------------

void AvatarManager::OnSetAvatarFrame(Ptr<Image> target, const std::string& itemID, bool isLandRarityFrame) {
    if (Instance) Instance->SetAvatarFrame(target, itemID, isLandRarityFrame);
}
void AvatarManager::SetAvatarFrame(Ptr<Image> target, const std::string& itemID, bool isLandRarityFrame) {
    if (!target) return ::Log::Error("MISSING AVATAR FRAME!");
    // Hidden first and shown again only with a picture, so that an empty or unknown id doesn't
    // leave an earlier player's frame on a reused element.
    target->Object()->SetActive(false);
    if (itemID.empty()) return;
    Ptr<Sprite> picture;
    if (isLandRarityFrame)
        picture = Database::Sprites()->GetAvatarFrameById(ToLower(itemID));
    else if (auto item = Managers::Collection()->GetItemDataById(itemID))
        picture = item->GetIcon();
    if (!picture) return;
    target->SetSprite(picture);
    target->Object()->SetActive(true);
}

// ---- The player's own ----------------------------------------------------------------------------------------------

bool AvatarManager::IsCustomAvatar(const std::string& strAvatar) const {
    return strAvatar.find(HTTP_LINK) != std::string::npos || strAvatar == CUSTOM_AVATAR;
}
void AvatarManager::OnSelectionAvatarDefault(const std::string& id, Ptr<Sprite> sAvatarDefault,
                                             const std::string& avatarName) {
    // The choice is announced before the comparison, so listeners hear of it even when the player
    // picks the avatar already worn; only a different one is sent to the server.
    currentAvatarId = id;
    onSelectedAvatarChanged.Raise(avatarName, Words("AVATAR_" + id + "_DESC"), sAvatarDefault);
    if (id == Player::Current()->avatar) return;
    // The player's avatar changes only here, after the server has agreed. A refusal shows its
    // message and leaves the avatar and the window as they are.
    auto onAnswer = [this, id](HandledNetworkResponse& answer) {
        if (answer.errorCode == "REQUIREMENT_MISSING") answer.errorCode = "error_avatar1";  // it isn't won yet
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        AvatarChanged.Raise(id);
        CloseWindow();
        engine::Haptics::Play(engine::Haptic::Success);
        Velmo::Game::Instance->playerVisuals.SetAvatar(id);
        if (auto window = GameUI::GetWindow<UIWindowAvatars>(); window->isOpen()) window->Refresh();
        SystemMessages::AddMessage(Words("info_avatarChange"));
        GameplayAnalytics::LogUIOpen("Profile", "ChangeAvatar");
    };
    Network::HandledRequest()->RequestAvatarChange(id, Bound(this, onAnswer));
}
void AvatarManager::OnClearCache(const std::string& imageStr) {
    // Removes only the sprite in memory, under exactly this key; a file on disk stays and can be
    // read again.
    if (Instance) Instance->cachedImages.Remove(imageStr);
}
void AvatarManager::CloseWindow() { GameUI::GetWindow<UIWindowAvatarManager>()->Close(); }

// ---- Life ----------------------------------------------------------------------------------------------------------

static List<std::string> IdsOf(const List<Shared<SpriteDatabase::ImageIdPair>>& pictures) {
    List<std::string> ids;
    for (auto& picture : pictures) ids.Add(picture->id);
    return ids;
}

static bool SpritesAreThere() { return Database::Instance && Database::Sprites(); }

static Routine FindBuiltInAvatars() {
    AvatarManager::DefinedAvatars.Clear();
    co_await Until(SpritesAreThere);
    auto sprites = Database::Sprites();
    // The default ids come first and the animated ones follow. Until the sprites are there, the
    // list is empty.
    AvatarManager::DefinedAvatars = IdsOf(sprites->_defaultAvatars);
    for (auto& avatar : sprites->_animAvatarList) AvatarManager::DefinedAvatars.Add(avatar->id);
    AvatarManager::DefinedFrames = IdsOf(sprites->_avatarFrames);
}

void AvatarManager::OnCreated() {
    BaseBehaviour::OnCreated();
    // A second manager leaves before it takes Instance or starts Init, so the first keeps its
    // cache and its waiting elements.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
    Init();
}
void AvatarManager::Init() { StartRoutine(FindBuiltInAvatars()); }

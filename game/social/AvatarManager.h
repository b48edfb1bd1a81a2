#pragma once
#include "game/Game.h"

class SpriteSheetRunner;
struct SpriteAnimData;
struct SpriteAsyncOperation;

// A picture element that waits for a download.
struct waitingImages {
    std::string id;
    Ref<Image> img;
    bool isLoaded = false;
};

// Shows avatars and their frames wherever they belong, and uploads the player's own pictures.
//
//     AvatarManager::OnSetAvatar(image, user->avatar);
//
// An avatar is a link to an uploaded picture, the mark of one that is being uploaded, or the id of a built-in one.
class AvatarManager : public BaseBehaviour {
public:
    static constexpr const char* CUSTOM_AVATAR = "customUploadedAvatar";
    static constexpr const char* HTTP_LINK = "http";
    static constexpr int imageMaxSize = 512, UploadsPerDay = 5;

    static inline Ref<AvatarManager> Instance;
    static inline Lasting<Event<std::string>> AvatarChanged, AllianceAvatarChanged;
    static inline Session<bool> IsAllianceAvatar = false;  // what an upload is for
    static inline Lasting<List<std::string>> DefinedAvatars, DefinedFrames;

    Map<std::string, Ref<Sprite>> cachedImages;
    List<Shared<waitingImages>> imagesInLoad;
    int loadingImageAmount = 0;
    std::string currentAvatarId;
    Event<std::string, std::string, Ptr<Sprite>> onSelectedAvatarChanged;  // name, description, picture

    List<Shared<SpriteAnimData>> listOfAnims;
    List<Shared<SpriteAsyncOperation>> listOfResources;

    void Init();
    static std::string CachedAvatarName();
    static std::string AvatarPath();

    static void OnSetAvatar(Ptr<Image> target, const std::string& imageStr, bool isAllianceAvatar = false);
    void SetAvatarByID(Ptr<Image> target, const std::string& imageStr, bool isAllianceAvatar = false);
    static void OnSetAvatarFrame(Ptr<Image> target, const std::string& itemID, bool isLandRarityFrame = false);
    void SetAvatarFrame(Ptr<Image> target, const std::string& itemID, bool isLandRarityFrame = false);
    bool IsCustomAvatar(const std::string& strAvatar) const;
    void OnSelectionAvatarDefault(const std::string& id, Ptr<Sprite> sAvatarDefault, const std::string& avatarName);
    static void OnClearCache(const std::string& imageStr);
    void CloseWindow();

    static void OnUploadAvatar();
    static void UploadAllianceAvatar();
    void StartUploadAvatarToServer(Ptr<Sprite> picture);
    void Upload(engine::Bitmap picture);
    void Keep(const std::string& link, const Ref<Texture>& picture);  // as if it had been downloaded

    // Elements that show the same animated avatar share its sheet, which goes with the last of them.
    void OnSetAnimatedAvatar(Ptr<SpriteSheetRunner> target, const std::string& id);
    void OnRemoveAnimatedAvatar(Ptr<SpriteSheetRunner> target);
    void OnApplyAnimatedAvatarToAllPlaces(const Shared<SpriteAsyncOperation>& sheet);

    void OnCreated() override;
};

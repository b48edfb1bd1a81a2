#pragma once
#include "game/Game.h"

class SpriteSheetRunner;
class UIWindowAvatarManager;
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
    static constexpr int imageMaxSize = 512;

    static inline Ref<AvatarManager> Instance;
    static inline Lasting<Event<std::string>> AvatarChanged, AllianceAvatarChanged;
    static inline Session<bool> IsAllianceAvatar = false;  // what an upload is for
    static inline Session<List<std::string>> DefinedAvatars, DefinedFrames;

    Map<std::string, Ref<Sprite>> cachedImages;
    List<Shared<waitingImages>> imagesInLoad;
    int loadingImageAmount = 0;
    std::string currentAvatarId;
    Event<std::string, std::string, Ptr<Sprite>> onSelectedAvatarChanged;  // name, description, picture

    Ref<UIWindowAvatarManager> windowManager;
    Ref<Image> pickedAvatarImage;
    Ref<SceneObject> camHolder;
    Ref<Image> camViewSprite;
    Ref<engine::RenderTexture> camViewRenderTexture;
    Ref<Texture> customAvatarTexture;
    bool hasCustomAvatarToUpload = false;
    bool imageCentring = false;
    Vector2 imageOffsetVec, imagePositionStartVec;
    Vector3 mouseStartVec;
    float initialFingersDistance = 0;
    Vector3 initialScale;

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
    void OnAcceptImageCentring();
    void StartUploadAvatarToServer(Ptr<Sprite> picture);

    void OnSetAnimatedAvatar(Ptr<SpriteSheetRunner> target, const std::string& id);
    void OnRemoveAnimatedAvatar(Ptr<SpriteSheetRunner> anim, const std::string& id);
    void OnRemoveAnimatedResource(const Shared<SpriteAsyncOperation>& operation);
    void OnApplyAnimatedAvatarToAllPlaces(const Shared<SpriteAsyncOperation>& operation, const std::string& id);

    void OnCreated() override;
};

/*
 * Takes a picture from the gallery to the crop window and sends the result to the server.
 * IsAllianceAvatar is set when the player starts and decides the server path, the name in the
 * cache and who hears of the change, so it must not change until the answer has been handled.
 * While the upload runs, the picture is cached under its mark; once accepted, it is kept under the
 * link the server returns.
 */
#include "engine/net/Web.h"
#include "game/account/Attachment.h"
#include "game/alliance/UIWindowCreateFamily.h"
#include "game/boot/HelloServer.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/social/AvatarManager.h"
#include "game/social/UIWindowAvatarManager.h"
#include "game/social/UIWindowAvatars.h"
#include "game/ui/localization/Words.h"

using engine::WebPart;
using engine::WebRequest;

// ---- From the gallery to the crop window

static bool IsWanted() {
    return GameUI::GetWindow<UIWindowAvatars>()->isOpen() || GameUI::GetWindow<UIWindowCreateFamily>()->isOpen();
}
static void UserPickImage(bool isForFamily) {
    AvatarManager::IsAllianceAvatar = isForFamily;
    Attachment::Choose(AvatarManager::imageMaxSize, false, [](Attachment& chosen) {
        // The choice arrives later through this callback, when the player may have closed the
        // window that asked for it.
        if (chosen.picture && IsWanted()) GameUI::GetWindow<UIWindowAvatarManager>()->Open(chosen.picture);
    });
}
void AvatarManager::OnUploadAvatar() { UserPickImage(false); }
void AvatarManager::UploadAllianceAvatar() { UserPickImage(true); }
void AvatarManager::StartUploadAvatarToServer(Ptr<Sprite> picture) {
    IsAllianceAvatar = false;
    auto& area = picture->rect;
    // Reads only the sprite's own rectangle, since its texture may be larger than the picture.
    Upload(picture->texture->Read(int(area.x), int(area.y), int(area.width), int(area.height)));
}

// ---- To the server

// As the server counts them: a day begins with its first picture.
static void CountUpload() {
    auto& uploads = Player::Current()->avatarChanges;
    double now = double(TimeHelper::GameTimestamp());
    // The 86,400,000 milliseconds are 24 hours. A first upload at 1,000 sets the reset to
    // 86,401,000; one at that very moment or later begins a new count, which the next line raises
    // to 1.
    if (!uploads || uploads->resetsAt <= now) uploads = New<AvatarData>(0, now + 86'400'000);
    uploads->count++;
}

static void TakeAnswer(AvatarManager& avatars, WebRequest& request, const Ref<Texture>& picture) {
    Json answer = Json::TryParse(request.Data());
    std::string message = Words(answer["message"].Text());
    if (!request.Succeeded()) return SystemMessages::AddWarningMessage(message.empty() ? request.Error() : message);
    std::string link = answer["url"].Text();
    bool isTaken = answer["success"].Bool();
    // A request can succeed and still carry a refusal. For the player's own avatar a refusal is
    // counted too, while a failed request has returned before that and family flags are never
    // counted.
    if (!isTaken) SystemMessages::AddWarningMessage(message);
    if (isTaken && !link.empty()) avatars.Keep(link, picture);
    if (AvatarManager::IsAllianceAvatar) {
        if (isTaken) AvatarManager::AllianceAvatarChanged.Raise(link);
        return;
    }
    CountUpload();
    if (!isTaken) return;
    // Without a link the avatar stays the mark, under which Send has already cached the picture.
    std::string avatar = link.empty() ? AvatarManager::CachedAvatarName() : link;
    Velmo::Game::Instance->playerVisuals.SetAvatar(avatar);
    AvatarManager::AvatarChanged.Raise(avatar);
}

static Routine Send(Ref<AvatarManager> avatars, Ref<Texture> picture) {
    if (auto wait = GameUI::ServerWait()) wait->Show()->BlockInput();
    avatars->cachedImages.Set(AvatarManager::CachedAvatarName(), Sprite::Make(picture));
    auto jpeg = picture->Pixels().Jpeg(94);
    auto request = WebRequest::PostParts(
        HelloServer::LoginServer() + (AvatarManager::IsAllianceAvatar ? "/squad/flag" : "/user/avatar"),
        {WebPart{"file", std::string(jpeg.begin(), jpeg.end())}, WebPart{"width", ToText(picture->Width())},
         WebPart{"height", ToText(picture->Height())}});
    request->SetHeader("Authorization", "Bearer " + HelloServer::Token());
    request->timeout = 60;
    // The callback is empty because the loop below watches the request itself, moving the progress
    // on with each frame.
    request->Send([](WebRequest&) {});
    auto window = GameUI::GetWindow<UIWindowAvatarManager>();
    while (!request->IsDone()) {
        window->SetProgress(request->UploadProgress());
        co_await NextFrame();
    }
    // Whichever way TakeAnswer returns, the window is closed and input is given back afterwards.
    Guard("an upload", [&] { TakeAnswer(*avatars, *request, picture); });
    avatars->CloseWindow();
    if (auto wait = GameUI::ServerWait()) wait->Hide()->EnableInput();
}
void AvatarManager::Upload(engine::Bitmap picture) {
    StartRoutine(Send(this, Texture::Make(std::move(picture), "avatar")));
}

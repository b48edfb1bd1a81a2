/*
 * Fills a RawImage and its optional companions with the picture for a kind and a name. Load clears
 * the old picture, then tries the game's own pictures, the file kept on the device, and last a
 * download. A kept file is shown at once while GetFileSize asks the server for its length, and
 * UpdateFile fetches it again if the two differ. _currentlyFileName holds the name asked for last,
 * and downloads compare theirs with it before they show anything. The type has to be set before
 * Load, being part of both path and address.
 */
#include "game/ui/hud/UIImageLoader.h"

#include "engine/content/RemotePicture.h"
#include "engine/draw/ModelPictures.h"
#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "engine/platform/Analytics.h"
#include "game/boot/SystemController.h"
#include "game/core/runtime/RoutineHosts.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/ui/hud/OwnPictures.h"

using engine::RemotePicture, engine::WebRequest;

FIELDS(UIImageLoader, type, loadingIndicator, errorIndicator, RawImage, OptionalImages, ErrorOptionalImages)

// The pictures lie beside the game's other files.
std::string UIImageLoader::PictureServer(const std::string& folder) {
    // Only the path is replaced and the query and fragment dropped; the rest of the configured
    // address stays. AddressOf appends the type directly, so the folder has to bring its closing
    // slash.
    engine::WebAddress address(SystemController::Instance->configuration->fileURL);
    address.path = folder;
    address.query = address.fragment = "";
    return address.Text();
}

// Kinds and names come from the server and from other players, and become part of a path and of an address.
static bool IsPlainName(std::string_view name) {
    for (char letter : name)
        if (!std::isalnum(uint8_t(letter)) && letter != '.' && letter != '_' && letter != '-') return false;
    // Dots may occur within a name, but "." and ".." alone stand for folders in a path.
    return !name.empty() && name != "." && name != "..";
}
static bool IsPlainPath(const std::string& path) {
    for (auto& segment : Split(path, "/"))
        if (!IsPlainName(segment)) return false;
    return true;
}

void UIImageLoader::Init() {
    // The member hides the class of the same name, hence the leading colons.
    if (!RawImage) RawImage = Get<::RawImage>();
}
void UIImageLoader::SetType(const std::string& value) {
    type = value;
    Init();
}

void UIImageLoader::Load(const std::string& name) {
    if (!RawImage) Init();
    // An own picture may have narrowed the images to a part of its texture; the next one starts
    // from the whole.
    ShowPart({0, 0, 1, 1});
    if (RawImage) {
        RawImage->SetTexture(nullptr);
        RawImage->SetEnabled(false);
    }
    SetLoading(false);
    SetActiveErrorIndicator(false);
    _currentlyFileName = name;
    // Both belong to the previous name. A download under way is not stopped, but checks its name
    // when it ends.
    sizeRoutine.Stop();
    updateRoutine.Stop();
    // A refused name leaves the image empty, with neither indicator showing.
    if (!IsPlainPath(type) || !IsPlainName(name)) return Log::Warning("there is no picture " + type + "/" + name);

    if (auto own = OwnPictures::Find(type, name)) return Show(own);
    std::string file = FileOf(name);
    Ptr<Texture> kept = RemotePicture::Find(file);
    if (!kept) {
        auto host = GlobalCoroutineManager::Instance;
        // Started on the global host where there is one, so that it doesn't end with this loader.
        downloadRoutine = host ? host->StartRoutine(Download(name)) : StartRoutine(Download(name));
        return;
    }
    Show(kept);
    if (!Object()->IsActive()) return;
    // The length is taken now, from the file being shown, and compared when the server answers.
    auto compare = [this, length = engine::Files::Length(file)](const std::string& name, int64_t size) {
        if (size != length) updateRoutine = StartRoutine(UpdateFile(name));
    };
    sizeRoutine = StartRoutine(GetFileSize(name, Bound(this, compare)));
}

void UIImageLoader::Show(Ptr<Sprite> own) {
    own_ = own;
    engine::ModelPictures::Show(*own);
    Show(own->texture);
    // A sprite may cover only a part of its texture; without this the whole texture would appear.
    ShowPart(own->TextureRect());
}
void UIImageLoader::ShowPart(const ::Rect& part) {
    if (RawImage) RawImage->SetUv(part);
    for (auto& image : OptionalImages)
        if (image) image->SetUv(part);
}
void UIImageLoader::Show(Ptr<Texture> texture) {
    // Without a main image nothing happens at all, and the optional images stay as they were.
    if (!RawImage) return;
    RawImage->SetEnabled(true);
    SetLoading(false);
    SetActiveErrorIndicator(false);
    RawImage->SetTexture(texture);
    OnTextureChanged.Raise(texture);
    for (auto& image : OptionalImages)
        if (image) image->SetTexture(texture);
}

void UIImageLoader::SetLoading(bool loading) {
    if (loadingIndicator) loadingIndicator->SetActive(loading);
}
void UIImageLoader::SetActiveErrorIndicator(bool isActive) {
    if (errorIndicator) errorIndicator->SetActive(isActive);
    for (auto& image : ErrorOptionalImages)
        if (image) image->Object()->SetActive(isActive);
}
void UIImageLoader::ShowError(const std::string& what, const WebRequest& request) {
    Log::Warning(what + ": " + request.address + " Error: " + request.Error());
    SetLoading(false);
    SetActiveErrorIndicator(true);
}

// ---- On the way ----------------------------------------------------------------------------------------------------

// It goes on after the loader is gone: the next one finds the picture on the device.
Routine UIImageLoader::Download(std::string imageName) {
    Ref<UIImageLoader> self = this;
    // Worked out before the wait, since the type can't be read once the loader is gone.
    std::string file = FileOf(imageName);
    SetLoading(true);
    auto request = WebRequest::Get(AddressOf(imageName));
    co_await request->Send();
    if (self && imageName != self->_currentlyFileName) co_return;
    Ptr<Texture> texture = request->Succeeded() ? RemotePicture::Keep(file, request->Data()) : nullptr;
    // An empty self means the loader went away during the wait. The picture has been handed to
    // Keep by then, and only showing it is left out.
    if (!self) co_return;
    if (texture)
        self->Show(texture);
    else
        self->ShowError("Image", *request);
}

Routine UIImageLoader::UpdateFile(std::string fileName) {
    SetLoading(true);
    auto request = WebRequest::Get(AddressOf(fileName));
    co_await request->Send();
    Ptr<Texture> texture = request->Succeeded() ? RemotePicture::Keep(FileOf(fileName), request->Data()) : nullptr;
    if (!texture)
        ShowError("Update image", *request);
    else if (fileName == _currentlyFileName)
        Show(texture);
}

Routine UIImageLoader::GetFileSize(std::string name, std::function<void(const std::string&, int64_t)> callback) {
    auto request = WebRequest::Head(AddressOf(name));
    co_await request->Send();
    std::string header = request->AnswerHeader("Content-Length");
    std::optional<int64_t> size = request->Succeeded() ? ParseLong(header) : std::nullopt;
    if (!request->Succeeded())
        Log::Warning("Get file size image: " + request->address + " Error: " + request->Error());
    else if (!size)
        engine::CrashReports::Report("Exception: GetFileSize String Format: " + request->address + " === " + header);
    // Called after failures too. The -1 equals no file's length, so the comparison in Load then
    // goes on to UpdateFile.
    callback(name, size.value_or(-1));
}

std::string UIImageLoader::FileOf(const std::string& name) const { return RemotePicture::CachePath(type, name); }
std::string UIImageLoader::AddressOf(const std::string& name) const {
    // Kind "characters" and name "12" end in "characters/12.png".
    return PictureServer() + type + "/" + name + ".png";
}
void UIImageLoader::OnCreated() { Init(); }

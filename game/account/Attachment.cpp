/*
 * Lets the player pick a picture or film from the gallery and shows it in a form. Choose starts a
 * routine that settles the permission, waits for the picker and loads the file, then either hands
 * the attachment to the callback or shows a warning. AttachmentField passes its own Show as that
 * callback, so choosing and removing end in the same place.
 */
#include "game/account/Attachment.h"

#include <filesystem>

#include "engine/draw/Jpeg.h"
#include "engine/files/Files.h"
#include "engine/platform/Permissions.h"
#include "engine/platform/Pickers.h"
#include "engine/platform/WebView.h"
#include "game/core/hub/SystemMessages.h"
#include "game/ui/localization/Words.h"

FIELDS(AttachmentField, empty, picked, preview, fileName, longestSide, alsoFilms)
OPERATIONS(AttachmentField, Choose, Remove)

using engine::Permission;
using engine::Permissions;
using engine::PermissionState;

static constexpr size_t largest = 15'000'000;  // bytes of a film; pictures are made smaller
struct TooLarge {};

std::string Attachment::Jpeg() const {
    // Without a picture the text is empty, as for a film.
    if (!picture) return "";
    auto bytes = picture->Read().Jpeg();
    return std::string(bytes.begin(), bytes.end());
}

static Attachment Load(const std::string& path, int longestSide, bool alsoFilms) {
    auto file = std::filesystem::path(path);
    Attachment chosen{file.filename().string(), nullptr, ""};
    std::string kind = ToLower(file.extension().string());
    // Where films are not wanted, even an .mp4 is treated as a picture and fails in loading.
    bool isFilm = alsoFilms && (kind == ".mp4" || kind == ".mov");
    // Asked before reading, so an oversized film never gets into memory. Exactly 15,000,000 bytes
    // still pass.
    if (isFilm && std::filesystem::file_size(file) > largest) throw TooLarge();
    if (isFilm)
        chosen.film = engine::Files::Read(path);
    else
        chosen.picture = Texture::Make(engine::LoadPhoto(path, longestSide), chosen.name);
    return chosen;
}

static Routine ChooseAndLoad(int longestSide, bool alsoFilms, std::function<void(Attachment&)> chosen) {
    auto permission = Permissions::Check(Permission::Gallery);
    if (permission == PermissionState::ShouldAsk) permission = co_await Permissions::Request(Permission::Gallery);
    // A denial leads to the system's settings and ends this attempt; the player has to choose
    // again afterwards.
    if (permission == PermissionState::Denied) engine::Browser::OpenSettings();
    if (permission != PermissionState::Granted) co_return;
    std::string path = co_await engine::GalleryPicker::Pick();
    if (path.empty()) co_return;
    Attachment attachment;
    // Only loading is inside the try. The callback runs after it, so an error there is not
    // mistaken for an unreadable file.
    std::string trouble;
    try {
        attachment = Load(path, longestSide, alsoFilms);
    } catch (const TooLarge&) {
        trouble = "file_maximum";
    } catch (const std::exception& failure) {
        Log::Warning(std::string("a file of the gallery: ") + failure.what());
        trouble = "file_unreadable";
    }
    if (trouble.empty()) {
        chosen(attachment);
        co_return;
    }
    SystemMessages::AddWarningMessage(Words(trouble), true);
}
void Attachment::Choose(int longestSide, bool alsoFilms, std::function<void(Attachment&)> chosen) {
    ChooseAndLoad(longestSide, alsoFilms, std::move(chosen)).Start();
}

void AttachmentField::Show(const Attachment& chosen) {
    attachment = chosen;
    // Exactly one of the two objects is visible; an empty attachment, as from Remove, brings the
    // empty one back.
    empty->SetActive(chosen.IsEmpty());
    picked->SetActive(!chosen.IsEmpty());
    preview->SetTexture(chosen.picture);
    // A film has a name but no picture, so its preview is hidden.
    preview->Object()->SetActive(chosen.picture);
    fileName->SetText(chosen.name);
}
void AttachmentField::Choose() {
    Attachment::Choose(longestSide, alsoFilms, Bound(this, [this](Attachment& chosen) { Show(chosen); }));
}

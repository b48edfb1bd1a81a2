/*
 * Shows one news item at a time, a film with its line of text, and moves on by itself. ShowNext
 * looks the item up and starts Show, which fetches the film if it has no location yet and then
 * sets the text. The end of the scrolling line, or of the film where there is no text, calls
 * ShowNext again with the default item.
 */
#include "game/worldentry/districts/NewsDisplay.h"

#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "engine/sound/VideoPlayer.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(NewsDisplay, _video, _text, _timer, _screenRectWidth, _videos, VideoOverrideID)
FIELDS(NewsDisplay::VideoModel, id, url, message, color, repeat)
FIELDS(NewsDisplay::Videos, items)

static constexpr const char* Next = "Default";
static constexpr float ScrollSpeed = 2.5f;  // canvas units a second

// No news are shown yet.
void NewsDisplay::Init() { Object()->SetActive(false); }
void NewsDisplay::OnCreated() { Init(); }

void NewsDisplay::ShowNext(const std::string& id) {
    // Stopped before the lookup, so an unknown id also ends an item that is still being fetched.
    _showRoutine.Stop();
    const std::string wanted = VideoOverrideID.empty() ? id : VideoOverrideID;
    auto item = _videos.Find([&](auto& video) { return video->id == wanted; });
    if (!item) return;
    GameUtility::SafeActive(_timer, false);
    _text->Object()->SetActive(true);
    _showRoutine = StartRoutine(Show(*item));
}

Routine NewsDisplay::Show(Shared<VideoModel> data) {
    _video->Stop();
    // A failed download leaves the location empty, and the next showing tries again.
    if (data->ClipLocation.empty()) co_await Download(data);
    _video->address = data->ClipLocation;
    _video->Play();
    // The end of an older line would call ShowNext in the middle of this item.
    Tweens::Cancel(_text->Object());
    _text->SetText(data->Message);
    _text->SetColor(data->Color);
    if (data->Message.empty()) {
        while (_video->Frame() != _video->FrameCount()) co_await NextFrame();
        ShowNext(Next);
        co_return;
    }
    // Scroll measures the line, so the layout gets the rest of this frame to fit it to the new
    // text.
    co_await EndOfFrame();
    Scroll(data->repeat);
}
// The line comes in on the side where it begins and leaves on the other.
void NewsDisplay::Scroll(int times) {
    const bool isRightToLeft = LocalizationManager::RequiresRTL();
    const float side = isRightToLeft ? 1.f : 0.f, way = isRightToLeft ? -1.f : 1.f;
    auto line = _text->Rect();
    const float width = line->Width();
    line->SetPivot({side, 0.5f});
    line->SetAnchors({side, 0.5f}, {side, 0.5f});
    line->SetAnchoredPosition({way * _screenRectWidth, 0});
    // The speed is the same for every length: a screen of 10 units and a line of 15 take 25 / 2.5
    // = 10 seconds.
    Tweens::MoveAnchoredX(line, -way * width, (width + _screenRectWidth) / ScrollSpeed)
        .Cycles(times)
        .OnComplete([this] { ShowNext(Next); });
}

Routine NewsDisplay::Download(Shared<VideoModel> data) {
    const size_t slash = data->url.rfind('/');
    if (slash == std::string::npos || !engine::Files::IsSafeName(data->url.substr(slash + 1))) co_return;
    auto request = engine::WebRequest::Get(ConfigurationContainer::Link("videos") + data->url);
    co_await request->Send();
    if (!request->Succeeded()) co_return;
    const std::string folder = engine::Files::PersistentFolder() + "/Data/videos";
    engine::Files::MakeFolder(folder);
    // The slash stays in the name: of "/news/a.mp4" this keeps "/a.mp4".
    data->ClipLocation = folder + data->url.substr(slash);
    engine::Files::Write(data->ClipLocation, request->Data());
}
